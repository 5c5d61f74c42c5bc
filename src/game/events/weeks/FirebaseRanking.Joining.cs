using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.UiFramework;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Events;

// Finds a group for the player, or loads the stored one. Without a connection a read waits, so a failed read was refused.
public static partial class FirebaseRanking
{
    /// <summary>The group to join if the league's current group cannot be read.</summary>
    private const int FallbackGroup = 1;

    /// <summary>Loads the stored group, or joins one. Since the rush has replaced the league, nobody joins any more.</summary>
    public static void CheckRanking()
    {
        Debugger.Log("CheckRanking START");
        var (week, group) = (GetRankingIndex(), GetGroupIndex());
        if (week < 0)
            Debugger.Log("Ranking Not Started");

        if (week < 0 || GroupInitializing || (group == 0 && WeekendEventMigrationHelper.IsShownNotice))
            return;

        HostedDatabase.KeepUnsent();
        object join = Own.Joining = new object();
        (group == 0 ? FindGroup(join, week) : GetGroup(join, week, group)).Forget();
    }

    private static async Task<(JToken? Value, string? Error)> Read(string path)
    {
        try
        {
            return (await HostedDatabase.Read(path), null);
        }
        catch (HostedException error)
        {
            return (null, error.Message);
        }
    }

    /// <summary>Returns null if the node is no object. Other players have written these nodes, so they can be anything.</summary>
    private static JToken? Member(JToken? node, string name) => (node as JObject)?[name];

    private static long? NumberOf(JToken? value) => (value as JValue)?.Value as long?;

    private static async Task FindPreviousScore(int week, int group)
    {
        var (score, error) = await Read($"{OldRowPath(week, group)}/score");
        if (error != null)
        {
            Debugger.Log($"FindPreviousScore. Cannot read info. {error}");
            return;
        }

        Debugger.Log($"FindPreviousScore. task.IsCompleted. {score}");
        Own.MigratedScore = NumberOf(score) ?? Own.MigratedScore;
        Preferences.Delete(OldIdKey);
    }

    private static async Task GetGroup(object join, int week, int group)
    {
        // The database replies in order, so the score is known before a new row is written.
        if (Preferences.Has(OldIdKey))
            FindPreviousScore(week, group).Forget();

        Debugger.Log($"Group Already Saved: {group}");
        var (rows, error) = await Read(GetGroupReference(week, group));
        if (join != Own.Joining)
            return;

        if (Member(rows, RankingId) != null)
        {
            FinishInitialization(GetGroupReference(week, group), rows);
            return;
        }

        if (error != null)
            Debugger.Log($"GetGroup IsFaulted: {error}");

        ResetRankingIndex(week);
        CheckRanking();
    }

    private static async Task FindGroup(object join, int week)
    {
        var (info, error) = await Read($"{GetRankingReference(week)}/info");
        if (join != Own.Joining)
            return;

        int group = FallbackGroup;
        if (error == null)
        {
            Debugger.Log($"task.IsCompleted. {info}");
            group = GetServerCurrentGroup(week, info);
            Debugger.Log($"currentGroup: {group}");
        }
        else
        {
            Debugger.Log($"Cannot read info. {error}");
            SetServerCurrentGroup(week, group);
        }

        await RegisterGroup(join, week, group);
    }

    private static int GetServerCurrentGroup(int week, JToken? info)
    {
        int first = RoreZururo.GetRankingGroupIndex();
        if (NumberOf(Member(Member(info, "current_group"), $"{first / RoreZururo.rankingGroupIndex}")) is not { } current)
        {
            SetServerCurrentGroup(week, first);
            return first;
        }

        Debugger.Log($"GetCurrentGroup: {current}");
        return (int)current;
    }

    /// <summary>Raises the league's group number, but never lowers it. So two devices that find it full join the same group.</summary>
    private static void SetServerCurrentGroup(int week, int group)
    {
        Debugger.Log($"SetServerCurrentGroup: {group}");
        Send(HostedDatabase.Transact($"{GetRankingReference(week)}/info/current_group/{group / RoreZururo.rankingGroupIndex}", saved =>
        {
            Debugger.Log($"RunTransaction started: {saved}");
            if (NumberOf(saved) is not { } savedGroup || savedGroup < group)
                return new JValue(group);

            Debugger.Log($"<color=yellow>SetServerCurrentGroup Abort: savedGroup: {savedGroup}, currentGroup: {group}</color>");
            return null;
        }));
    }

    private static async Task RegisterGroup(object join, int week, int group)
    {
        Debugger.Log($"RegisterGroup: {group}");
        string path = GetGroupReference(week, group);
        var (value, error) = await Read(path);
        if (join != Own.Joining)
            return;

        if (error != null)
        {
            Own.Joining = null;
            Scene.Unlock();
            return;
        }

        var rows = value as JObject ?? [];
        Debugger.Log($"RegisterGroup snapshot: {path}, childCount: {rows.Count}");
        if (rows.Count >= MAX_GROUP_USERS)
        {
            SetServerCurrentGroup(week, group + 1);
            await RegisterGroup(join, week, group + 1);
            return;
        }

        rows[RankingId] = RegisterGroupValue(path);
        Preferences.Set(RANKING_INDEX, week);
        Preferences.Set(RANKING_GROUP, group);
        Preferences.Save();
        Debugger.Log($"Save RankingIndex: {week}");
        FinishInitialization(path, rows);
    }

    // Writes the whole row at once, so that nobody sees half of it. A score from the old database counts for this week only.
    private static JObject RegisterGroupValue(string groupPath)
    {
        Debugger.Log($"RegisterGroupValue: {RankingId}");
        var row = new JObject { ["score"] = Own.MigratedScore, ["name"] = GetUserName(), ["reward_received"] = false };
        Own.MigratedScore = 0;
        Send(HostedDatabase.Set($"{groupPath}/{RankingId}", row));
        return row;
    }

    private static void FinishInitialization(string path, JToken? rows)
    {
        SaveGroupRecords(path, rows);
        Own.Joining = null;
        Own.Watch?.Dispose();
        Own.Watch = HostedDatabase.Watch(path, changed =>
        {
            Debugger.Log($"OnGroupChanged: snapshot: {path}");
            SaveGroupRecords(path, changed);
        }, error => Debugger.Error(error.Message));
    }

    /// <summary>Adds or replaces rows. Only a reset removes rows.</summary>
    private static void SaveGroupRecords(string path, JToken? snapshot)
    {
        if (snapshot is not JObject rows)
            return;

        Debugger.Log($"SaveGroupRecords: {path}");
        foreach (var (id, row) in rows)
        {
            string name = (Member(row, "name") as JValue)?.Value as string ?? "unknown";
            Own.Rows[id] = new RankingInfo(id, NumberOf(Member(row, "score")) ?? 0, name);
        }
    }
}
