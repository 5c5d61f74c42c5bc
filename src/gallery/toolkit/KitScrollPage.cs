/*
 * Builds a page with a horizontal pager of numbered level cells and a vertical list of buttons.
 * Layout adds this component to the page, names the page as the pager's event listener, and keeps
 * the pager and the report text in fields. OnFirstFrame then sets the page count and invalidates
 * the pager. The IScrollLevel methods answer the pager by numbering cells and reporting the page
 * in view.
 */
using Lexiglade.Look;
using Lexiglade.SpriteKit;

namespace Lexiglade.Gallery;

/// <summary>Shows the sprite kit's pager over three recycled pages of levels, and its list with a bar of its own.</summary>
internal sealed class KitScrollPage : Component, IScrollLevel
{
    private const int Levels = 52, Rows = 14;

    private SpryUIScrollPage pager = null!;
    private Text report = null!;

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var shown = page.Add<KitScrollPage>();
        shown.report = page.Child("Report").Span(24, 545, 696, 585).AddWords("Drag or flick the pages.");
        shown.pager = Pager(page.Section("Pager of levels", 130, 530).Child("View").Sized(672, 400), page);

        var list = page.Section("List with a bar", 650, 1250).Child("View").Sized(672, 580);
        var area = list.Add(new SpryUIScrollableArea { AutoScrollBar = true });
        area.ContentLength = Rows * 80;
        // Row centres lie 80 apart from -40 to -1080, so the 14 rows fill the content length of
        // 1120 exactly.
        for (int i = 0; i < Rows; i++)
            area.ContentContainer.TintedButton($"Row {i + 1}", Palette.Inset).Owner.Sized(640, 70).At(0, -40 - 80 * i);
    }

    public void OnChangedPage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex) => report.Value = $"Page {pageIndex + 1}";

    public void OnUpdatePage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex) { }

    /// <summary>
    /// Takes levelIndex as counted over all pages, not within one. Five pages of 4 by 3 cells give
    /// indexes 0 to 59, so 52 to 59 are turned off.
    /// </summary>
    public void OnUpdateLevel(SpryUIScrollPage scrollPage, SceneObject level, int pageIndex, int levelIndex, out bool enable) =>
        (level.GetBelow<Text>()!.Value, enable) = ($"{levelIndex + 1}", levelIndex < Levels);

    protected override void OnFirstFrame()
    {
        // Relies on the pager field, which Layout sets only after it has added the component.
        pager.PageCount = 5;
        pager.Invalidate();
    }

    private static SpryUIScrollPage Pager(SceneObject view, SceneObject listener)
    {
        view.Add(new SpryUIScrollableArea(horizontal: true));
        view.Add<BoxCollider>();
        return view.Add(new SpryUIScrollPage
        {
            designInEditor = false, useLevelPackage = true, pageLengthIsScreen = false, PageGap = 672, eventListener = listener,
            packageWidth = 4, packageHeight = 3, levelSize = new(130, 90), packageMargin = new(16), packageOffset = new(0, 16),
            levelPrefab = new Template("Level", cell => cell.Sized(130, 90).AddSwatch(Palette.Leaves[0]).Owner.Child("No").AddWords("")),
            pageIconAlign = PAGE_ICON_ALIGN.BOTTOM, iconOffset = 34, iconMargin = 18,
            activePageIcon = Dot(Palette.Forest), deactivePageIcon = Dot(Palette.Forest.WithAlpha(.25f)),
        });

        static Template Dot(Color color) => new("Dot", dot => dot.Sized(18, 18).AddSwatch(color, corner: 9));
    }
}
