using System.Text;

namespace Lexiglade.Content.Scenes;

/// <summary>Writes compact relative path data on whole units.</summary>
internal sealed class Pen
{
    private readonly StringBuilder s = new();
    private int cx, cy, mx, my;

    public bool Any => s.Length > 0;
    public override string ToString() => s.ToString();

    public Pen M(float x, float y)
    {
        s.Append('M');
        cx = mx = I(x);
        cy = my = I(y);
        N(cx);
        N(cy);
        return this;
    }

    public Pen L(float x, float y) => Rel('l', x, y);
    public Pen Q(float a, float b, float x, float y) => Rel('q', a, b, x, y);
    public Pen C(float a, float b, float c, float d, float x, float y) => Rel('c', a, b, c, d, x, y);

    public Pen Z()
    {
        s.Append('z');
        cx = mx;
        cy = my;
        return this;
    }

    /// <summary>A shallow arc to the left of its way, so outlines drawn clockwise get a leafy, scalloped edge.</summary>
    public Pen Bulge(float x, float y)
    {
        int dx = I(x) - cx, dy = I(y) - cy, r = I(.6f * MathF.Sqrt(dx * dx + dy * dy) + 1);
        s.Append($"a{r} {r} 0 0 1 {dx}");
        N(dy);
        cx += dx;
        cy += dy;
        return this;
    }

    /// <summary>A point; with round line ends it becomes a dot as wide as the line.</summary>
    public Pen Dot(float x, float y)
    {
        M(x, y);
        s.Append("h0");
        return this;
    }

    public Pen Oval(float x, float y, float rx, float ry)
    {
        // the chord must be exactly twice the radius, or the oval bulges
        int w = I(rx), h = I(ry);
        M(x - w, y);
        s.Append($"a{w} {h} 0 1 1 {w * 2} 0a{w} {h} 0 1 1 {-w * 2} 0z");
        return this;
    }

    public Pen Poly(params (float x, float y)[] points)
    {
        M(points[0].x, points[0].y);
        foreach (var (x, y) in points.Skip(1))
            L(x, y);
        return Z();
    }

    /// <summary>A smooth line on from the first of these points, where the pen stands, through all the others.</summary>
    public Pen Through(params (float x, float y)[] p)
    {
        (float x, float y) Way(int i)
        {
            var (a, b) = (p[Math.Max(i - 1, 0)], p[Math.Min(i + 1, p.Length - 1)]);
            return ((b.x - a.x) / 6, (b.y - a.y) / 6);
        }
        for (int i = 1; i < p.Length; i++)
        {
            var (a, b) = (Way(i - 1), Way(i));
            C(p[i - 1].x + a.x, p[i - 1].y + a.y, p[i].x - b.x, p[i].y - b.y, p[i].x, p[i].y);
        }
        return this;
    }

    /// <summary>An oval with a scalloped edge: crowns, bushes, smoke.</summary>
    public Pen Puff(float x, float y, float rx, float ry, int scallops, float turn = 0)
    {
        (float x, float y) At(int i)
        {
            float a = turn + i * MathF.Tau / scallops;
            return (x + rx * MathF.Cos(a), y + ry * MathF.Sin(a));
        }
        M(At(0).x, At(0).y);
        for (int i = 1; i <= scallops; i++)
            Bulge(At(i).x, At(i).y);
        return Z();
    }

    /// <summary>Adds another path as it is.</summary>
    public Pen Append(Pen other)
    {
        s.Append(other.s);
        return this;
    }

    private static int I(float v) => (int)MathF.Round(v);

    private void N(int v)
    {
        if (v >= 0 && char.IsDigit(s[^1]))
            s.Append(' ');
        s.Append(v);
    }

    private Pen Rel(char c, params float[] a)
    {
        s.Append(c);
        int x = cx, y = cy;
        for (int i = 0; i < a.Length; i += 2)
        {
            x = I(a[i]);
            y = I(a[i + 1]);
            N(x - cx);
            N(y - cy);
        }
        cx = x;
        cy = y;
        return this;
    }
}
