namespace Lexiglade.Look;

/// <summary>
/// The paper of one row. Everything on the row changes its style with <see cref="Mine"/>, so a row can be used again for another player.
/// </summary>
public sealed class ListRow : Component
{
    private const float Corner = 22;

    private Action<bool>? looks;

    public bool Mine
    {
        get;
        set
        {
            if (field != value)
                looks?.Invoke(value);

            field = value;
        }
    }

    /// <summary>Calls <paramref name="look"/> now, and whenever <see cref="Mine"/> changes.</summary>
    public void Dress(Action<bool> look)
    {
        looks += look;
        look(Mine);
    }

    protected override void OnAttached()
    {
        var paper = Owner.Child("Paper").Stretched().Add<Figure>();
        Dress(mine => paper.Look = size => mine
            ? Arts.Sheet(size, Corner, Tone.Leaf, lip: 5, shadow: .24f)
            : Arts.Fill(size, Corner, Palette.Inset.WithAlpha(.8f)));
    }
}
