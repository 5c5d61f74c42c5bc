/*
 * Draws the tree and hangs one ornament on it for each level. The base class calls LayOutGround
 * before MakeObject, on the same layer, so the ornaments come after the tree.
 */
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Events;

/// <summary>The trail of the Christmas event: a tree with rows of one to five ornaments.</summary>
public sealed class ChristmasUI(EventInfo season, CoinBar coinBar) : SeasonUI(season, coinBar)
{
    private const float MiddleY = 840, Pitch = 104, RowPitch = 98;

    /// <summary>The three parts of the tree, from the lowest up, in the coordinates of the stage.</summary>
    private static readonly (int Top, int Bottom, int Half, string Green)[] Tiers =
        [(800, 1086, 318, "#2E9170"), (656, 985, 262, "#3BA27D"), (556, 790, 172, "#4FB58A")];

    protected override void LayOutGround(SceneObject ground)
    {
        ground.Figure("Tree", 670, 610, Tree).Put(360, MiddleY);
        ground.Glow(90, Palette.Sunlight, .9f).Put(360, 552);
        ground.Icon("Star", "star", 100).Put(360, 550);
    }

    protected override SeasonObject MakeObject(SceneObject ground, int index)
    {
        // Takes whole rows off the index until the rest fits: index 4 leaves 3 after the first row
        // and 1 after the second, so it is the middle of the row of three, at x 360.
        var (row, step) = (0, index);
        while (step > row)
            step -= ++row;

        // The hook sits 67 above the ball's place, so the ball's own middle lands at 652 plus 98
        // for each row.
        return ChristmasObject.Make(ground, index).Put(360 + (step - row / 2f) * Pitch, 652 + row * RowPitch - ChristmasObject.HangsBy);
    }

    private static Art Tree(Vector2 size) => Arts.Make($"christmas tree", size, 0, (canvas, _) =>
    {
        canvas.Fill(Paints.Box(0, 1110 - MiddleY, 64, 60), 12, Color.Hex("#8A5A40"), Color.Hex("#5A3626"));
        foreach (var (top, bottom, half, green) in Tiers)
        {
            // The art's origin is its middle, so stage heights are taken relative to MiddleY: the
            // lowest tier runs from -40 to 246.
            var (tip, hem, lit) = (top - MiddleY, bottom - MiddleY, Color.Hex(green));
            FormattableString Side(int way) => $"M0 {tip}L{way * half} {hem - 12}Q{way * half / 2} {hem + 26} 0 {hem + 12}z";
            // Both dark halves come before the green ones, so that neither can cover a lit half
            // where they meet.
            canvas.Shape(Side(-1), Color.Hex("#0A3A31"), round: 16, down: 9);
            canvas.Shape(Side(1), Color.Hex("#0A3A31"), round: 16, down: 9);
            canvas.Shape(Side(-1), lit, round: 16);
            canvas.Shape(Side(1), lit.Mix(Palette.Forest, .25f), round: 16);
        }
    });
}
