using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The art of a scene, and what a wide window makes of it. Each has a draft from the ready pixels that the build made.</summary>
public static class SceneArts
{
    /// <summary>The share of its width over which a scene melts into its side scene, at each edge.</summary>
    private const float Melts = .2f;

    /// <summary>A soft copy is blurred at this share of its size, by so many of those pixels.</summary>
    private const float SoftScale = 1 / 4f, SoftSigma = 3;

    private static SKSamplingOptions Smooth => new(SKFilterMode.Linear);

    public static Art? Of(string? name)
    {
        if (string.IsNullOrEmpty(name) || Sprites.Find(name) is not { } sprite)
            return null;

        var box = Art.Box(sprite.Size);
        var shapes = new Art($"scene {name}", box, canvas => sprite.Draw(canvas, box), Opaque: true);
        return shapes with { DrawDraft = Stretching(() => ReadDraft(name) ?? Painted(box, shapes.Draw, scale: 1), box) };
    }

    internal static Art Melted(Art middle, Art side) =>
        new($"{middle.Name} in {side.Name}", middle.Reach, Melting(middle.Draw, side.Draw, middle.Reach), Opaque: true)
        {
            DrawDraft = Melting(middle.DrawDraft, side.DrawDraft, middle.Reach),
        };

    internal static Art Softened(Art sharp) =>
        new($"soft {sharp.Name}", sharp.Reach, Stretching(() => BlurredSmall(sharp), sharp.Reach), Opaque: true);

    /// <summary>A scene is drawn in several bands, which share the one image.</summary>
    private static Action<SKCanvas> Stretching(Func<SKImage> make, SKRect box)
    {
        var image = new Lazy<SKImage>(make);
        return canvas => canvas.DrawImage(image.Value, box, Smooth);
    }

    private static Action<SKCanvas> Melting(Action<SKCanvas> middle, Action<SKCanvas> side, SKRect box) => canvas =>
    {
        SKColor[] shown = [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent];
        float[] stops = [0, Melts, 1 - Melts, 1];
        using var fade = SKShader.CreateLinearGradient(new(box.Left, 0), new(box.Right, 0), shown, stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = fade };
        side(canvas);
        canvas.SaveLayer();
        middle(canvas);
        canvas.DrawPaint(paint);
        canvas.Restore();
    };

    private static SKImage? ReadDraft(string name)
    {
        using var data = Resources.Bytes($"Drafts/{name}.jpg") is { } bytes ? SKData.CreateCopy(bytes) : null;
        using var codec = data == null ? null : SKCodec.Create(data);
        using var bitmap = codec == null ? null : SKBitmap.Decode(codec, Pixels.Format(codec.Info.Width, codec.Info.Height));
        bitmap?.SetImmutable();
        return bitmap == null ? null : SKImage.FromBitmap(bitmap);
    }

    private static SKImage Painted(SKRect box, Action<SKCanvas> draw, float scale)
    {
        var format = Pixels.Format((int)(box.Width * scale), (int)(box.Height * scale));
        using var surface = SKSurface.Create(format);
        surface.Canvas.Scale(format.Width / box.Width, format.Height / box.Height);
        surface.Canvas.Translate(-box.Left, -box.Top);
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    private static SKImage BlurredSmall(Art art)
    {
        using var sharp = Painted(art.Reach, art.DrawDraft, SoftScale);
        using var surface = SKSurface.Create(sharp.Info);
        using var filter = SKImageFilter.CreateBlur(SoftSigma, SoftSigma, SKShaderTileMode.Clamp, null, sharp.Info.Rect);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }
}
