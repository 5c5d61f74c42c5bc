using System.Globalization;
using Q7RModule.ResourceCacheSystem;
using SkiaSharp;

namespace Lexiglade.Look;

// Art that is made of sprites.
public partial class Arts
{
    private const int Emblems = 12;
    private const string BadgeSprite = "img_teamBadge_";

    /// <summary>The badge whose sprite has this name. A game may also use other sprites as badges.</summary>
    public static Art? TeamBadge(Vector2 size, string sprite) =>
        BadgeIndexOf(sprite) is { } index ? TeamBadge(size, index) : SpriteCacheHelper.Get(sprite)?.ToArt(size);

    /// <summary>The badges combine twelve figures with eight shields each. The first twelve are the emblems as they were drawn.</summary>
    public static Art TeamBadge(Vector2 size, int index)
    {
        int figure = index % Emblems, shield = (figure + index / Emblems * 5) % Emblems;
        var (back, front) = (Sprites.Find($"emblem_team_{shield + 1}_shield"), Sprites.Find($"emblem_team_{figure + 1}_figure"));
        return Make($"team badge {figure} {shield}", size, 0, (canvas, box) =>
        {
            back?.Draw(canvas, box);

            // A cream rim separates the figure from the shield. Small badges have no room for it.
            if (box.Width > 40)
            {
                float width = box.Width * 3 / 128;
                using var cream = SKColorFilter.CreateBlendMode(Color.Hex("#FFF8E4"), SKBlendMode.SrcIn);
                using var wider = SKImageFilter.CreateDilate(width, width);
                using var rim = new SKPaint { ColorFilter = cream, ImageFilter = wider };
                canvas.SaveLayer(rim);
                front?.Draw(canvas, box);
                canvas.Restore();
            }

            front?.Draw(canvas, box);
        });
    }

    /// <summary>A sprite drained to a pale grey green, for a thing that is not won yet.</summary>
    public static Art Dull(Vector2 size, string name)
    {
        var sprite = Sprites.Find(name);
        return Make($"dull {name}", size, 0, (canvas, box) =>
        {
            using var drained = SKColorFilter.CreateColorMatrix(
            [
                .16f, .26f, .1f, 0, .3f,
                .18f, .3f, .1f, 0, .4f,
                .17f, .28f, .12f, 0, .36f,
                0, 0, 0, .72f, 0,
            ]);
            using var paint = new SKPaint { ColorFilter = drained };
            sprite?.Draw(canvas, 0, 0, box.Width, paint);
        });
    }

    /// <summary>
    /// Draws the sprite of a badge, such as "img_teamBadge_01", because badges have no files. Returns null for other names.
    /// </summary>
    public static Sprite? TeamBadgeSprite(string name)
    {
        if (BadgeIndexOf(name) is not { } index)
            return null;

        var art = TeamBadge(new Vector2(128), index);
        using var recorder = new SKPictureRecorder();
        art.Draw(recorder.BeginRecording(art.Reach));
        return new Sprite(name, recorder.EndRecording());
    }

    private static int? BadgeIndexOf(string sprite) =>
        sprite.StartsWith(BadgeSprite, StringComparison.Ordinal)
        && int.TryParse(sprite.AsSpan(BadgeSprite.Length), CultureInfo.InvariantCulture, out int number)
        && number is >= 1 and <= Look.TeamBadge.Count ? number - 1 : null;
}
