/*
 * Shows a 6 by 6 grid of blocks to tap, with an outline mesh around those that are set. The set of
 * points in blocks is the state: Toggle and Clear change it, then call Trace, which recolours the
 * cells and rebuilds the outline. The first Trace waits for the first frame, because it needs the
 * cells and the mesh that Layout makes after adding the component. Clear runs from an input
 * pattern that is registered only while the component lives.
 */
using CXCommon;
using Lexiglade.Look;
using Lexiglade.UiToolkit;

namespace Lexiglade.Gallery;

/// <summary>Shows the outlines of blocks that a tap sets and clears, and a gesture over the whole stage that clears them all.</summary>
internal sealed class OutlinesPage : Component
{
    private const int Side = 6, Block = 60;
    private const string Wipe = "789";

    private readonly HashSet<Point> blocks =
        [new(0, 0), new(1, 0), new(2, 0), new(0, 1), new(2, 1), new(0, 2), new(1, 2), new(2, 2), new(3, 3), new(5, 4), new(5, 5)];

    private SceneObject cells = null!;
    private Mesh outline = null!;

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var shown = page.Add<OutlinesPage>();
        page.Child("Hint").Span(24, 260, 696, 300).AddWords("Draw through the three dots to clear the grid.");
        for (int i = 0; i < 3; i++)
            page.Child("Dot").Sized(44, 44).Put(120 + 240 * i, 213).AddSwatch(Palette.Forest, corner: 22);

        var sheet = page.Section("Tap the blocks", 400, 880);
        Show(sheet.Child("Frame").Add(new Mesh { Color = Palette.Soft }), CXTool.CreateBoundMeshFromRect(sheet.Rect.Grown(-20), 4, 24, 1));
        // Shifts the origin by -60 * 5 / 2 = -150, so that the cell centres run from -150 to 150
        // around the middle of the sheet. The outline needs the same shift to lie on the cells.
        shown.cells = sheet.Child("Cells").At(-Block * (Side - 1) / 2f, -Block * (Side - 1) / 2f);
        shown.outline = sheet.Child("Outline").At(-Block * (Side - 1) / 2f, -Block * (Side - 1) / 2f).Add(new Mesh { Color = Palette.Ink });
        for (int i = 0; i < Side * Side; i++)
        {
            var at = new Point(i % Side, i / Side);
            var cell = shown.cells.Child($"{at}").At(at.X * Block, at.Y * Block).Sized(Block - 4, Block - 4).AddSwatch(Palette.Inset, 8);
            cell.Owner.Add<Button>().Clicked += _ => shown.Toggle(at);
        }

        // Laid out at the left edge of a 2:3 screen, which is wider than the stage.
        var tag = page.Child("Anchored").At(-427 + 190, -400).Sized(380, 64).AddSwatch(Palette.Leaves[1]).Owner;
        tag.Child("Words").AddWords("Anchored to the left edge");
        tag.Add(new GUIAnchor2 { anchor = new(left: true) });
    }

    protected override void OnCreated() => InputPatternManager.RegisterPattern(Wipe, Clear);
    protected override void OnFirstFrame() => Trace();
    protected override void OnDestroyed() => InputPatternManager.UnRegisterPattern(Wipe, Clear);

    private static void Show(Mesh mesh, MeshData data) => mesh.Set([.. data.Vertices.Select(corner => corner.XY())], null, data.Triangles);

    private void Clear()
    {
        blocks.Clear();
        Trace();
    }

    private void Toggle(Point at)
    {
        // Remove returns false if the point was not set, and only then is it added.
        if (!blocks.Remove(at))
            blocks.Add(at);

        Trace();
    }

    private void Trace()
    {
        // Turns a child's index back into its point, as Layout did: 8 is column 2, row 1. The
        // cells must therefore stay the only children, in the order they were made.
        foreach (var (i, cell) in cells.Children.Index())
            cell.Get<Figure>()!.Color = blocks.Contains(new Point(i % Side, i / Side)) ? Palette.Leaves[0] : Palette.Inset;

        Show(outline, CXTool.CreateBoundMeshFromBlocks([.. blocks], Block, 0, 12, 6, 1, LineOffset.Centered, LineOffset.Centered));
    }
}
