using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A sprite in the rectangle of its object. An object without a size takes the sprite's own.</summary>
public class Image : ArtGraphic, IMeasurable
{
    /// <summary>The sprite's name. Null draws nothing.</summary>
    public string? Sprite { get; set => Change(ref field, value); }

    /// <summary>Whether the sprite keeps its proportions inside the rectangle. If false, it is stretched over all of it.</summary>
    public bool KeepAspect { get; set => Change(ref field, value); } = true;

    /// <summary>When set, only the middle is stretched.</summary>
    public Slices? Slices { get; set => Change(ref field, value); }

    /// <summary>The sprite's own size, in units of the object.</summary>
    public Vector2 NativeSize => (Found?.Size ?? Vector2.Zero) / ArtUnits;

    public float PreferredWidth => NativeSize.X;
    public float PreferredHeight => NativeSize.Y;

    private Sprite? Found => string.IsNullOrEmpty(Sprite) ? null : Sprites.Find(Sprite);

    public void SetNativeSize() => Owner.Size = NativeSize;

    protected internal override void OnAttached()
    {
        if (Owner.AnchorMin == Owner.AnchorMax && Owner.SizeDelta == Vector2.Zero)
            SetNativeSize();
    }

    protected override Art? MakeArt(Vector2 size)
    {
        if (Found is not { } sprite || size.X <= 0 || size.Y <= 0)
            return null;

        var box = Art.Box(size);
        return Slices is { } slices
            ? new Art($"sliced {sprite.Name} {size} {slices}", box, canvas => sprite.DrawSliced(canvas, box, slices))
            : sprite.ToArt(KeepAspect ? sprite.SizeWithin(size) : size);
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        Invalidate();
    }
}
