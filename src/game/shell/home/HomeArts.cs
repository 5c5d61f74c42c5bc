using Lexiglade.Look;
using Lexiglade.Puzzle;
using SkiaSharp;

namespace Lexiglade.Shell;

/// <summary>The art that only the home page and its chapter list have.</summary>
internal static class HomeArts
{
    private static readonly Color Faded = Color.Hex("#CDBF9F"), Shadow = Color.Hex("#6B4A1E"), Straw = Color.Hex("#C2A774");

    /// <summary>A patch of grass for the fox, because the background of the chapter may be a lake or the sea.</summary>
    public static Art Knoll(Vector2 size) => Grass(size, "#BCE486", "#7DC565", lip: 11);

    /// <summary>A small patch of grass for a plant that stands beside the knoll.</summary>
    public static Art Turf(Vector2 size) => Grass(size, "#A4D97A", "#7DC565", lip: 5);

    /// <summary>The ribbon of a chapter. Its mark shows whether the chapter is locked, open or cleared.</summary>
    public static Art Bookmark(Vector2 size, Color colour, int state) => Arts.Make($"bookmark {colour} {state}", size, 12, (canvas, box) =>
    {
        var face = state == ProgressState.Locked ? colour.Mix(Faded, .78f) : colour;
        var deep = face.Mix(Palette.Depth, .4f);
        FormattableString ribbon = $"M{box.Left} {box.Top}H{box.Right}V{box.Bottom}L0 {box.Bottom - 16}L{box.Left} {box.Bottom}z";
        canvas.Shape(ribbon, Shadow.WithAlpha(.25f), round: 6, down: 5);
        canvas.Shape(ribbon, face, round: 6);
        canvas.Shape($"M0 {box.Top}H{box.Right}V{box.Bottom}L0 {box.Bottom - 16}z", deep.WithAlpha(.18f));
        canvas.Moved(0, -6, () => Mark(canvas, state, deep));
    });

    /// <summary>The horizon of a chapter's background, for the right end of the chapter's row. Its left edge is a wave.</summary>
    public static Art Vista(Vector2 size, string scene) => Arts.Make($"vista {scene}", size, 0, (canvas, box) =>
    {
        // The part of the miniature around the horizon, where all landmarks are.
        const float Top = 105, Height = 190;
        using var miniature = SceneArts.Miniature(scene);
        if (miniature == null)
            return;

        var band = Paints.Box(miniature.Width / 2f, Top + Height / 2, Height * box.Width / box.Height, Height);
        using var cut = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M{box.Left + 44} {box.Top}C{box.Left} -20 {box.Left + 44} 20 {box.Left} {box.Bottom}H{box.Right}V{box.Top}z"));
        using var corners = new SKRoundRect();
        corners.SetRectRadii(box, [default, new(22, 22), new(22, 22), default]);
        canvas.ClipRoundRect(corners, antialias: true);
        canvas.ClipPath(cut, antialias: true);
        canvas.DrawImage(miniature, band, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });

    /// <summary>Points down.</summary>
    public static Art Arrow(Vector2 size) => Arts.Make($"fold arrow", size, 4, (canvas, box) =>
        Line(canvas, $"M{box.Left} {box.Top}L0 {box.Bottom}L{box.Right} {box.Top}", Straw, 7));

    private static Art Grass(Vector2 size, string top, string foot, float lip) => Arts.Make($"grass {lip}", size, 24, (canvas, box) =>
    {
        using var shadow = Paints.Solid(Palette.Depth.WithAlpha(.22f)).Blurred(lip * .7f);
        using var edge = Paints.Solid(Color.Hex("#4E9F52"));
        using var grass = Paints.Solid(Color.Black).Fading(box.Top, box.Bottom, Color.Hex(top), Color.Hex(foot));
        canvas.DrawOval(box.Lowered(lip * 1.6f), shadow);
        canvas.DrawOval(box.Lowered(lip), edge);
        canvas.DrawOval(box, grass);
    }, below: 18);

    private static void Mark(SKCanvas canvas, int state, Color shade)
    {
        switch (state)
        {
            case ProgressState.Locked:
                Sprites.Find("icon_lock")?.Draw(canvas, Paints.Box(0, -1, 38, 38));
                break;
            case ProgressState.Open:
                canvas.Moved(0, 0, () => Arts.Leaf(new Vector2(46), Color.White).Draw(canvas), turn: 24);
                break;
            default:
                Line(canvas, $"M-12 4L-4 12L13-6", shade, 8);
                Line(canvas, $"M-12 1L-4 9L13-9", Color.White, 8);
                break;
        }
    }

    private static void Line(SKCanvas canvas, FormattableString path, Color colour, float width)
    {
        using var line = SKPath.ParseSvgPathData(FormattableString.Invariant(path));
        using var paint = Paints.Stroke(colour, width);
        canvas.DrawPath(line, paint);
    }
}
