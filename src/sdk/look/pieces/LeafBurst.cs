namespace Lexiglade.Look;

/// <summary>Leaves that are thrown up in a half circle behind something good whenever they are shown, and then sink and fade.</summary>
/// <param name="seed">The same seed always gives the same pattern of leaves.</param>
public sealed class LeafBurst(Vector2 reach, int count, int seed) : Component
{
    private const float FliesIn = .7f, Whirl = 200;
    private const float SinksFor = 2.2f, SinksBy = 150, Sway = 14;

    private readonly List<(Figure Leaf, Vector2 Place, float Turn)> leaves = [];

    /// <summary>Set this on a device sheet, because game time stands still there.</summary>
    public bool IsUnscaled { get; set; }

    protected override void OnAttached()
    {
        var pattern = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = float.SinCosPi(.02f + .96f * i / Math.Max(1, count - 1));
            float far = .42f + .58f * MathF.Sqrt(pattern.NextSingle());
            var place = new Vector2(cos, sin) * far * reach - new Vector2(0, pattern.Next(30));
            var leaf = Owner.Leaf(22 + 24 * pattern.NextSingle(), Palette.Leaves[i % Palette.Leaves.Count]);
            leaf.BeyondStage = true;
            leaves.Add((leaf, place, pattern.Next(360)));
        }
    }

    protected override void OnEnabled()
    {
        Fly(0);
        Tweens.Kill(this);
        var flight = new Sequence(this)
            .Append(Tweens.Float(this, 0, 1, FliesIn, Fly).Ease(Ease.OutCubic))
            .Append(Tweens.Float(this, 0, 1, SinksFor, Sink).Ease(Ease.InSine));
        if (IsUnscaled)
            flight.Unscaled();
    }

    private void Fly(float share)
    {
        foreach (var (leaf, place, turn) in leaves)
        {
            leaf.Owner.AnchoredPosition = place * share;
            leaf.Faded(1).Scaled(Math.Min(1, 3 * share)).Turned(turn - Whirl * (1 - share) * Math.Sign(place.X));
        }
    }

    private void Sink(float share)
    {
        foreach (var (leaf, place, turn) in leaves)
        {
            // The rotation of each leaf also gives it a swing of its own.
            float swing = share * MathF.Sin(turn + MathF.Tau * share);
            leaf.Owner.AnchoredPosition = place + new Vector2(Sway * swing, -SinksBy * share);
            leaf.Faded(Math.Min(1, 2 * (1 - share))).Turned(turn + Whirl / 4 * swing);
        }
    }
}
