/*
 * Holds a text back until Commit copies it to Value, and can colour the letters with a vertical
 * gradient. For the gradient, MakeArt wraps the letters' art in another that multiplies them by a
 * shader running from Color down to color2.
 */
using SkiaSharp;

namespace Lexiglade.SpriteKit;

/// <summary>The kit's text. Shows a new text only after <see cref="Commit"/>, and can have a vertical gradient.</summary>
public sealed class SpryTextMesh : Text
{
    public string text { get; set; } = "";
    public bool useGradient { get; init; }

    /// <summary>The colour at the lower end of the gradient.</summary>
    public Color color2
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    } = Color.White;

    public override Color Color
    {
        get => base.Color;
        set
        {
            base.Color = value;
            // The gradient has this colour drawn into its art, so the art must be made again.
            if (useGradient)
                Invalidate();
        }
    }

    protected override Color Tint => useGradient ? Shade : base.Tint;

    public void Commit() => Value = text;

    protected override void OnAttached() => Commit();

    protected override Art? MakeArt(Vector2 size)
    {
        var letters = base.MakeArt(size);
        if (!useGradient || letters == null)
            return letters;

        var (box, top, foot) = (letters.Reach, Color, color2);
        // The name contains both colours, so that different gradients over the same letters have
        // different names.
        return new Art($"gradient {top} {foot} {letters.Name}", box, canvas =>
        {
            using var shader = SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top, foot], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
            // The separate layer confines the multiplication to the letters; without it, what is
            // already on the canvas would be tinted too.
            canvas.SaveLayer();
            letters.Draw(canvas);
            canvas.DrawPaint(paint);
            canvas.Restore();
        });
    }
}
