/*
 * Turns the team server's records into Team and TeamMember values, and turns enums and flags into
 * the words that the server uses. The connector calls the converters once a reply has succeeded,
 * and the request classes call the string methods while a body is being built. Both converters for
 * team replies start from ConvertTeamDataToTeam and then put the capacity of the reply over the
 * default one. Nothing is stored between calls.
 */
using System.Globalization;
using Q7RPlatform.CommonDB;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

/// <summary>Converts between the team server's records and the model. Data that cannot be converted is logged, and becomes empty.</summary>
public static class Q7RTeamDataConverter
{
    /// <summary>
    /// These words are both sent to the server and compared with its replies, letter by letter, so
    /// a changed spelling breaks both directions.
    /// </summary>
    public const string TeamTypeOpen = "Open";
    public const string TeamTypeClosed = "Private";
    public const string RankLeaderType = "Leader";
    public const string RankCoLeaderType = "Co-Leader";
    public const string RankMemberType = "Member";
    public const string RankAwaitingType = "Awaiting";
    public const string LeaveDeleteType = "Leave";
    public const string KickDeleteType = "Kick";

    private const int DefaultBadgeIndex = 1;
    /// <summary>
    /// Holds only until a converter for a whole reply replaces it with that reply's capacity.
    /// </summary>
    private const int DefaultCapacity = 50;

    public static string GetTeamTypeString(bool isClosed) => isClosed ? TeamTypeClosed : TeamTypeOpen;
    public static string GetDeleteTypeString(bool isKicked) => isKicked ? KickDeleteType : LeaveDeleteType;

    /// <summary>
    /// The match is case-sensitive: "Co-Leader" gives CoLeader, while "co-leader", null and unknown
    /// words give None.
    /// </summary>
    public static MemberRank ConvertRankStringToMemberRank(string? rank) => rank switch
    {
        RankAwaitingType => MemberRank.Awaiting,
        RankMemberType => MemberRank.Member,
        RankCoLeaderType => MemberRank.CoLeader,
        RankLeaderType => MemberRank.Leader,
        _ => MemberRank.None,
    };

    /// <summary>
    /// None has no word and becomes an empty string, which the method above turns back into None.
    /// </summary>
    public static string ConvertMemberRankToRankString(MemberRank rank) => rank switch
    {
        MemberRank.Awaiting => RankAwaitingType,
        MemberRank.Member => RankMemberType,
        MemberRank.CoLeader => RankCoLeaderType,
        MemberRank.Leader => RankLeaderType,
        _ => "",
    };

    public static Team ConvertTeamDataToTeam(TeamData? data)
    {
        // A missing list makes the whole team unusable, because the member count is taken from it.
        // An empty list is accepted and counts as 0.
        if (data?.members == null)
        {
            Debugger.Error("ConvertTeamDataToTeam fail, e : the team or its list of members is missing");
            return default;
        }

        // Only the exact word "Private" closes a team, so a missing or unknown type counts as
        // open. Members starts empty, because this record has no details of them.
        return new Team
        {
            UId = data._id ?? "",
            Name = data.name ?? "",
            BadgeIndex = Number(data.metaData, Covey.BadgeIndexKey) ?? DefaultBadgeIndex,
            Description = data.description ?? "",
            MinLevel = data.requiredLevel,
            IsClosed = data.type == TeamTypeClosed,
            MaxMemberCount = DefaultCapacity,
            CurrentMemberCount = data.members.Count,
            Members = [],
            BlackList = data.blacklist ?? [],
            MetaData = data.metaData ?? [],
            Country = data.country ?? "",
        };
    }

    public static TeamMember ConvertTeamMemberDataToTeamMember(TeamMemberData? data)
    {
        if (data == null)
        {
            Debugger.Error("ConvertTeamMemberDataToTeamMember fail, e : the member is missing");
            return default;
        }

        // The server's score1 is the level and score2 the crowns, in the same order as the
        // requests send them.
        return new TeamMember
        {
            HelpCount = Number(data.metaData, Covey.HelpCountKey) ?? 0,
            UserId = data.userID ?? "",
            UserName = data.name ?? "",
            Level = data.score1,
            Crown = data.score2,
            TeamId = data.teamId ?? "",
            Rank = ConvertRankStringToMemberRank(data.rank),
            PendingTeamList = data.waitingTeams ?? [],
            MetaData = data.metaData ?? [],
            Common = CommonDBData.Create(data.commonInt, data.commonFloat, data.commonString),
        };
    }

    /// <summary>Converts at most <paramref name="maxCount"/> teams, but always the first one.</summary>
    public static List<Team> ConvertTeamListResponseToTeamList(TeamListResponse response, int maxCount) =>
    [
        .. from data in (response.teams ?? []).Take(Math.Max(1, maxCount))
           select ConvertTeamDataToTeam(data) with { MaxMemberCount = response.capacity },
    ];

    public static Team ConvertTeamInfoResponseToTeam(TeamReadInfoResponse response)
    {
        Dictionary<string, TeamMember> members = [];
        // The team gets the dictionary while it is still empty, and the loop below fills that same
        // dictionary.
        var team = ConvertTeamDataToTeam(response.team) with { MaxMemberCount = response.capacity, Members = members };
        Debugger.Assert(
            response.members is { Count: > 0 }, "Q7RTeamDataStructures :: ConvertTeamInfoResponseToTeam : members is null or empty");
        foreach (var data in response.members ?? [])
        {
            // The first member with an id wins. Ids "a", "" and "a" give one member and two
            // warnings. The check for an empty id comes first, so a null entry never reaches
            // TryAdd.
            if (string.IsNullOrEmpty(data?.userID) || !members.TryAdd(data.userID, ConvertTeamMemberDataToTeamMember(data)))
                Debugger.Warning($"ConvertTeamInfoResponseToTeam : skipped a member whose id is missing or doubled : {data}");
        }

        return team;
    }

    /// <summary>
    /// A missing dictionary, a missing key and text that is no whole number all give null, so that
    /// each caller picks its own default. A stored "0" stays 0, but "7.5" gives null and a badge
    /// index then becomes 1.
    /// </summary>
    private static int? Number(Dictionary<string, string>? metaData, string key) =>
        int.TryParse(metaData?.GetValueOrDefault(key), CultureInfo.InvariantCulture, out int number) ? number : null;
}
