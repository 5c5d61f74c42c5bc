using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Net;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;

namespace Lexiglade.Rankings;

/// <summary>The player's state in the rush. Tells whether a season is open, submits points, and notes which screens were shown.</summary>
public sealed class GildmoreRushManager
{
    public const int JoinableMinuts = 2;
    public const string OpenPopupKey = "HaveEverSeenThisSeasonOpenPopup", GroupKeyPrefix = "COMET_RALLY_GROUP_";

    private const string SeasonEndKey = "SHOW_GILDMORE_RUSH_POPUP_THIS_SEASON_END", TutorialKey = "GILDMORE_RUSH_HAVE_EVER_SEEN_TUTORIAL";
    private const string InputNameKey = "GILDMORE_RUSH_HAVE_EVER_SEEN_INPUT_NAME_POPUP";
    private const string TierKey = GroupKeyPrefix + "TIER", JoinIndexKey = GroupKeyPrefix + "JOIN_INDEX";

    /// <summary>How often the points of a game try to join. They share each try, and the pause after one that fails.</summary>
    private const int MostJoins = 3;
    private const double SecondsBetweenJoins = 1;

    private readonly List<IEventView> views = [];
    private readonly Retry confirmation = new(static () => Instance.SetFinishRush());
    private Task<bool>? joining;
    private int scoreBeforeJoin;

    public static GildmoreRushManager Instance => Run.State<GildmoreRushManager>();
    public static int UnlockLevel => Profile.IsEnableCheat ? 1 : 24;

    /// <summary>Whether the player has ever reached the level of the rush, even if they now play an earlier one again.</summary>
    public static bool IsAvailableLevel => Math.Max(CommonFunctions.GetMyLevel(), CommonFunctions.GetFurthestLevel()) >= UnlockLevel;

    public static bool IsAvailable => IsAvailableLevel && Run.Outside.IsReachable;

    /// <summary>The points that have reached the server since the button on the home page last showed new points.</summary>
    public int CurrentProgressInGame { get; set; }

    /// <summary>The player's rank before the points in <see cref="CurrentProgressInGame"/>.</summary>
    public int PrevRank { get; set; }

    /// <summary>The player's rank when the button was last redrawn, or 0.</summary>
    public int CurrRank { get; set; }

    public RankingDocument? TargetRanking { get; private set; }

    /// <summary>True if the last <see cref="Submit"/> has joined a season. The button then has a mark.</summary>
    public bool FirstJoin { get; set; }

    /// <summary>The prizes of places 1 to 3, for the screens that show them.</summary>
    public IReadOnlyDictionary<int, ItemReward[]> RewardInfos { get; } = Enumerable.Range(1, PlacePrizes.LastBoxed)
        .ToDictionary(place => place, place => PlacePrizes.Of(place).Select(prize => new ItemReward(prize.Item, prize.Count)).ToArray());

    public bool HaveEverSeenThisSeasonOpenPopup
    {
        get => PlayerPrefsHelper.GetBool(OpenPopupKey);
        set => PlayerPrefsHelper.SetBool(OpenPopupKey, value);
    }

    public bool ShowPopupThisSeasonEnd
    {
        get => PlayerPrefsHelper.GetBool(SeasonEndKey);
        set => PlayerPrefsHelper.SetBool(SeasonEndKey, value);
    }

    public bool HaveEverSeenTutorial
    {
        get => PlayerPrefsHelper.GetBool(TutorialKey);
        set => PlayerPrefsHelper.SetBool(TutorialKey, value);
    }

    public bool HaveEverSeenInputNamePopup
    {
        get => PlayerPrefsHelper.GetBool(InputNameKey);
        set => PlayerPrefsHelper.SetBool(InputNameKey, value);
    }

    public int GroupTier { get => Preferences.Get(TierKey, 0); set => Preferences.Set(TierKey, value); }
    public int GroupJoinIndex { get => Preferences.Get(JoinIndexKey, 0); set => Preferences.Set(JoinIndexKey, value); }

    public bool IsEnd => GildmoreRushHelper.GetMyData() != null && TargetRanking?.endTime < ClientTime.GetClientTime();

    public async Task Initialize()
    {
        if (await GildmoreRushHelper.GetMyDataAsync() is { } myData)
            PrevRank = myData.rank;

        await GetTargetRankingAsync();
    }

    public async Task<RankingDocument?> GetTargetRankingAsync() => TargetRanking = await GildmoreRushHelper.GetTargetRanking();

    /// <summary>Returns a countdown to the end of the season, or null if that is not known.</summary>
    public Utility.Timer? TimerToEnd(GildmoreMyData? myData)
    {
        // The server has ended the season, whatever this device's clock says.
        if (myData is { isAlive: false })
            return new Utility.Timer(DateTime.MinValue, useServerTime: false);

        // TargetRanking may still be the season before.
        bool isCurrent = myData == null || TargetRanking?.rankingUniqueId == myData.rankingUniqueId;
        return TargetRanking != null && isCurrent ? TimerTo(TargetRanking.endTime)
            : myData != null ? new Utility.Timer(myData.localEndTime, useServerTime: false)
            : null;
    }

    public Utility.Timer? TimerToLastJoin() => TargetRanking == null ? null : TimerTo(TargetRanking.lastTimeToJoin);

    public bool IsJoinable(RankingDocument? rankingDoc)
    {
        Debugger.Assert(rankingDoc != null, "GildmoreRushManager :: IsJoinable : rankingDoc is null");
        return rankingDoc is { isJoinable: true } && (ClientTime.GetClientTime() - rankingDoc.startTime).TotalMinutes >= JoinableMinuts;
    }

    /// <summary>Whether a submit may join a season without a question. It may if the game has offered the season to the player.</summary>
    public async Task<bool> IsJoinable() => IsAvailable && HaveEverSeenThisSeasonOpenPopup && await HasSeasonToJoin();

    public async Task<bool> NeedShowOpenPopup() =>
        IsAvailable && HaveEverSeenTutorial && !HaveEverSeenThisSeasonOpenPopup && await HasSeasonToJoin();

    public async Task<bool> NeedShowTutorial() => !HaveEverSeenTutorial && IsAvailable && await IsTargetJoinable();

    /// <summary>Submits one point for the season. Store the new best score before the first call. Calls may overlap.</summary>
    public async Task Submit()
    {
        if (!IsAvailableLevel)
            return;

        // Joining resets the best score, but the points that are being submitted belong to the season that is joined.
        if (GildmoreRushHelper.GetMyData() == null)
            scoreBeforeJoin = RushSeason.BestScore;

        FirstJoin = await (joining is { IsCompleted: false } ? joining : joining = JoinIfOffered());
        if (GildmoreRushHelper.GetMyData()?.score >= RushSeason.BestScore)
            await GildmoreRushHelper.SubmitWithoutIncreaseScore();
        else if (await GildmoreRushHelper.Submit())
            CurrentProgressInGame += GildmoreRushHelper.User.SubmitScoreDelta;
    }

    public async Task LogEventIn()
    {
        if (await GetTargetRankingAsync() is { } ranking && GildmoreRushHelper.GetMyData() is { } myData)
            (GroupTier, GroupJoinIndex) = (GildmoreRushHelper.User.GetTier(ranking), myData.rank);
    }

    public Task LogEventResult() => GetTargetRankingAsync();

    public ItemReward[]? GetRewardOrNull(int rank) => RewardInfos.GetValueOrDefault(rank);

    /// <summary>
    /// Drops an ended season, so that the player can join the next one. Returns false, and changes nothing, while the prize may be unpaid
    /// or unsaved, or the server has not confirmed the end. In the last case this is tried again later.
    /// </summary>
    public async Task<bool> SetFinishRush()
    {
        var season = GildmoreRushHelper.GetMyData();
        await LogEventResult();
        bool isDone = (RushSeason.IsSettled && await Preferences.TrySaveToDisk() && await GildmoreRushHelper.Confirm())
            || await RushSeason.IsConfirmedAlready();

        // Another call may have dropped the season meanwhile, and the player may be in the next one.
        if (season == null || GildmoreRushHelper.GetMyData() != season)
            return false;

        if (!isDone)
        {
            if (RushSeason.IsSettled)
                confirmation.Begin();

            return false;
        }

        using (Preferences.SaveTogether())
        {
            ResetRush();
            GildmoreRushHelper.RemoveCache();
        }

        ResetProgressInLevel();
        SendRedraw();
        return true;
    }

    public void ResetRush() => (HaveEverSeenThisSeasonOpenPopup, PrevRank) = (false, 0);
    public void ResetProgressInLevel() => CurrentProgressInGame = 0;

    public void AddView(IEventView view) => views.Add(view);
    public void RemoveView(IEventView view) => views.Remove(view);
    public void SendRedraw() => views.ToList().ForEach(view => view.Redraw());

    private static Utility.Timer TimerTo(DateTime utc) => new(Run.Clock.ToLocal(utc), useServerTime: true);

    private async Task<bool> HasSeasonToJoin() => await GildmoreRushHelper.GetMyDataAsync() == null && await IsTargetJoinable();

    private async Task<bool> IsTargetJoinable() => await GetTargetRankingAsync() is { } ranking && IsJoinable(ranking);

    private async Task<bool> JoinIfOffered()
    {
        // The points do not belong to another account that the player changes to meanwhile.
        string? account = null;
        for (int joins = 0; joins < MostJoins && await IsJoinable() && OrrinHelper.UserId == (account ??= OrrinHelper.UserId); joins++)
        {
            if (await GildmoreRushHelper.Join() is JoinResultType.Success or JoinResultType.AlreadyJoined)
            {
                RushSeason.BestScore = Math.Max(RushSeason.BestScore, scoreBeforeJoin);
                await LogEventIn();
                return true;
            }

            await Wait.RealSeconds(SecondsBetweenJoins);
        }

        return false;
    }
}
