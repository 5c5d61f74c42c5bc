using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>One list with its captions. While the player's own row is out of sight, a copy of it is shown at the bottom.</summary>
public sealed class LeaderboardTableView : Component, IBufferObject
{
    private const float Left = 48, Top = 322, Right = 672, Bottom = 1126, Gap = 8, PinnedAbove = 10, ScrollSeconds = .5f;

    private readonly Dictionary<Group, LeaderboardItem> myItems = [];
    private TableView tableView = null!;
    private SceneObject myItemsRoot = null!, captions = null!;
    private Text whoCaption = null!, membersCaption = null!, scoreCaption = null!;
    private Labelled? emptyNotice, aloneNotice;
    private Group groupType;
    private TallyboardItemData? myItemData;

    /// <summary>Null while there is no list, which is not the same as an empty one.</summary>
    private TallyboardItemData[]? itemDatas;

    /// <summary>Whether the rows are those of the player's country, and not of the whole server.</summary>
    public bool IsLocal { private get; set; }

    private int Count => itemDatas?.Length ?? 0;

    /// <summary>The pinned copy of the player's row, one for each group.</summary>
    private LeaderboardItem MyItem => myItems.TryGetValue(groupType, out var item) ? item
        : myItems[groupType] = LeaderboardItem.Create(myItemsRoot, groupType, null)!.Anchored(Anchors.Center).At(0, 0);

    public static LeaderboardTableView AddTo(SceneObject parent)
    {
        var layer = parent.Layer("Table");
        var view = layer.Add<LeaderboardTableView>();
        var captions = view.captions = layer.Layer("Captions").Hidden().AtHead();
        view.whoCaption = captions.Note("Who", "", 19, align: TextAlign.Left).Put(136, 302);
        view.membersCaption = captions.Note("Members", "Members", 19).Put(498, 302);
        view.scoreCaption = captions.Note("Score", "", 19, align: TextAlign.Right).Put(652, 302);

        // A little wider than its rows, because the player's green row has a shadow.
        var table = view.tableView =
            layer.PaperList(new TableView { Spacing = new Vector2(0, Gap) }, Left - Gap, Top, Right + Gap, Bottom);
        layer.Find("List")!.Shortened();
        layer.Child("ScrollBar").Span(Right, Top, Right + 2 * Gap, Bottom - Gap).Shortened().Thumb(table);
        table.Serve(
            () => view.Count, LeaderboardItem.Size,
            index => LeaderboardItem.Create(table.Content, view.groupType, view.itemDatas![index])!.Owner, LeaderboardItem.Destroy);
        table.OnScrolling += _ => view.CheckMyItem();

        var size = LeaderboardItem.Size;
        var pinned = layer.PinnedRow("Pinned", size.X, size.Y, lifted: PinnedAbove);
        view.myItemsRoot = pinned.Put(360, Bottom - PinnedAbove - size.Y / 2).Hidden().AtFoot().Owner;
        view.myItemsRoot.Find("Paper")!.Hidden();
        return view;
    }

    public void SetActiveObject(bool active) => Owner.Active = active;

    /// <summary>Stores the rows. <see cref="RefreshAll"/> draws them.</summary>
    public void SetItemDatas(Group group, List<TallyboardItemData> rows)
    {
        groupType = group;
        UpdateData(rows);
    }

    // Copy the rows, because another fetch clears the client's list.
    public void UpdateData(List<TallyboardItemData> rows) => itemDatas = [.. rows];

    public void ScrollToItem(int index) => tableView.FocusItem(index, posRate: 0, ScrollSeconds);

    public void RefreshAll()
    {
        tableView.RefreshAll(resetPos: true);
        bool isTeams = groupType == Group.Team, isEmpty = itemDatas is [];
        (captions.Active, membersCaption.Owner.Active) = (Count > 0, isTeams);
        (whoCaption.Value, scoreCaption.Value) = isTeams ? ("Team", "Score") : ("Player", "Level");
        if (isEmpty)
            emptyNotice ??= Owner.ListNotice("Empty", "sleep", "", "The first ones will appear here.");

        string where = IsLocal ? "in your country" : "yet";
        emptyNotice?.Owner.Active = isEmpty;
        emptyNotice?.Value = $"{(isTeams ? "No teams" : "No players")} {where}";

        if (Count == 1)
        {
            aloneNotice ??= AloneNotice.AddTo(Owner, "wow", "",
                ServerAddress.IsHome ? "This list covers only this computer." : "Global shows everyone on your server.");
        }

        aloneNotice?.Owner.Active = Count == 1;
        aloneNotice?.Value = $"{(isTeams ? "No other team" : "Nobody else")} {where}";
    }

    public void HideMyItems()
    {
        (myItemData, myItemsRoot.Active) = (null, false);
        foreach (var item in myItems.Values)
            item.Hidden();
    }

    public void UpdateMyItem()
    {
        HideMyItems();
        if (Count == 0 || LeaderboardDataHelper.MyLeaderboardItemData is not { } mine)
            return;

        MyItem.Owner.Active = true;
        MyItem.SetData(myItemData = mine);
        MakeRoomForLastRow(mine.Rank);
        CheckMyItem();
    }

    public void OnChangedToFrontBuffer() => tableView.FocusItem(0);

    public void OnChangedToBackBuffer()
    {
        itemDatas = null;
        RefreshAll();
        HideMyItems();
    }

    /// <summary>Adds space below the list. Otherwise the copy of the player's row would cover the last row for good.</summary>
    private void MakeRoomForLastRow(int myRank)
    {
        float row = LeaderboardItem.Size.Y + Gap;
        if ((Count - myRank) * row >= tableView.Viewport.Size.Y)
            tableView.Content.Size += new Vector2(0, row + PinnedAbove);
    }

    private void CheckMyItem()
    {
        if (myItemData == null)
            return;

        float top = tableView.GetPlaceInView(myItemData.Rank - 1);
        myItemsRoot.Active = top >= Bottom - Top || top + LeaderboardItem.Size.Y <= 0;
    }
}
