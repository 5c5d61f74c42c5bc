using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The art of a scene, which may be wider than the stage. Each has a draft from the ready pixels that the build made.</summary>
public static class SceneArts
{
    private const float StageShape = 720 / 1280f;

    private static SKSamplingOptions Smooth => new(SKFilterMode.Linear);

    /// <summary>The part behind the stage: all that a portrait window pays for.</summary>
    public static Art? Of(string? name)
    {
        if (string.IsNullOrEmpty(name) || Sprites.Find(name) is not { } sprite)
            return null;

        var box = Art.Box(sprite.Size with { X = Math.Min(sprite.Size.X, sprite.Size.Y * StageShape) });
        return Part($"scene {name}", sprite, box, draft: name);
    }

    /// <summary>With its wings, if it has any.</summary>
    public static Art? Whole(string? name)
    {
        var middle = Of(name);
        if (middle == null || Sprites.Find(name!) is not { } sprite || sprite.Size.X <= middle.Reach.Width)
            return middle;

        // The draft of the wings is coarse, so the stage keeps its own.
        var whole = Part($"whole scene {name}", sprite, Art.Box(sprite.Size), draft: $"{name}.whole");
        return whole with { DrawDraft = whole.DrawDraft + middle.DrawDraft };
    }

    /// <summary>The whole scene at half its size, quickly had. Whoever asks for it disposes of it.</summary>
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
