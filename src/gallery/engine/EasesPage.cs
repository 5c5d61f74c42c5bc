using SkiaSharp;

namespace Lexiglade.Gallery;

/// <summary>Shows every ease as a curve, with a dot that runs along it when the page opens, and again on a click.</summary>
internal static class EasesPage
{
    private const int PerRow = 3, Points = 120;
    private const double Seconds = 1.5;

    private static readonly Vector2 Cell = new(228, 118), Plot = new(180, 48);

    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();

        // The linear ease comes last, so that each row shows one kind of curve: in, out and both.
        foreach (var (index, ease) in Ease.All.OrderBy(each => each == Ease.Linear).Index())
        {
            var (row, column) = Math.DivRem(index, PerRow);
            Show(shelf.Child($"{ease}").At((column - 1) * Cell.X, 496 - row * Cell.Y).Sized(Cell.X - 10, Cell.Y - 8), ease);
        }
    }

    private static void Show(SceneObject card, Ease ease)
    {
        card.AddSwatch(Color.White);
        card.Child("Caption").At(0, 40).AddWords($"{ease}").FontSize = 18;
        var plot = card.Child("Plot").At(0, -11).Add(new Figure { Look = _ => Curve(ease), Color = Color.Hex("#2F9CDF") }).Owner;
        var dot = plot.Child("Dot").Sized(14, 14).AddSwatch(Color.Hex("#F05C45"), corner: 7).Owner;
        card.Plays(() =>
        {
            dot.TweenX(Plot.X / 2, Seconds).From(-Plot.X / 2).Ease(Ease.Linear);
            dot.TweenY(Plot.Y / 2, Seconds).From(-Plot.Y / 2).Ease(ease);
        });
    }

    private static Art Curve(Ease ease) => new($"gallery ease {ease}", Art.Box(Cell), canvas =>
    {
        using var pen = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round };
        var shares = Enumerable.Range(0, Points + 1).Select(i => (float)i / Points);
        canvas.DrawPoints(SKPointMode.Polygon, [.. shares.Select(t => new SKPoint((t - .5f) * Plot.X, (.5f - ease.At(t)) * Plot.Y))], pen);
    });
}
