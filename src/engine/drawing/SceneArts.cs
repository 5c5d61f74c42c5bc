using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The art of scenes, which are backgrounds and may be wider than the stage. The build has made a draft of each.</summary>
public static class SceneArts
{
    private const float StageShape = 720 / 1280f;

    private static SKSamplingOptions Smooth => new(SKFilterMode.Linear);

    /// <summary>Returns only the part behind the stage, which is enough for a portrait window.</summary>
    public static Art? Of(string? name)
    {
        if (string.IsNullOrEmpty(name) || Sprites.Find(name) is not { } sprite)
            return null;

        var box = Art.Box(sprite.Size with { X = Math.Min(sprite.Size.X, sprite.Size.Y * StageShape) });
        return Part($"scene {name}", sprite, box, draft: name);
    }

    /// <summary>Returns the whole scene, including the parts beside the stage if it has any.</summary>
    public static Art? Whole(string? name)
    {
        var middle = Of(name);
        if (middle == null || Sprites.Find(name!) is not { } sprite || sprite.Size.X <= middle.Reach.Width)
            return middle;

        // The draft of the whole scene is coarse, so the better draft of the middle is drawn over it.
        var whole = Part($"whole scene {name}", sprite, Art.Box(sprite.Size), draft: $"{name}.whole");
        return whole with { DrawDraft = whole.DrawDraft + middle.DrawDraft };
    }

    /// <summary>Returns the whole scene at half its size, from its draft. The caller disposes of it.</summary>
    public static SKImage? Miniature(string name) => ReadDraft($"{name}.whole");

    private static Art Part(string name, Sprite sprite, SKRect box, string draft)
    {
        var shapes = new Art(name, box, canvas => sprite.Draw(canvas, Art.Box(sprite.Size)), Opaque: true);
        return shapes with { DrawDraft = canvas => DrawDraft(canvas, shapes, draft) };
    }

    private static void DrawDraft(SKCanvas canvas, Art shapes, string draft)
    {
        using var image = ReadDraft(draft);
        if (image == null)
            shapes.Draw(canvas);
        else
            canvas.DrawImage(image, shapes.Reach, Smooth);
    }

    private static SKImage? ReadDraft(string name)
    {
        using var data = Resources.Bytes($"Drafts/{name}.jpg") is { } bytes ? SKData.CreateCopy(bytes) : null;
        using var codec = data == null ? null : SKCodec.Create(data);
        using var bitmap = codec == null ? null : SKBitmap.Decode(codec, Pixels.Format(codec.Info.Width, codec.Info.Height));
        bitmap?.SetImmutable();
        return bitmap == null ? null : SKImage.FromBitmap(bitmap);
    }
}
