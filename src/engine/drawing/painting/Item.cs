using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Lexiglade.Engine;

internal enum ItemKind : byte { Picture, Wash, Live, Group }

/// <summary>Identifies an item from frame to frame. The code that draws something keeps one mark for it.</summary>
internal sealed class Mark
{
    public int At { get; set; } = -1;
}

/// <summary>Something to paint in the window: an entry in the list that <see cref="Painter"/> makes for each frame.</summary>
internal struct Item
{
    public ItemKind Kind;

    /// <summary>The picture, the gradient (null for a single colour) or the live graphic.</summary>
    public object? Source;

    /// <summary>Maps a picture's pixels, a wash's square of size 1 or a live graphic's units to the window's pixels.</summary>
    public Matrix3x2 Place;

    /// <summary>Nothing is drawn outside this box.</summary>
    public SKRectI Box;

    /// <summary>For a group, only the opacity counts.</summary>
    public SKColor Tint;

    /// <summary>Whether the item lies upright on whole pixels, so that it needs no smoothing.</summary>
    public bool Whole;

    /// <summary>Counts the looks of a live graphic.</summary>
    public int Version;

    /// <summary>For a group, the indexes where its content begins and ends. The items before <c>Content</c> are its stencil.</summary>
    public int Content, End;

    /// <summary>Whether a group has a stencil, and on which side of it the content is shown.</summary>
    public Masking Masking;

    /// <summary>Where a group's stencil is known to hide nothing.</summary>
    public SKRectI Untouched;

    public Mark? Mark;

    /// <summary>A hash of the groups around the item. If one of them changes, everything inside must be painted again.</summary>
    public int Surroundings;

    /// <summary>Whether the next frame has this item too.</summary>
    public bool Kept;

    public readonly bool HidesAllBelow =>
        Whole && Tint.Alpha == 255 && Source is null or Gradient { IsOpaque: true } or Picture { IsOpaque: true };

    public static Item Wash(SKRectI box, Color color, Gradient? gradient = null) => new()
    {
        Kind = ItemKind.Wash,
        Source = gradient,
        Place = new Matrix3x2(box.Width, 0, 0, box.Height, box.Left, box.Top),
        Box = box,
        Tint = color,
        Whole = true,
    };

    public static Item Wash(in Rect rect, in Matrix3x2 toPixels, Color color, Gradient? gradient = null)
    {
        var place = new Matrix3x2(rect.Width, 0, 0, -rect.Height, rect.Left, rect.Top) * toPixels;
        if (rect.Width <= 0 || rect.Height <= 0 || place.GetDeterminant() == 0)
            return default;

        // A very thin line would appear and disappear with the rounding, so it is smoothed like a rotated one.
        bool whole = PixelBox.IsUpright(place) && Math.Abs(place.M11) >= 1 && Math.Abs(place.M22) >= 1;
        var box = whole ? PixelBox.Nearest(rect, toPixels) : PixelBox.Around(rect, toPixels, 1);
        return new Item { Kind = ItemKind.Wash, Source = gradient, Place = place, Box = box, Tint = color, Whole = whole };
    }

    /// <summary>Returns whether two items differ at most in their version and their box.</summary>
    public readonly bool StandsLike(in Item other) =>
        Source == other.Source && Tint == other.Tint && Place == other.Place && Whole == other.Whole && Surroundings == other.Surroundings;

    public readonly int Hash() => HashCode.Combine(RuntimeHelpers.GetHashCode(Source), Place, Tint, Version);
}
