using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Lexiglade.Engine;

internal enum ItemKind : byte { Picture, Wash, Live, Group }

/// <summary>Whoever draws something keeps one mark for it; by it the painter knows the thing again in the next frame.</summary>
internal sealed class Mark
{
    public int At { get; set; } = -1;
}

/// <summary>One line in the painter's list.</summary>
internal struct Item
{
    public ItemKind Kind;

    /// <summary>The picture, the gradient (none for one colour) or the live graphic.</summary>
    public object? Source;

    /// <summary>To the window's pixels: from a picture's pixels, from a wash's square of size 1, from a live graphic's units.</summary>
    public Matrix3x2 Place;

    /// <summary>Nothing is drawn outside.</summary>
    public SKRectI Box;

    /// <summary>Of a group only the opacity counts.</summary>
    public SKColor Tint;

    /// <summary>Lies upright on whole pixels, so that it needs no smoothing.</summary>
    public bool Whole;

    /// <summary>Another version of a live graphic looks different.</summary>
    public int Version;

    /// <summary>A group is followed by the items of its stencil, then from <c>Content</c> up to <c>End</c> by what it holds.</summary>
    public int Content, End;

    /// <summary>Whether a group has a stencil, and on which side of it the content is shown.</summary>
    public Masking Masking;

    /// <summary>Where a group's stencil is known to hide nothing.</summary>
    public SKRectI Untouched;

    public Mark? Mark;

    /// <summary>A hash of the groups around it: when one of them changes, so does all that it holds.</summary>
    public int Surroundings;

    /// <summary>It was listed again in the frame after its own.</summary>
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

        // A hairline would come and go with the rounding, so it is smoothed like what is turned.
        bool whole = PixelBox.IsUpright(place) && Math.Abs(place.M11) >= 1 && Math.Abs(place.M22) >= 1;
        var box = whole ? PixelBox.Nearest(rect, toPixels) : PixelBox.Around(rect, toPixels, 1);
        return new Item { Kind = ItemKind.Wash, Source = gradient, Place = place, Box = box, Tint = color, Whole = whole };
    }

    /// <summary>The same but for its version and its box.</summary>
    public readonly bool StandsLike(in Item other) =>
        Source == other.Source && Tint == other.Tint && Place == other.Place && Whole == other.Whole && Surroundings == other.Surroundings;

    public readonly int Hash() => HashCode.Combine(RuntimeHelpers.GetHashCode(Source), Place, Tint, Version);
}
