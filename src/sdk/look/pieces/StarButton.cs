namespace Lexiglade.Look;

/// <summary>The button of the bonus words: a star in a ring that fills toward the next payout, and a badge that counts.</summary>
public sealed class StarButton() : PaperButton(Kit.Round)
{
    private Figure ring = null!;

    public Badge Count { get; private set; } = null!;

    /// <summary>Shows how many of the words for the next payout are found.</summary>
    public StarButton Show(int count, int goal)
    {
        float share = Math.Clamp(count / (float)goal, 0, 1);
        ring.Look = size => Arts.Ring(size, share);
        Count.Value = $"{count}";
        return this;
    }

    protected override void OnAttached()
    {
        base.OnAttached();
        ring = Face.Child("Ring").Sized(76, 76).Add<Figure>();
        Icon = Face.Icon("Icon", "star", 54).At(0, 1);
        Count = Owner.Badge("Count", "", Tone.Sky).At(0, -50);
        Show(0, goal: 1);
    }
}
