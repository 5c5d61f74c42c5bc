/*
 * Shows three ways to scroll: a snapping grid of level pages, a strip of cards laid out in world
 * units, and a list of 3000 rows made on demand. Layout adds this component to the page, which
 * listens to the grid, and hands the component to the list as its generator. Both then come back
 * to it for texts, and the list also for rows and their sizes. The grid gets its pages when
 * OnFirstFrame calls Rebuild.
 */
using Lexiglade.Look;
using Q7RModule.Utility;
using Tessel;
using IScrollRectLevel = Q7RModule.IScrollRectLevel;

namespace Lexiglade.Gallery;

/// <summary>Shows the snapping grid of levels, the older pager for world items, and a long list of rows of unequal height.</summary>
internal sealed class PagersPage : Component, IScrollRectLevel, IAutoContentGenerator
{
    private const int Columns = 4, Lines = 2, Rows = 3000;

    private TZLScrollRectLevel grid = null!;

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var shown = page.Add<PagersPage>();
        shown.grid = Grid(page.Section("Snapping grid", 130, 450).Child("View").Stretched(), page);
        Items(page.Section("Items in the world", 510, 730));

        var list = ScrollView.AddTo(page.Section("Rows made on demand", 790, 1170).Child("View").Stretched(12, 8, 12, 8));
        list.Content.Add<VerticalAutoContent>().SetGenerator(shown);
        // The vertical position runs from 1 at the top down to 0 at the bottom.
        page.TintedButton("First", Palette.Leaves[0]).Put(132, 1222).Clicked += _ => list.VerticalPosition = 1;
        page.TintedButton("Middle", Palette.Leaves[1]).Put(360, 1222).Clicked += _ => list.VerticalPosition = .5f;
        page.TintedButton("Last", Palette.Leaves[2]).Put(588, 1222).Clicked += _ => list.VerticalPosition = 0;
    }

    public void OnUpdatePage(int pageIndex, SceneObject page) { }

    /// <summary>
    /// Here levelIndex counts within its page, so the pages before are added: page 1, level 3 shows
    /// 1 * 8 + 3 + 1 = 12.
    /// </summary>
    public void OnUpdateLevel(int pageIndex, int levelIndex, SceneObject level) =>
        level.GetBelow<Text>()!.Value = $"{pageIndex * Columns * Lines + levelIndex + 1}";

    public void OnRelease(SceneObject item) => item.Destroy();
    public SceneObject OnInstantiate() => SceneObject.Build("Row", null, row => Card(row, Palette.Inset));
    /// <summary>
    /// Must equal the sum of GetSize over all rows. The sizes repeat as 60, 80 and 100, which
    /// average 80, and the total is exact only while Rows is a multiple of 3.
    /// </summary>
    public float GetTotalSize() => Rows * 80;
    public float GetSize(int index) => 60 + index % 3 * 20;

    /// <summary>
    /// The card is 8 lower than its slot, which leaves a gap between rows: index 2 has a slot of
    /// 100 and a card of 92.
    /// </summary>
    public void OnUpdateItemInfo(int index, SceneObject item) =>
        item.Sized(640, GetSize(index) - 8).GetBelow<Text>()!.Value = $"Row {index + 1}";

    protected override void OnFirstFrame() => grid.Rebuild(4, Columns, Lines);

    private static void Card(SceneObject card, Color color, string words = "") =>
        card.AddSwatch(color).Owner.Child("Words").AddWords(words);

    private static TZLScrollRectLevel Grid(SceneObject view, SceneObject listener)
    {
        ScrollView.AddTo(view, horizontal: true);
        var snap = view.Add(new TZLHorizontalScrollRectSnap
        {
            ItemIndicatorAlign = Tessel.ITEM_INDICATOR_ALIGN.BOTTOM, ActiveIcon = "icon_heart", DeactiveIcon = "icon_heart_empty",
            IndicatorOffset = Sprites.Find("icon_heart")!.Size.Y / 2 - 26, UseScreenSpacing = true,
        });
        // Divides by the icon's own height, so that a heart is 32 high whatever the size of its
        // sprite.
        snap.IndicatorParent.Scaled(32 / Sprites.Find("icon_heart")!.Size.Y);
        return view.Add(new TZLScrollRectLevel
        {
            EventListener = listener,
            PageTemplate = new Template("Page", page => page.Sized(600, 220)),
            LevelTemplate = new Template("Level", level => Card(level.Sized(134, 94), Palette.Leaves[1])),
        });
    }

    private static void Items(SceneObject sheet)
    {
        sheet.Add<Mask>();
        // Scaled up so that lengths inside are world units. Each card is scaled down by the same
        // factor, so its 260 by 170 are stage units again, while the cards stand 3 world units
        // apart.
        var view = sheet.Child("World").Scaled(View.UnitsPerWorld).Sized(6.72f, 2.2f);
        var root = view.Child("Root");
        for (int i = 0; i < 5; i++)
            Card(root.Child("Item").At(3 * i, 0).Scaled(1 / View.UnitsPerWorld).Sized(260, 170), Palette.Leaves[i % 4], $"{i + 1}");

        view.Add(new ItemScrolling.ScrollView { itemRoot = root, items = [.. root.Children], bounceBackSpeed = 4 });
    }
}
