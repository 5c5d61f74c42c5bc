using Lexiglade.Look;
using SkiaSharp;

namespace Lexiglade.Events;

/// <summary>The picture of an event level, with round corners, on a sheet.</summary>
public sealed class FramedPicture(Figure picture) : Component
{
    private const float Corner = 24;

    /// <summary>The name of the picture's sprite. With null the sheet is empty.</summary>
    public string? Sprite
    {
        get;
        set
        {
            field = value;
            picture.Look = size => value == null ? null : Rounded(size, value);
        }
    }

    public static FramedPicture Make(SceneObject parent, float width, float height, float rim)
    {
        var sheet = parent.Sheet("Picture", width + 2 * rim, height + 2 * rim, Corner + 8, shadow: .35f);
        sheet.TakesPointer = true;
        return sheet.Owner.Add(new FramedPicture(sheet.Owner.Figure("Art", width, height, _ => null)));
    }

    // The corners are cut once, into the art: a mask would cut them in every frame.
    private static Art Rounded(Vector2 size, string name)
    {
        var sprite = Sprites.Find(name);
        return Arts.Make($"rounded {name}", size, 0, (canvas, box) =>
        {
            using var outline = new SKRoundRect(box, Corner);
            canvas.Save();
            canvas.ClipRoundRect(outline, antialias: true);
            sprite?.Draw(canvas, box);
            canvas.Restore();
        });
    }
}
