namespace Lexiglade.Look;

/// <summary>Tells a <see cref="ScreenRoom"/> how to move this object, instead of moving it with the screen's body.</summary>
public sealed class RoomRule(Func<Insets, Fitting> fitting) : Component
{
    private float shortenedBy;

    /// <summary>Whether the lower edge rises with the foot, too. For a list, whose rows keep their size.</summary>
    public bool Shortens { get; init; }

    internal void Follow(Insets insets)
    {
        Owner.Fitting = fitting(insets);
        float by = Shortens ? insets.Top + insets.Bottom : 0;
        if (by != shortenedBy)
            (Owner.OffsetMin, shortenedBy) = (Owner.OffsetMin + new Vector2(0, by - shortenedBy), by);
    }
}
