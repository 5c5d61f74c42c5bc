using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Newtonsoft.Json.Linq;
using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Lexiglade.Events;

/// <summary>The weekly league in the hosted database. Knows the player's group of at most forty players, and its rows.</summary>
public static partial class FirebaseRanking
{
    public const int MAX_GROUP_USERS = 40;
    public const string RANKING_GROUP = "RANKING_GROUP", RANKING_INDEX = "RANKING_INDEX", RANKING_NAME = "RANKING_NAME";

    /// <summary>Whether the home page's button may call for attention, and whether it has done so this week.</summary>
    public const string PlayPopupKey = "WEEKENDPLAYPOPUP_STATE", BeckonedKey = "WEEKENDBUTTON_ANIMATION_STATE";

    /// <summary>1 after the practice game.</summary>
    public const string PractisedKey = "PLAYER_TUTORIAL_CLEAR";

    /// <summary>The id under which an older layout of the database knew this device.</summary>
    private const string OldIdKey = "DeviceUniqueId";

    private const double DeletionPatience = 15;

    private sealed class State
    {
        public readonly Dictionary<string, RankingInfo> Rows = [];
        public long MigratedScore;
        public IDisposable? Watch;

        /// <summary>Identifies the join that is under way. After a reset this is another object, and the old join ends.</summary>
        public object? Joining;
    }

    /// <summary>The preference entries that mean something on one server only.</summary>
    public static string[] ServerKeys => [RANKING_INDEX, RANKING_GROUP, Standings.PlaceKey, Standings.LastPlaceKey, "RANKING_EVENT_JOIN_*"];

    /// <summary>Whether the group is loaded and watched.</summary>
    public static bool Initialized => Own.Watch != null;

    public static bool GroupInitializing => Own.Joining != null;
    public static string RankingId => GetMyId();
    public static IReadOnlyDictionary<string, RankingInfo> rankingInfos => Own.Rows;

    private static State Own => Run.State<State>();

    /// <summary>The week that the player has joined, even if it is over, or else the present one. Below 0 before the first.</summary>
    public static int GetRankingIndex()
    {
        int stored = Preferences.Get(RANKING_INDEX, 0);
        if (stored == 0)
            return FirebaseRankingDate.GetRankingIndexByNow();

        if (FirebaseRankingDate.IsValidRankingIndex(stored))
            return stored;

        Debugger.Log($"INVALID RANKING INDEX: {stored}");
        ResetRankingIndex(stored);
        return FirebaseRankingDate.GetRankingIndexByNow();
    }

    public static int GetGroupIndex() => Preferences.Get(RANKING_GROUP, 0);
    public static string GetMyId() => Profile.VID;

    public static string GetUserName()
    {
        if (Preferences.Get(RANKING_NAME, "") is "")
            Preferences.Set(RANKING_NAME, $"Player{Run.Random.Range(100, 10_000):0000}");

        return Preferences.Get(RANKING_NAME, "");
    }

    public static void SetUserName(string name)
    {
        Preferences.Set(RANKING_NAME, name);
        WriteName(name);
    }

    public static void InitializeFirebaseDatabase()
    {
        HostedDatabase.KeepUnsent();
        Debugger.Log("InitializeFirebaseDatabase: unsent writes are kept");
    }

    public static void WriteName(string name)
    {
        var (week, group) = (GetRankingIndex(), GetGroupIndex());
        if (week <= 0 || group == 0)
            return;

        Debugger.Log($"<color=cyan>WriteName: name:{name}, id:{RankingId}</color>");
        Send(HostedDatabase.Update(GetGroupReference(week, group), new JObject { [$"{RankingId}/name"] = name }));
    }

    /// <summary>Sends a score. The row changes when the server reports the new score.</summary>
    public static void WriteScore(int score)
    {
        var (week, group, id) = (GetRankingIndex(), GetGroupIndex(), RankingId);
        if (week <= 0 || FirebaseRankingDate.GetRankingEndTime(week) < FirebaseRankingDate.GetRankingNow() || group == 0)
            return;

        if (!Own.Rows.TryGetValue(id, out var mine))
        {
            Debugger.Log($"<color=red>Try WriteScore. but rankingInfo is not exists.{id}</color>");
            return;
        }

        if (score < mine.score)
            return;

        var (path, name) = (GetGroupReference(week, group), Preferences.Get(RANKING_NAME, ""));
        Debugger.Log($"<color=cyan>WriteScore: {path}, score: {score}, name:{name}, id:{id}</color>");
        Send(HostedDatabase.Update(path, new JObject { [$"{id}/score"] = score, [$"{id}/name"] = name }));
    }

    /// <summary>Leaves the player's week, and joins the present one.</summary>
    public static void ResetRankingIndex()
    {
        ResetRankingIndex(GetRankingIndex());
        CheckRanking();
    }

    public static void ResetRankingIndex(int week)
    {
        using var together = Preferences.SaveTogether();
        Preferences.Delete(RoreZururo.GetRankingJoinKey(week));
        Debugger.Log("ResetRankingIndex");
        foreach (string key in (string[])[RANKING_INDEX, RANKING_GROUP, Standings.LastPlaceKey, Standings.PlaceKey])
            Preferences.Set(key, 0);

        Preferences.Set(PlayPopupKey, "READY");
        Preferences.Set(BeckonedKey, 0);
        Own.Watch?.Dispose();
        (Own.Watch, Own.Joining) = (null, null);
        Own.Rows.Clear();

        // Once the rush has replaced the league, the best score belongs to the rush, whose seasons begin and end at other times.
        var game = Root.Data.gameData;
        if (!WeekendEventMigrationHelper.IsShownNotice)
            (game.record.weekendBestScore, game.record.isClearWeekend) = (-1, Preferences.Get(PractisedKey, 0) != 0);

        game.SaveContext();
    }

    public static async Task<ErrorReason> DeleteRanking()
    {
        Debugger.Log("DeleteRanking START");
        var (week, group) = (GetRankingIndex(), GetGroupIndex());
        if (week < 0)
            Debugger.Log("Ranking Not Stared");

        if (week < 0 || group == 0)
            return ErrorReason.Ok;

        if (Preferences.Has(OldIdKey))
        {
            if (await TryRemove(OldRowPath(week, group)) is { } fault)
            {
                Debugger.Log("Delete Previous Score Fault");
                return new ErrorReason(false, $"Delete Previous Score faulted : {fault}");
            }

            Preferences.Delete(OldIdKey);
        }

        return await TryRemove($"{GetGroupReference(week, group)}/{RankingId}") is { } error
            ? new ErrorReason(false, $"Ranking deletion IsFaulted: {error}")
            : ErrorReason.Ok;
    }

    private static string GetRankingReference(int week) => $"new_rankings/{week}";
    private static string GetGroupReference(int week, int group) => $"{GetRankingReference(week)}/groups/{group}";

    // An empty id must not make this the path of the whole group.
    private static string OldRowPath(int week, int group) =>
        $"rankings/{week}/groups/{group}/{(Preferences.Get(OldIdKey, "") is { Length: > 0 } id ? id : "unknown")}";

    /// <summary>Returns an error message, or null. Gives up at last, because the database waits forever for a connection.</summary>
    private static async Task<string?> TryRemove(string path)
    {
        var removal = HostedDatabase.Set(path, null);
        await Wait.Until(() => removal.IsCompleted || LockOut.IsOver, DeletionPatience);
        return removal.IsCompletedSuccessfully ? null : removal.Exception?.GetBaseException().Message ?? "timeout";
    }

    private static void Send(Task write) => Await(write).Forget();

    private static async Task Await(Task write)
    {
        try
        {
            await write;
        }
        catch (HostedException error)
        {
            Debugger.Warning($"The league refused a write: {error.Message}");
        }
    }
}
