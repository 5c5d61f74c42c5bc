/*
 * Times whole frames drawn in memory at two window sizes, beside a plain Skia copy of a finished
 * picture of the same size. Each case is a callback that adds to a fresh page and returns the
 * change to make in every frame; Frame drives that change with a wave and lets both sides take
 * turns. FirstPictures times work that happens only once, so it uses single draws. TableScrolling
 * borrows the page, the rows and the scrolling from here, so a change to them shifts its figures
 * too.
 */
using SkiaSharp;

namespace Lexiglade.Benchmarks;

/// <summary>The frames that cost the painter most, in memory, each against Skia copying one ready picture of the window.</summary>
internal static class HeavyFrames
{
    private const string Scene = "bg_play_1";

    public static void Measure(Table table)
    {
        foreach (var window in new[] { (720, 1280), (1440, 2560) })
        {
            Frame(table, window, "a list scrolls under a fade", ScrollUnderFade);
            Frame(table, window, "all pieces grow and fade as one", (_, list) =>
            {
                // One wave drives both values, as the scale just set is read back as the opacity.
                // They run from about .61 to .99, so the group stays partly transparent in every
                // frame.
                var group = list.Add<CanvasGroup>();
                return wave => group.Opacity = list.Scaled(.8f + wave * .19f).Scale.X;
            });
            Frame(table, window, "a veil fades over everything", (page, _) =>
            {
                // The opacity runs from .1 to .9, so the veil is never quite absent and never
                // quite opaque.
                var veil = page.Child("Veil").Add(new Fill { CoversWindow = true, Gradient = new Gradient(Color.Grey, Color.Black) });
                return wave => veil.Opacity = .5f + wave * .4f;
            });
            Frame(table, window, "a popup takes its blur", (page, _) =>
            {
                var blur = page.Child("Blur").Add<Blur>();
                // Retaking it each time puts the cost of the blur into every timed frame, not just
                // the first.
                return _ => blur.Retake();
            });
            // The empty action shows what a frame costs when the page stands still, as a base for
            // the cases above.
            Frame(table, window, "nothing changes", (_, _) => _ => { });
        }

        FirstPictures(table);
    }

    public static SceneObject Page()
    {
        var page = Canvas.Create("Page").Owner;
        page.Child("Scene").Stretched().Add(new Scenery { Sprite = Scene });
        return page;
    }

    /// <summary>
    /// Moves the list from the page into a masked viewport, so that the fade applies to it. The
    /// returned action sways it by up to 100 either way.
    /// </summary>
    public static Action<float> ScrollUnderFade(SceneObject page, SceneObject list)
    {
        page.Child("Viewport", viewport => list.SetParent(viewport.Stretched(top: 98))).Add(new Mask { FadeTop = 20 });
        return wave => list.At(0, wave * 100);
    }

    /// <summary>
    /// Twelve rows at a pitch of 110 lie evenly about the middle: the first at 605, the last at 605
    /// - 11 * 110 = -605.
    /// </summary>
    public static void Rows(SceneObject list)
    {
        for (int i = 0; i < 12; i++)
            FillRow(Row(list), i).At(0, 605 - i * 110);
    }

    /// <summary>
    /// Makes a row without content. FillRow finds the children by these names, so both methods must
    /// agree on them.
    /// </summary>
    public static SceneObject Row(SceneObject list)
    {
        var row = list.Child("Row").Sized(656, 100);
        row.Add(new Figure { Look = Card });
        row.Child("Face").At(-270, 0).Sized(80, 80).Add<Image>();
        row.Child("Name").Add(new Text { FontSize = 30, Color = Color.Black });
        row.Child("Emblem").At(270, 0).Sized(80, 80).Add<Image>();
        return row;
    }

    /// <summary>
    /// Gives a new or used row the content of an index. Pictures repeat after twelve: index 11
    /// takes number 12, and index 12 takes number 1 again. A row that lacks one of the children
    /// fails here.
    /// </summary>
    public static SceneObject FillRow(SceneObject row, int index)
    {
        row.Find("Face")!.Get<Image>()!.Sprite = $"face_{index % 12 + 1}";
        row.Find("Name")!.Get<Text>()!.Value = $"Player number {index}";
        row.Find("Emblem")!.Get<Image>()!.Sprite = $"emblem_team_{index % 12 + 1}";
        return row;
    }

    /// <param name="setUp">Adds to a page with a scene and a list. Returns what to do in each frame with a wave from -1 to 1.</param>
    private static void Frame(Table table, (int Width, int Height) window, string what, Func<SceneObject, SceneObject, Action<float>> setUp)
    {
        using var host = new HeadlessHost { WindowPixels = window }.Start();
        var page = Page();
        var move = setUp(page, page.Child("List", Rows));
        host.Step();

        using var ready = Snapshot.OfWindow(window.Width, window.Height);
        using var copy = SKSurface.Create(Pixels.Format(window.Width, window.Height));
        // Src overwrites the pixels of the target without blending, which keeps the bare side a
        // pure copy.
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        var (ours, bare) = Timing.ByTurns(
            () =>
            {
                // The wave follows the frame count and not the time of day, so the movement does
                // not depend on the machine's speed. One full sway takes about 57 frames.
                move(MathF.Sin(Run.Clock.Frame * .11f));
                host.Run.Frame(HeadlessHost.FrameSeconds);
                host.Draw();
            },
            () => copy.Canvas.DrawImage(ready, 0, 0, SKSamplingOptions.Default, replace),
            turns: 5);
        table.Ratio($"{window.Width} x {window.Height}: {what}", ours, bare, goal: null);
    }

    private static void FirstPictures(Table table)
    {
        using var host = new HeadlessHost { WindowPixels = (720, 1280) }.Start();
        // Draws the window while it is still empty, so that the cost of a very first draw stays
        // out of the next figure.
        host.Draw();
        Canvas.Create("Page").Owner.Child("List", Rows);
        table.Figure("first frame of a list with 36 new pictures", Timing.Milliseconds(() => host.Draw()), goal: null, "ms");
        Canvas.Create("Behind", order: -1).Owner.Add(new Scenery { Sprite = "bg_home" });
        table.Figure("first frame of a scene that is not ready", Timing.Milliseconds(() => host.Draw()), goal: null, "ms");
        // Lets earlier jobs end, so that they do not compete with the one timed below. Waiting for
        // that one makes the figure cover the whole job, though it runs on a worker.
        Workers.Finish();
        table.Figure("a scene, drawn ahead on a worker", Timing.Milliseconds(() => Scenery.Prepare(Scene).Wait()), goal: null, "ms");
    }

    /// <summary>
    /// The box is 60 wider and higher than the card, because the shadow is shifted down by 6 and
    /// blurred beyond the card's edge and needs room there.
    /// </summary>
    private static Art Card(Vector2 size) => new($"card {size}", Art.Box(size + new Vector2(60)), canvas =>
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, 6, 8, 8, SKColors.Black.WithAlpha(70));
        using var paint = new SKPaint { Color = SKColors.Ivory, IsAntialias = true, ImageFilter = shadow };
        canvas.DrawRoundRect(Art.Box(size), 26, 26, paint);
    });
}
