namespace Lexiglade.Look;

/// <summary>A small tag in a cream rim: a count, a price, a discount or a state.</summary>
public sealed class Badge(Image picture) : TonedPill
{
    /// <summary>The icon before the text, or null.</summary>
    public string? Icon
    {
        get;
        set
        {
            field = value;
            picture.Owner.Active = value != null;
            if (value != null)
                picture.ShowIcon(value);

            float size = Label.FontSize;
            Padding = value == null ? size : size * 2.2f;
            Label.At(value == null ? 0 : size * .54f, 0);
            Refit();
        }
    }

    protected override Art Paint(Vector2 size) => Arts.Tag(size, Tone);
}
