/*
 * Keeps one active icon and enough inactive ones for the page count, in a row above or below the
 * page. UpdateIcons makes icons on demand and moves the active one to the current page's place.
 */
namespace Lexiglade.SpriteKit;

// The row of icons that marks the current page.
public partial class SpryUIScrollPage
{
    private readonly List<SceneObject> pageIcons = [];
    private SceneObject? activeIcon;

    public PAGE_ICON_ALIGN pageIconAlign { get; init; }
    public Template? activePageIcon { get; set; }
    public Template? deactivePageIcon { get; set; }

    /// <summary>From one icon to the next.</summary>
    public float iconOffset { get; set; } = .5f;

    /// <summary>From the page's edge to the row.</summary>
    public float iconMargin { get; set; } = 1;

    private float PageHeight =>
        designInEditor && pages.ElementAtOrDefault(pageIndex) is { } page && page.Get<Graphic>() != null ? page.Size.Y * page.Scale.Y
        : useLevelPackage ? GridSize.Y
        : 0;

    private void UpdateIcons()
    {
        if (pageIconAlign == PAGE_ICON_ALIGN.DISABLE || activePageIcon == null || deactivePageIcon == null)
            return;

        if (activeIcon == null)
        {
            float side = pageIconAlign == PAGE_ICON_ALIGN.TOP ? 1 : -1;
            pageIcons.Add(activeIcon = activePageIcon.Make(Owner.Child("PageIcons").At(0, side * (iconMargin + PageHeight / 2))));
        }

        // Icons are kept when the page count falls; the loop below switches the surplus off.
        while (pageIcons.Count < pageCount)
            pageIcons.Add(deactivePageIcon.Make(activeIcon.Parent));

        // List order is screen order, so taking the active icon out and inserting it at pageIndex
        // shifts the others around it.
        pageIcons.Remove(activeIcon);
        pageIcons.Insert(pageIndex, activeIcon);
        // The row is centred: with 5 pages and an offset of 0.5, the first icon is at 0.5 * (0 -
        // 2) = -1.
        foreach (var (place, icon) in pageIcons.Index())
            icon.At(iconOffset * (place - (pageCount - 1) / 2f), 0).Active = place < pageCount;
    }
}
