/*
 * Draws one row of the standings and corrects the player's own when the server's score differs
 * from the best score. Layout builds the row once, and SetData fills it again for each player it
 * is used for. Correct compares the scores and keeps the result in a state that all rows share, so
 * it must run before SetData draws the same standings.
 */
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RModule.CXPool;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>A row with place, name, team, score and prize. The player's own shows the best score even before the server has it.</summary>
public sealed class RushItem : GildmoreRushItem
{
    public const float Width = 608, Height = 80;

    private const int None = -1, LastRankTold = 1000;

    private ListRow bg = null!;
    private SceneObject paper = null!;
    private RowPlace rank = null!;
    private RowWho who = null!;
    private Pill score = null!;
    private Image reward = null!;
    private RushRewardHolder rewardHolder = null!;

    private sealed class State
    {
        /// <summary>
        /// Set and cleared together by Correct. None in both means that the server's values are
        /// shown.
        /// </summary>
        public int myFixScore = None, myFixRank = None;
    }

    /// <summary>The player's place by the best score, counted from 0, or -1 if the server has that score.</summary>
    public static int myFixRank => Fix.myFixRank;

    public override bool HasTeam => Data is RushItemData { HasTeam: true };
    public override Vector2 MyPosition => paper.Position.XY();

    private static State Fix => Run.State<State>();

    public static void Layout(SceneObject root)
    {
        var item = root.Sized(Width, Height).Add<RushItem>();
        root.Add<Recycler>();
        root.Add<HitArea>();
        var row = item.bg = root.Add<ListRow>();
        item.paper = root.Find("Paper")!;
        item.rank = row.Place(0);
        item.who = row.Who(88, 322);
        item.score = row.RowScore("", x: 76, leastWidth: 84);
        item.reward = root.Icon("Reward", "bulb", 54).At(Width / 2 - 38, 0);

        var gift = root.Child("Gift").Sized(76, Height).At(Width / 2 - 38, 0);
        // The prize has a hit area and a button of its own, so a click on it goes to the reward
        // holder.
        gift.Add<HitArea>();
        item.rewardHolder = gift.Add<RushRewardHolder>();
        gift.Add<Button>().OnClick(item.rewardHolder.OnClick);
    }

    /// <summary>Compares the player's score on the server with the best score. Points that the server lacks are submitted again.</summary>
    public static void Correct(LeaderboardData standings)
    {
        (Fix.myFixScore, Fix.myFixRank) = (None, None);
        int best = RushSeason.BestScore;
        var mine = standings.itemDatas.Find(row => row.UserId == OrrinHelper.UserId);
        // Leaves the correction cleared if the player is not listed, the scores agree, there is no
        // best score yet, or the season is over.
        if (mine == null || mine.Score == best || best < 1 || standings.isOver || GildmoreRushManager.Instance.IsEnd)
            return;

        // Finds the first row that the best score reaches, which needs rows sorted from high to
        // low. With scores 900, 700 and 500, the last being the player's, a best score of 800
        // gives index 1, so place 2. If no row is found, or the place is beyond the prizes, the
        // server's rank is kept.
        int overtaken = standings.itemDatas.FindIndex(row => row.Score <= best);
        (Fix.myFixScore, Fix.myFixRank) = (best, overtaken is >= 0 and < RushSeason.LastPrizeRank ? overtaken : mine.Rank - 1);
        // A negative score counts as 0: with a best score of 50 and -1 on the server, the gap is
        // 50. If the server has more than the best score, the gap is below 1 and nothing is
        // submitted.
        int gap = best - Math.Max(mine.Score, 0);
        WordCustomLogger.Instance.SendLog("bugfix", [best, mine.Score, gap]);
        if (gap < 1)
            Debugger.Error($"scoreGap[{gap}] is minius or zero");
        else
            RushPopupCore.Instance?.OnCheckFixScore(gap);
    }

    public override void SetData(GildmoreItemData? data)
    {
        // Unsuitable data leaves the row as it was, with the contents of its last use.
        if (data is not RushItemData castedData)
        {
            Debugger.Warning("GildmoreRush :: Rush :: RushItem :: data is null");
            return;
        }

        Data = data;
        bool isCorrected = IsMyItem && myFixRank != None;
        // The corrected place counts from 0 and ranks from 1, so 1 becomes rank 2. The prize
        // follows this rank too.
        int rewardRank = isCorrected ? myFixRank + 1 : data.Rank;
        bg.Mine = IsMyItem;
        score.Value = $"{(isCorrected ? Fix.myFixScore : data.Score)}";
        // If the player is moved to place 2, the other row that the server ranks second gets 0, so
        // that the place is not given twice. Without a correction the comparison is with 0, which
        // no rank from 1 up matches.
        SetRank(!IsMyItem && data.Rank == myFixRank + 1 ? 0 : rewardRank, LastRankTold, showMedal: true);
        who.Show(data.Name, castedData.HasTeam ? castedData.TeamName?.Trim() : null, castedData.TeamBadgeIndex);
        rewardHolder.Setup(rewardRank);
        reward.ShowIcon(rewardHolder.HasReward ? "gift_closed" : "bulb");
        reward.Owner.Active = rewardRank is >= 1 and <= RushSeason.LastPrizeRank;
    }

    /// <inheritdoc cref="RowPlace"/>
    /// <param name="maximum">See <see cref="RowPlace.Last"/>.</param>
    public void SetRank(int value, int maximum, bool showMedal) => (rank.Last, rank.ShowsMedals, rank.Value) = (maximum, showMedal, value);

    protected override void PlayClickSound() => ExternalFunctionsDelegate.PlayButtonClickSound();
}
