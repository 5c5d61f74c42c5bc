namespace Q7RModule.Core;

/// <summary>A disc, or with an inner radius a ring, whose colour runs from the inside to the outer edge.</summary>
public sealed class PlaneRoundSpotObject : PlaneObject
{
    public int divideCount = 36;
    public float innerRadius, outerRadius = 1;
    public Color innerColor = Color.White, outerColor = Color.Black;

    /// <summary>The inner colour. A new one fills the whole spot.</summary>
    public Color color { get => innerColor; set => Recolor(value, value); }

    /// <summary>The inner colour. A new one fades to nothing at the edge.</summary>
    public Color colorOuterBlur { get => innerColor; set => Recolor(value, value.WithAlpha(0)); }

    protected override PlaneShape MakeShape()
    {
        int n = divideCount;
        var segments = Enumerable.Range(0, n).ToArray();
        var ways = Array.ConvertAll(segments, i => PlaneShape.Direction((i + .5f) / n));
        var bounds = Rect.Around(Vector2.Zero, new Vector2(2 * outerRadius));
        if (innerRadius <= 0)
        {
            return new PlaneShape(
                [.. ways.Select(way => way * outerRadius), Vector2.Zero],
                [.. segments.SelectMany(i => new[] { n, i, (i + 1) % n })],
                bounds,
                [.. Enumerable.Repeat(outerColor, n), innerColor],
                new Vector2[n + 1]);
        }

        return new PlaneShape(
            [.. ways.SelectMany(way => new[] { way * innerRadius, way * outerRadius })],
            [.. segments.SelectMany(i => new[] { 0, 1, 3, 0, 3, 2 }.Select(corner => (2 * i + corner) % (2 * n)))],
            bounds,
            [.. segments.SelectMany(_ => new[] { innerColor, outerColor })],
            new Vector2[2 * n]);
    }

    private void Recolor(Color inner, Color outer)
    {
        if (AreEqual(inner, innerColor))
            return;

        (innerColor, outerColor) = (inner, outer);
        BuildMesh();
    }
}
