using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A straight stroke with round ends between two points of its object, as a finger leaves it.</summary>
public sealed class Line : Live
{
    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };

    public Vector2 From
    {
        get;
        set
        {
            if (field != value)
                Invalidate();

            field = value;
        }
    }

    public Vector2 To
    {
        get;
        set
        {
            if (field != value)
                Invalidate(KeepsItsWay(field - From, value - From) ? Around(field, value) : null);

            field = value;
        }
    }

    /// <summary>In units of its object.</summary>
    public float Width
    {
        get;
        set
        {
            if (field != value)
                Invalidate();

            field = value;
        }
    }

    private protected override bool FadesItself => true;

    protected override Rect Prepare()
    {
        (paint.Color, paint.StrokeWidth) = (Color, Width);
        return Width > 0 ? Around(From, To) : default;
    }

    protected internal override void Draw(SKCanvas canvas) => canvas.DrawLine(From.X, From.Y, To.X, To.Y, paint);

    /// <summary>Returns whether only the length of the line has changed. Then only its tip needs drawing.</summary>
    private static bool KeepsItsWay(Vector2 before, Vector2 after) =>
        Math.Abs(Vector2.Cross(before, after)) <= 1e-5f * Vector2.Dot(before, after);

    private Rect Around(Vector2 a, Vector2 b) => Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b)).Grown(Width / 2);
}
