using Lexiglade.Look;
using Lexiglade.Store;
using SkiaSharp;

namespace Lexiglade.Events;

/// <summary>The trail of the Egg Hunt: a path that winds through a meadow, past rows of four and of three nests.</summary>
public sealed class EasterUI(EventInfo season, CoinBar coinBar) : SeasonUI(season, coinBar)
{
    private const float MiddleY = 820, Pitch = 140, RowPitch = 134;

    /// <summary>The path, in the coordinates of the stage.</summary>
    private const string Way = "M140 646H560C650 646 650 780 560 780H160C70 780 70 914 160 914H560C650 914 650 1048 560 1048H216";

    protected override Vector2 ItemStart => Vector2.Zero;

    protected override void LayOutGround(SceneObject ground)
    {
        ground.Sheet("Frame", 624, 572, corner: 52, lip: 12, shadow: .45f).Put(360, MiddleY);
        ground.Figure("Meadow", 596, 544, Meadow).Put(360, MiddleY);
        ground.Picture("Flowers", "deco_flowers", 90, 63).Put(116, 1000);
        ground.Picture("Flowers", "deco_flowers", 70, 49).Put(620, 858);
        ground.Picture("Flowers", "deco_flowers", 70, 49).Put(100, 724);
    }

    protected override SeasonObject MakeObject(SceneObject ground, int index)
    {
        // Each seven nests are a row of four to the right, and one of three back.
        var (bend, step) = Math.DivRem(index, 7);
        var (row, across) = step < 4 ? (2 * bend, step - 1.5f) : (2 * bend + 1, 5f - step);
        return EasterObject.Make(ground, index).Put(360 + across * Pitch, 620 + row * RowPitch);
    }

    private static Art Meadow(Vector2 size) => Arts.Make($"egg hunt meadow", size, 0, (canvas, box) =>
    {
        using var outline = new SKRoundRect(box, 40);
        canvas.Save();
        canvas.ClipRoundRect(outline, antialias: true);
        canvas.Fill(box, 0, Color.Hex("#D5EFA4"), Color.Hex("#B9E287"));
        canvas.Translate(-360, -MiddleY);
        foreach (var (y, green) in (ReadOnlySpan<(int, string)>)[(700, "#B6E184"), (836, "#A2D774"), (972, "#8CCB64")])
            canvas.Shape($"M40 {y}Q200 {y - 30} 360 {y}T680 {y - 6}V1110H40z", Color.Hex(green));

        using var way = SKPath.ParseSvgPathData(Way);
        using SKPaint lip = Paints.Stroke(Color.Hex("#D9BE86"), 40), sand = Paints.Stroke(Color.Hex("#FFF3D2"), 40);
        canvas.Moved(0, 4, () => canvas.DrawPath(way, lip));
        canvas.DrawPath(way, sand);
        canvas.Restore();
    });
}
