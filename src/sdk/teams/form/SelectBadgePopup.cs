/*
 * Fills a scrolling grid with one cell per badge and returns the clicked index to the code that
 * opened the popup. Layout registers GetCell and Release with the table once. Each opening stores
 * the present index before it refreshes the table, because GetCell compares against it.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>Lets the player choose a badge, and closes with its index. The parameter can be the index of the present one.</summary>
public sealed class SelectBadgePopup : BasePopupHandler
{
    public const int TotalBadgeCount = TeamBadge.Count;

    private TableView tableView = null!;
    /// <summary>
    /// Null if the popup was opened without an index. No cell is raised then, and the list starts
    /// at badge 0.
    /// </summary>
    private int? present;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SelectBadgePopup>();
        popup.tableView = popup.Window(170, 1130, "Team badge").Owner.PaperList(new TableView(), 104, 264, 616, 1106);
        popup.tableView.Serve(() => TotalBadgeCount, new Vector2(BadgeSelectButton.Side), popup.GetCell, Release);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        present = param as int?;
        tableView.RefreshAll(resetPos: true, present ?? 0, focusPosRate: .8f);
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        tableView.ClearAllCells();
    }

    public void OnClickBadge(int index)
    {
        TeamSounds.Click();
        PopupUtility.Close(index);
    }

    private static void Release(SceneObject cell)
    {
        // GetCell adds a listener that holds the cell's index, so a reused cell would otherwise
        // still report its old badge.
        cell.Get<Button>()!.RemoveListeners();
        Pool.AbandonImmediate(cell);
    }

    private SceneObject GetCell(int index)
    {
        var cell = PooledCells.Take<BadgeSelectButton>(BadgeSelectButton.Template, tableView.Content);
        cell.Show(index, index == present);
        return cell.Button.OnClick(() => OnClickBadge(index)).Owner;
    }
}
