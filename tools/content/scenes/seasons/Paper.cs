using System.Text;
using System.Text.RegularExpressions;

namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>A picture made of paper pieces, laid down back to front and written as plain SVG.</summary>
internal sealed class Paper(string viewBox)
{
    private readonly StringBuilder defs = new();
    private readonly Dictionary<string, string> known = [];
    private StringBuilder page = new();
    private string cut = "#FFFFFF"; // colour of the last piece; its fold and lip are shades of it

    /// <summary>A picture that has no wings.</summary>
    public Paper(int wide, int high) : this($"0 0 {wide} {high}") => Whole = $"M0 0h{wide}v{high}H0z";

    private string Whole { get; } = Panorama.Band(0);

    public string Svg() =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"{viewBox}\"><defs>{defs}</defs>\n{page}</svg>\n";

    // ---- single pieces ---------------------------------------------------------------------
    public Paper Fill(string path, string paint, float opacity = 1) =>
        Write($"<path d='{path}' fill='{paint}'{Opacity(opacity, "fill-")}/>");

    public Paper Line(string path, string colour, float width, float opacity = 1) =>
        Write($"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width:0.#}' stroke-linecap='round' "
            + $"stroke-linejoin='round'{Opacity(opacity, "stroke-")}/>");

    public Paper Dot(float x, float y, float r, string paint, float opacity = 1) =>
        Write($"<circle cx='{x:0.#}' cy='{y:0.#}' r='{r:0.#}' fill='{paint}'{Opacity(opacity, "fill-")}/>");

    public Paper Oval(float x, float y, float rx, float ry, string paint, float opacity = 1) =>
        Write($"<ellipse cx='{x:0.#}' cy='{y:0.#}' rx='{rx:0.#}' ry='{ry:0.#}' fill='{paint}'{Opacity(opacity, "fill-")}/>");

    /// <summary>A thick piece: soft shadow, darker lower lip, face that is lighter on top.</summary>
    public Paper Cut(string path, string colour, float lip = 0, float shadow = 0)
    {
        cut = colour;
        string face = Face(Hex.Mix(colour, "#FFFFFF", .2f), colour);
        if (lip == 0 && shadow == 0)
            return Fill(path, face);
        string id = Define($"<path id='{{0}}' d='{path}'/>");
        if (shadow > 0)
            Shadow(id, "#0F4B3F", shadow, lip + shadow * .5f);
        if (lip > 0)
            Write($"<use href='#{id}' y='{lip:0.#}' fill='{Deep(colour, .38f)}'/>");
        return Write($"<use href='#{id}' fill='{face}'/>");
    }

    /// <summary>The half of the last piece that is turned away from the light.</summary>
    public Paper Fold(string path, float opacity = .34f) => Fill(path, Deep(cut, 1), opacity);

    /// <summary>The one highlight of a piece.</summary>
    public Paper Shine(string path, float width, float opacity = .6f) => Line(path, "#FFF", width, opacity);

    /// <summary>Draws only what lies inside the outline: patterns on eggs, stripes on awnings.</summary>
    public Paper Inside(string outline, Action<Paper> pattern)
    {
        string id = Define($"<clipPath id='{{0}}'><path d='{outline}'/></clipPath>");
        return Write($"<g clip-path='url(#{id})'>{Draw(pattern)}</g>");
    }

    // ---- whole layers ----------------------------------------------------------------------
    public Paper Air(string top, string low, int until = 760) => Fill(Whole, Across(top, low, 0, until));

    public Paper Glow(float x, float y, float r, string colour, float opacity = .9f) =>
        Dot(x, y, r, Blend("radial", "", colour, colour, opacity, 0));

    /// <summary>A sheet of mist that thins out downward.</summary>
    public Paper Mist(string path, string colour, float from, float to) => Fill(path, Across(colour, colour, from, to, .8f, 0));

    /// <summary>A sun of three stacked discs, as in the chapter scenes.</summary>
    public Paper Sun(float x, float y, string colour, float size = 1)
    {
        Glow(x, y, 330 * size, colour);
        foreach (var (r, o) in new[] { (112, .3f), (80, .45f), (52, .95f) })
            Dot(x, y, r * size, colour, o);
        return this;
    }

    /// <summary>Pale rays on all sides of a point, one of them straight up.</summary>
    public Paper Rays(float x, float y, int count, string colour, float opacity)
    {
        for (int i = 0; i < count; i++)
        {
            float middle = MathF.Tau * i / count - MathF.PI / 2, half = MathF.PI / count / 2;
            string End(float angle) => $"{x + 1600 * MathF.Cos(angle):0} {y + 1600 * MathF.Sin(angle):0}";
            Fill($"M{x:0} {y:0}L{End(middle - half)} {End(middle + half)}z", colour, opacity);
        }
        return this;
    }

    /// <summary>
    /// A big sheet with its colours fixed to the page, so that neighbours match. Its shadow is its own dark shade: green would look like
    /// dirt on snow and pale skies.
    /// </summary>
    public Paper Layer(string path, string top, string low, float from, float to, float shadow = 16)
    {
        string id = Define($"<path id='{{0}}' d='{path}'/>");
        if (shadow > 0)
            Shadow(id, Deep(low, 1), shadow, 0);
        return Write($"<use href='#{id}' fill='{Across(top, low, from, to)}'/>");
    }

    /// <summary>A ground sheet whose upper edge runs through evenly spaced heights.</summary>
    public Paper Land(string top, string low, params float[] heights) =>
        Layer(Curve.Land(heights), top, low, heights.Min() - 10, heights.Min() + 330);

    // ---- composed pieces -------------------------------------------------------------------
    /// <summary>Places a piece; equal pieces are stored once.</summary>
    public Paper Put(Action<Paper> piece, float x, float y, float size = 1, float turn = 0, bool flip = false, float opacity = 1)
    {
        string id = Define($"<g id='{{0}}'>{Draw(piece)}</g>");
        string turned = turn == 0 ? "" : $"rotate({turn:0.#})";
        string scaled = flip ? $"scale({-size:0.##} {size:0.##})" : size == 1 ? "" : $"scale({size:0.##})";
        return Write($"<use href='#{id}' transform='translate({x:0.#} {y:0.#}){turned}{scaled}'{Opacity(opacity)}/>");
    }

    /// <summary>Draws garlands, borders and weather on the stage, and mirrored in both wings, at this distance from the edges.</summary>
    public Paper Repeated(Action draw, float beside = 30)
    {
        string id = Define($"<g id='{{0}}'>{Draw(_ => draw())}</g>");
        float period = 2 * (720 + 2 * beside);
        foreach (var (turn, shift) in new[] { (1, -period), (1, period), (-1, -2 * beside), (-1, period - 2 * beside), (1, 0) })
            Write($"<use href='#{id}' transform='matrix({turn} 0 0 1 {shift:0} 0)'/>");
        return this;
    }

    /// <summary>Places a piece several times.</summary>
    public Paper Each(Action<Paper> piece, params (float x, float y, float size)[] places)
    {
        foreach (var (x, y, size) in places)
            Put(piece, x, y, size, flip: x > 360);
        return this;
    }

    /// <summary>A finished picture with its middle on x, y.</summary>
    public Paper Art(string name, float x, float y, float across, float turn = 0)
    {
        string svg = File.ReadAllText(ArtStep.FileOf(name)), mark = name.Replace("_", "");
        var box = Regex.Match(svg, "viewBox=\"0 0 (\\d+) (\\d+)\"").Groups;
        float w = float.Parse(box[1].Value), h = float.Parse(box[2].Value);
        string inner = Regex.Replace(svg[(svg.IndexOf('>') + 1)..svg.LastIndexOf("</svg>")].Trim(), "(id=\"|#)([a-z]\\b)(?=[\")])",
            "$1" + mark + "$2");
        return Put(q => q.Write($"<g transform='translate({-w / 2:0} {-h / 2:0})'>{inner}</g>"), x, y, across / w, turn);
    }

    private string Draw(Action<Paper> piece)
    {
        var (below, colour) = (page, cut);
        page = new();
        piece(this);
        string drawn = page.ToString();
        (page, cut) = (below, colour);
        return drawn;
    }

    /// <summary>Returns a colour in shade: fuller first, then a little violet, so that yellow turns to ochre and not to grey.</summary>
    public static string Deep(string colour, float by = .5f)
    {
        int c = Convert.ToInt32(colour[1..], 16);
        int Full(int shift)
        {
            int v = c >> shift & 255;
            return v * v / 255 << shift;
        }
        return Hex.Mix(colour, Hex.Mix("#" + (Full(16) | Full(8) | Full(0)).ToString("X6"), "#3A2C5C", .3f), by);
    }

    /// <summary>Returns a lighter colour.</summary>
    public static string Pale(string colour, float by = .4f) => Hex.Mix(colour, "#FFFDF2", by);

    // ---- svg -------------------------------------------------------------------------------
    /// <summary>Writes an opacity, where possible that of the fill or stroke. A plain one needs a layer as large as the sheet.</summary>
    private static string Opacity(float o, string of = "") => o >= 1 ? "" : $" {of}opacity='{o:0.##}'";

    private Paper Write(string svg)
    {
        page.Append(svg.Replace('\'', '"')).Append('\n');
        return this;
    }

    /// <summary>Faint outlines, each wider than the last, look like a soft shadow without a filter.</summary>
    private void Shadow(string id, string colour, float spread, float drop)
    {
        Write($"<g fill='none' stroke='{colour}' stroke-linejoin='round'>");
        for (int i = 1; i <= 5; i++)
            Write($"<use href='#{id}' y='{drop:0.#}' stroke-width='{spread * i * .5f:0.#}' stroke-opacity='.028'/>");
        Write($"</g>");
    }

    /// <summary>Returns a gradient from the top of a piece to its bottom.</summary>
    private string Face(string top, string low) => Blend("linear", " x2='0' y2='1'", top, low);

    /// <summary>Returns a gradient between two heights of the page.</summary>
    private string Across(string top, string low, float from, float to, float topOpacity = 1, float lowOpacity = 1) =>
        Blend("linear", $" gradientUnits='userSpaceOnUse' x1='0' x2='0' y1='{from:0}' y2='{to:0}'", top, low, topOpacity, lowOpacity);

    private string Blend(string kind, string place, string first, string last, float firstOpacity = 1, float lastOpacity = 1)
    {
        static string Stop(string colour, float opacity) =>
            $"stop-color='{colour}'" + (opacity < 1 ? $" stop-opacity='{opacity:0.##}'" : "");
        string id = Define($"<{kind}Gradient id='{{0}}'{place}><stop {Stop(first, firstOpacity)}/><stop "
            + $"offset='1' {Stop(last, lastOpacity)}/></{kind}Gradient>");
        return $"url(#{id})";
    }

    /// <summary>Stores a definition once, and returns its id. {0} stands for the id.</summary>
    private string Define(string text)
    {
        if (known.TryGetValue(text, out var id))
            return id;
        known[text] = id = "p" + known.Count;
        defs.Append(text.Replace("{0}", id).Replace('\'', '"')).Append('\n');
        return id;
    }
}
