using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RModule.UI.Extensions;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>The table of the rush's standings.</summary>
public sealed class RushTableView : GildmoreRushTableView
{
    /// <summary>The space on each side of the rows, in layout units. The shadow of the player's row needs it.</summary>
    private const float Rim = 12;

    private Labelled? aloneNotice;
    private bool isOver;

    protected override GildmoreRushItemCreator ItemCreator { get; } = new RushItemCreator();
    protected override bool HasRank => MyItemData != null;
    protected override GildmoreItemData? MyItemData => GildmoreRushHelper.GetMyData()?.myItemData;

    public static RushTableView AddTo(SceneObject area)
    {
        var list = area.Child("List").Stretched(left: -Rim, right: -Rim);
        return area.Add(new RushTableView
        {
            tableView = list.PaperList(new TableView { Spacing = new Vector2(0, 8) }),
            myItemsTopRoot = PinRoot(area, "PinnedTop", Anchors.Top, turn: 180),
            myItemsBottomRoot = PinRoot(area, "PinnedBottom", Anchors.Bottom, turn: 0),
        });
    }

    public override void SetStandings(LeaderboardData standings)
    {
        base.SetStandings(standings);
        isOver = standings.isOver;
        RushItem.Correct(standings);
    }

    /// <summary>Shows a player who is alone in the standings their own score as the one to beat, until the season is over.</summary>
    protected override void OnRowsShown(int count)
    {
        const float Y = 800, YOfOneLine = 824;

        aloneNotice?.Owner.Active = count == 1;
        if (count != 1)
            return;

        aloneNotice ??= AloneNotice.AddTo(Owner, "wow", "", "First place wins the prize above.", Y);
        aloneNotice.Owner.Active = true;
        aloneNotice.Owner.Find("Text")!.Active = !isOver;
        aloneNotice.Label.Put(360, isOver ? YOfOneLine : Y);
        aloneNotice.Value = isOver ? "This season is over."
            : RushSeason.BestScore > 0 ? $"Score to beat: {RushSeason.BestScore}"
            : "Set the first score!";
    }

    /// <summary>Adds the place for a copy of the player's row. The list fades out towards it.</summary>
    private static SceneObject PinRoot(SceneObject area, string name, Vector2 edge, float turn)
    {
        var root = area.Child(name).Sized(RushItem.Width, RushItem.Height).Anchored(edge, edge).At(0, 0).Hidden();
        root.Child("Paper").Stretched().Turned(turn).PinnedFade(Color.Hex(turn == 0 ? "#FFF5DE" : "#FFFBEF"), beside: Rim);
        return root;
    }
}
