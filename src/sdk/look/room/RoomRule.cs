namespace Lexiglade.Look;

/// <summary>Tells a <see cref="ScreenRoom"/> that this object gives way otherwise than a screen's body does.</summary>
public sealed class RoomRule(Func<Insets, Fitting> fitting) : Component
{
    private float shortenedBy;

    /// <summary>Its lower edge also rises with the foot: for a list, whose rows keep their size.</summary>
    public bool Shortens { get; init; }

    internal void Follow(Insets insets)
    {
        Owner.Fitting = fitting(insets);
        float by = Shortens ? insets.Top + insets.Bottom : 0;
        if (by != shortenedBy)
            (Owner.OffsetMin, shortenedBy) = (Owner.OffsetMin + new Vector2(0, by - shortenedBy), by);
    }
}
