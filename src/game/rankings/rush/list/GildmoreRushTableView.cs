using Q7RModule.UI.Extensions;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>The list of the standings. While the player's own row is out of view, a copy of it stays at the edge of the list.</summary>
public abstract class GildmoreRushTableView : Component
{
    private const float ScrollSeconds = .5f;

    private List<GildmoreItemData> itemDatas = [];
    private GildmoreRushItem? myItemTop, myItemBottom;

    public required TableView tableView { get; init; }

    /// <summary>The parent of the copy at the upper edge. Must be as large as a row.</summary>
    public required SceneObject myItemsTopRoot { get; init; }

    /// <summary>The parent of the copy at the lower edge. Must be as large as a row.</summary>
    public required SceneObject myItemsBottomRoot { get; init; }

    protected abstract GildmoreRushItemCreator ItemCreator { get; }
    protected abstract bool HasRank { get; }
    protected abstract GildmoreItemData? MyItemData { get; }

    private Vector2 RowSize => myItemsTopRoot.Size;

    /// <summary>Stores the rows. <see cref="RefreshAll"/> draws them.</summary>
    public virtual void SetStandings(LeaderboardData standings) => SetItemDatas(standings.itemDatas);

    public void SetItemDatas(List<GildmoreItemData>? rows) => itemDatas = rows ?? [];
    public void UpdateData(List<GildmoreItemData>? rows) => SetItemDatas(rows);

    public void SetActiveObject(bool active) => Owner.Active = active;

    public void RefreshAll()
    {
        tableView.RefreshAll(resetPos: true);
        UpdateMyItem();
        OnRowsShown(itemDatas.Count);
    }

    public void Abandon()
    {
        SetItemDatas(null);
        tableView.ClearAllCells();
        myItemsTopRoot.Active = myItemsBottomRoot.Active = false;
        OnRowsShown(0);
    }

    /// <summary>Returns all rows and the two copies to the pool.</summary>
    public void Release()
    {
        Abandon();
        foreach (var copy in new[] { myItemTop, myItemBottom }.OfType<GildmoreRushItem>())
            ItemCreator.Destroy(copy.Owner);

        myItemTop = myItemBottom = null;
    }

    public void UpdateMyItem()
    {
        myItemsTopRoot.Active = myItemsBottomRoot.Active = false;
        if (!HasRank || itemDatas.Count == 0)
            return;

        (myItemTop ??= Pin(myItemsTopRoot)).SetData(MyItemData);
        (myItemBottom ??= Pin(myItemsBottomRoot)).SetData(MyItemData);
        CheckAndActiveMyItem();
    }

    /// <summary>Shows a copy as soon as the player's row is cut off at an edge.</summary>
    public void CheckAndActiveMyItem()
    {
        if (itemDatas.Count == 0 || myItemTop?.Data is not { } mine)
            return;

        const float Slack = 1;
        float fromTop = tableView.GetPlaceInView(mine.Rank - 1), room = tableView.Viewport.Size.Y - RowSize.Y;
        (myItemsTopRoot.Active, myItemsBottomRoot.Active) = (fromTop < -Slack, fromTop > room + Slack);
    }

    public void ScrollToItem(int index) => tableView.FocusItem(index, 0, ScrollSeconds);
    public void FocusOnTop() => tableView.FocusItem(0);

    protected abstract void OnRowsShown(int count);

    protected override void OnAttached()
    {
        tableView.Serve(
            () => itemDatas.Count, RowSize, index => ItemCreator.Create(tableView.Content, itemDatas[index]).Owner, ItemCreator.Destroy);
        tableView.OnScrolling += _ => CheckAndActiveMyItem();
    }

    private GildmoreRushItem Pin(SceneObject root)
    {
        var copy = ItemCreator.Create(root, null);
        copy.Owner.Anchored(Anchors.Center).At(0, 0);
        return copy;
    }
}
