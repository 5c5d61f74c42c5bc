namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>
/// A smooth line of land through a few points. It also tells how high the ground is at any x, so that things stand on it.
/// </summary>
/// <remarks>A line that leaves the stage continues through the wing.</remarks>
internal sealed class Ridge(params (float x, float y)[] through)
{
    private readonly (float x, float y)[] p = Panorama.Continued(through);

    public float Y(float x)
    {
        int i = 0;
        while (i < p.Length - 2 && x > p[i + 1].x)
            i++;
        float w = p[i + 1].x - p[i].x, t = Math.Clamp((x - p[i].x) / w, 0, 1), u = 1 - t;
        float a = p[i].y, d = p[i + 1].y, b = a + Slope(i) * w / 3, c = d - Slope(i + 1) * w / 3;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }

    /// <summary>The land below the line, down to the given height.</summary>
    public Pen Land(float bottom = 1290) => Trace(new Pen().M(p[0].x, p[0].y)).L(p[^1].x, bottom).L(p[0].x, bottom).Z();

    public Pen Line() => Trace(new Pen().M(p[0].x, p[0].y));

    private Pen Trace(Pen pen)
    {
        for (int i = 0; i < p.Length - 1; i++)
        {
            float w = (p[i + 1].x - p[i].x) / 3;
            pen.C(p[i].x + w, p[i].y + Slope(i) * w, p[i + 1].x - w, p[i + 1].y - Slope(i + 1) * w, p[i + 1].x, p[i + 1].y);
        }
        return pen;
    }

    private float Slope(int i)
    {
        int a = Math.Max(i - 1, 0), b = Math.Min(i + 1, p.Length - 1);
        return (p[b].y - p[a].y) / (p[b].x - p[a].x);
    }
}
