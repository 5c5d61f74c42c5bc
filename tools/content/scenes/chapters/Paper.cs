using System.Text;

namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>The colours of a scene: sky, light, the paper ramp from pale far to deep near, and the lit ground.</summary>
internal sealed record Inks(string SkyTop, string SkyLow, string Light, string Far, string Mid, string Near, string Glade);

/// <summary>The picture: pieces of paper laid one on the other, back to front.</summary>
internal sealed class Paper(Inks ink, int seed)
{
    private readonly StringBuilder defs = new(), body = new();
    private readonly Dictionary<string, string> paints = [];
    private readonly Random asideRandom = new(seed + 1000);
    private readonly HashSet<string> stamps = [];
    private Random random = new(seed);
    private int sheets;
    private float haze;

    public Inks Ink => ink;
    public float Rnd(float a, float b) => a + (b - a) * (float)random.NextDouble();

    /// <summary>Returns the paper colour for a distance: 0 is far and pale, 1 is near and deep.</summary>
    public string Tone(float depth) => depth < .5f ? Hex.Mix(ink.Far, ink.Mid, depth * 2) : Hex.Mix(ink.Mid, ink.Near, depth * 2 - 1);

    // ---- the wings -------------------------------------------------------------------------

    /// <summary>Draws what lies beside the stage. Uses its own random numbers, so that changes there move nothing on the stage.</summary>
    public void Aside(Action draw)
    {
        var before = random;
        random = asideRandom;
        draw();
        random = before;
    }

    /// <summary>Draws once for each wing, from its left end to its right.</summary>
    public void Aside(Action<float, float> draw) => Aside(() => Array.ForEach(Panorama.Wings, wing => draw(wing.From, wing.To)));

    /// <summary>Draws at uneven steps all along both wings.</summary>
    public void Along(float step, Action<float> draw) => Aside((from, to) =>
    {
        for (float x = from + step * Rnd(.2f, .6f); x < to - step * .2f; x += step * Rnd(.7f, 1.3f))
            draw(x);
    });

    /// <summary>Returns the places of <see cref="Along(float, Action{float})"/>, to draw several things as one piece.</summary>
    public float[] Along(float step)
    {
        List<float> places = [];
        Along(step, places.Add);
        return [.. places];
    }

    // ---- paints ----------------------------------------------------------------------------

    /// <summary>A vertical gradient between two heights, or over each shape it fills.</summary>
    public string Fade(string top, string low, float y1 = 0, float y2 = 0, float topA = 1, float lowA = 1)
    {
        string span = y1 == y2 ? "x2='0' y2='1'" : $"gradientUnits='userSpaceOnUse' x2='0' y1='{y1:0}' y2='{y2:0}'";
        return Paint("linear", span, Air(top), Air(low), topA, lowA);
    }

    public string Glow(string colour, float alpha) => Paint("radial", "", colour, colour, alpha, 0);

    private string Paint(string kind, string span, string a, string b, float alphaA, float alphaB)
    {
        string Stop(string c, float o) => $"stop-color='{c}'" + (o < 1 ? $" stop-opacity='{o:0.##}'" : "");
        string content = $"{span}><stop {Stop(a, alphaA)}/><stop offset='1' {Stop(b, alphaB)}/></{kind}Gradient>\n";
        if (paints.TryGetValue(kind + content, out var id))
            return id;
        defs.Append($"<{kind}Gradient id='p{paints.Count}' {content}");
        return paints[kind + content] = $"url(#p{paints.Count})";
    }

    private string Air(string colour) => haze == 0 ? colour : Hex.Mix(colour, Hex.Mix(ink.SkyLow, ink.Far, .5f), haze);
    private string Flat(string paint) => paint[0] == '#' ? Air(paint) : paint;

    /// <summary>Writes the opacity of a fill or a stroke. A plain "opacity" would need a layer as large as the sheet.</summary>
    private static string Opacity(string of, float a) => a < 1 ? $" {of}-opacity='{a:0.##}'" : "";

    // ---- pieces ----------------------------------------------------------------------------

    public void Fill(object path, string paint, float alpha = 1) =>
        body.Append($"<path fill='{Flat(paint)}'{Opacity("fill", alpha)} d='{path}'/>\n");

    public void Line(object path, string paint, float width, float alpha = 1) => body.Append(
        $"<path fill='none' stroke='{Flat(paint)}' stroke-width='{width:0.#}' stroke-linecap='round' "
            + $"stroke-linejoin='round'{Opacity("stroke", alpha)} d='{path}'/>\n");

    /// <summary>A small piece with soft corners, its lower end a little deeper than the top.</summary>
    public void Piece(object path, string top, string? low = null)
    {
        string face = Fade(top, low ?? Hex.Mix(top, ink.Near, .12f));
        body.Append($"<path fill='{face}' stroke='{face}' stroke-width='2' stroke-linejoin='round' d='{path}'/>\n");
    }

    /// <summary>The half of a piece that is turned from the light.</summary>
    public void Shade(object path, float alpha = .13f) => Fill(path, ink.Near, alpha);

    /// <summary>A large sheet: soft shadow on what lies behind, face, fold and ribs. The gradient runs between two heights.</summary>
    public void Lay(Cut cut, string top, string low, float y1, float y2, float thick = 3)
    {
        Sheet(cut.Edge, Fade(top, low, y1, y2), thick);
        if (cut.Fold.Any)
            Shade(cut.Fold, .12f);
        if (cut.Rib.Any)
            Line(cut.Rib, Hex.Mix(top, ink.Near, .35f), thick * 1.8f, .45f);
    }

    public void Lay(Pen edge, string top, string low, float y1, float y2, float thick = 3) => Sheet(edge, Fade(top, low, y1, y2), thick);

    /// <summary>The outline is written once and used again for each step of its shadow and for the face.</summary>
    private void Sheet(Pen edge, string face, float thick)
    {
        string id = "s" + ++sheets, use = $"<use href='#{id}' ";
        defs.Append($"<path id='{id}' d='{edge}'/>\n");
        foreach (var (wide, alpha) in new[] { (4f, .009f), (2.6f, .011f), (1.2f, .014f) })
            body.Append($"{use}transform='translate({thick * .8f:0.#} {thick * .5f:0.#})' fill='none' "
                + $"stroke='{ink.Near}' stroke-width='{4 + thick * wide:0.#}' stroke-linejoin='round' "
                + $"stroke-opacity='{Math.Min(.06f, alpha * thick):0.###}'/>\n");
        body.Append($"{use}fill='{face}' stroke='{face}' stroke-width='{Math.Min(thick, 4):0.#}' stroke-linejoin='round'/>\n");
    }

    /// <summary>Draws a piece that appears many times. Its SVG text is written once, and then only referred to.</summary>
    public void Stamp(string name, Action draw)
    {
        string id = $"{name}{haze * 100:0}";
        if (stamps.Add(id))
        {
            int start = body.Length;
            draw();
            string piece = body.ToString(start, body.Length - start);
            body.Length = start;
            defs.Append($"<g id='{id}'>\n{piece}</g>\n");
        }
        body.Append($"<use href='#{id}'/>\n");
    }

    /// <summary>Draws at another place, size and angle. Haze gives distant things the colour of the air.</summary>
    public void Place(float x, float y, float size, Action draw, float haze = 0, bool flip = false, float turn = 0)
    {
        string rotate = turn == 0 ? "" : $"rotate({turn:0.#})";
        body.Append($"<g transform='translate({x:0} {y:0}){rotate}scale({(flip ? -size : size):0.###} {size:0.###})'>\n");
        float before = this.haze;
        this.haze = haze;
        draw();
        this.haze = before;
        body.Append("</g>\n");
    }

    // ---- sky and light ---------------------------------------------------------------------

    public void Sky(float horizon = 560) => Fill(Panorama.Band(0), Fade(ink.SkyTop, ink.SkyLow, 0, horizon));

    /// <summary>A sun or moon of three stacked discs in a wide halo.</summary>
    public void Sun(float x, float y, float size = 52, float halo = 330, float alpha = .9f)
    {
        Fill(new Pen().Oval(x, y, halo, halo), Glow(ink.Light, alpha));
        Fill(new Pen().Oval(x, y, size * 2.15f, size * 2.15f), ink.Light, alpha * .33f);
        Fill(new Pen().Oval(x, y, size * 1.54f, size * 1.54f), ink.Light, alpha * .5f);
        Fill(new Pen().Oval(x, y, size, size), ink.Light, .95f);
    }

    public void Cloud(float x, float y, float size, float alpha = .6f) => Place(x, y, size, () =>
        Fill("M-90 24a20 20 0 0 1 4-39a30 30 0 0 1 52-15a40 40 0 0 1 72 8a26 26 0 0 1 42 18a15 15 0 0 1 4 28z", ink.Light, alpha));

    public void CloudsAside() => Along(330, x => Cloud(x, Rnd(70, 270), Rnd(.7f, 1.35f)));

    /// <summary>Broad rays that fan out below the sun and die away.</summary>
    public void Shafts(float x, float y, float bottom = 980, float alpha = .5f)
    {
        string ray = Fade(ink.Light, ink.Light, y, bottom, alpha, 0);
        foreach (var (lean, wide) in new[] { (-360, 66), (-170, 44), (20, 84), (230, 50) })
            Fill(new Pen().Poly((x + lean * .1f - wide * .2f, y), (x + lean - wide, bottom), (x + lean + wide, bottom),
                (x + lean * .1f + wide * .2f, y)), ray);
    }

    /// <summary>A veil of mist that is thickest at the given height.</summary>
    public void Mist(float y, float height, float alpha = .6f)
    {
        Fill(Panorama.Band(y - height, y), Fade(ink.Light, ink.Light, y - height, y, 0, alpha));
        Fill(Panorama.Band(y, y + height), Fade(ink.Light, ink.Light, y, y + height, alpha, 0));
    }

    /// <summary>Short strokes of light on water, longer toward the viewer.</summary>
    public void Glints(float x1, float x2, float y1, float y2, int count, string colour = "#FFFFFF", float alpha = .6f)
    {
        var thin = new Pen();
        var thick = new Pen();
        for (int i = 0; i < count; i++)
        {
            float t = (i + .5f) / count, y = y1 + (y2 - y1) * t, half = (10 + 26 * t) * Rnd(.6f, 1.3f), x = Rnd(x1 + half, x2 - half);
            (t < .5f ? thin : thick).M(x - half, y).L(x + half, y);
        }
        Line(thin, colour, 3, alpha);
        Line(thick, colour, 5, alpha);
    }

    public void Dots(int count, float x1, float x2, float y1, float y2, string colour, float size, float alpha = .9f)
    {
        var dots = new Pen();
        for (int i = 0; i < count; i++)
            dots.Dot(Rnd(x1, x2), Rnd(y1, y2));
        Line(dots, colour, size, alpha);
    }

    public string Svg() =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='{Panorama.ViewBox}'><defs>\n{defs}</defs>\n{body}</svg>\n".Replace('\'', '"');
}
