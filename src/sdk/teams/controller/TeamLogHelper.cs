/*
 * Turns a team action into one analytics event whose values are all strings, combining the team's
 * state with the player's last stage.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey;

/// <summary>Keep these names, which the analytics events contain.</summary>
public enum TeamLogAction { Join, Leave, Decline, Kick, Promote, Edit, Create, Chat, Ask_Lives, Help, Team_reward }

/// <summary>Reports the player's actions in a team to the analytics.</summary>
public static class TeamLogHelper
{
    public const string TeamUserLogEvent = "User_Teamevent";
    /// <summary>
    /// Member count, sum of levels, minimum level and state: three members at levels 10, 20 and 30
    /// in an open team with minimum 5 give "3/60/5/Open".
    /// </summary>
    public const string TeamInfoFormat = "{0}/{1}/{2}/{3}";

    public static void SendTeamLog(TeamLogAction action, Team team, string? actionFrom, ANALYTICS_TYPE analyticsType) =>
        AnalyticsHelper.LogEvent(TeamUserLogEvent, analyticsType, MakeTeamLogParams(action, team, Profile.LastStageName, actionFrom ?? ""));

    public static Dictionary<string, string?> MakeTeamLogParams(TeamLogAction action, Team team, string lastLevel, string actionFrom)
    {
        // Sum over int throws on overflow, so the levels are added as long. A team without a
        // member table counts as 0.
        long levels = team.Members?.Values.Sum(member => (long)member.Level) ?? 0;
        return new()
        {
            ["v1"] = action.ToString(),
            ["v2"] = team.Name,
            ["v3"] = team.UId,
            ["v4"] = string.Format(
                CultureInfo.InvariantCulture, TeamInfoFormat,
                team.CurrentMemberCount, levels, team.MinLevel, team.IsClosed ? "Closed" : "Open"),
            ["v5"] = lastLevel,
            ["v6"] = actionFrom,
        };
    }
}
