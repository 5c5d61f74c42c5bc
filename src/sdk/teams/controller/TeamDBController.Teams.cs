/*
 * Looks teams up on the server and takes the player into, through changes of and out of a team.
 * Each public method first checks IsTeamDBValid, which also guarantees that covey is set, and
 * reports failure through the error in its result. Lookups keep one team and one list until an
 * expiry in server time. An immediate join and a leave rely on UpdateMyInfoAsync to renew the
 * shared team data, while an edit writes TeamData itself.
 */
using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// Finding, joining, editing and leaving a team.
public sealed partial class TeamDBController
{
    private DateTime teamInfoCachingExpiredTime, teamListCachingExpiredTime;
    private Team cachedTeamInfo;
    private TeamList cachedTeamList = new([]);

    public async Task<DBResult<Team>> GetTeamInfoAsync(string teamId, bool forceUpdate = false)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection, default);

        Expect(teamId, "GetTeamInfoAsync :: teamId is null or empty");
        // Only the last team read is kept, so asking for A, then B, then A sends three requests.
        // IsCached comes last because it logs a hit, which must not appear for another team.
        if (!forceUpdate && cachedTeamInfo.UId == teamId && IsCached(teamInfoCachingExpiredTime, nameof(GetTeamInfoAsync)))
            return new(cachedTeamInfo);

        var result = await Rest.GetTeamInfoAsync(covey.SessionKey, new(teamId));
        if (result.error == None)
            (cachedTeamInfo, teamInfoCachingExpiredTime) = (result.data, CacheFor(covey.TeamInfoCachingTimeSpan, nameof(GetTeamInfoAsync)));

        Debugger.Log($"{Name} :: GetTeamInfoAsync :: teamId: {teamId}, error: {result.error}");
        return result;
    }

    /// <param name="country">If null, the player's own. The cache holds one list, whatever the country.</param>
    public async Task<DBResult<TeamList>> GetTeamListAsync(string? country, int maxCount, bool forceUpdate = false)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection, new([]));
        // A hit ignores maxCount too: after a call for 20 teams, a call for 50 gets the same list
        // until it expires.
        if (!forceUpdate && IsCached(teamListCachingExpiredTime, nameof(GetTeamListAsync)))
            return new(cachedTeamList);

        var result = await SearchTeamAsync("", country, maxCount);
        if (result.error == None)
            (cachedTeamList, teamListCachingExpiredTime) = (result.data, CacheFor(covey.TeamListCachingTimeSpan, nameof(GetTeamListAsync)));

        Debugger.Log($"{Name} :: GetTeamListAsync :: error: {result.error}");
        return result;
    }

    /// <summary>Finds teams by their name. Leaves out teams that have kicked the player, as the general list does.</summary>
    public async Task<DBResult<TeamList>> SearchTeamAsync(string teamName, string? country, int maxCount)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection, new([]));

        var request = new TeamListRequest { country = country ?? covey.CurrentLocale, search = teamName };
        var result = await Rest.GetTeamListAsync(covey.SessionKey, request, maxCount);
        // A null black list keeps the team. The filter runs on the server's answer, so 20 teams of
        // which 3 have kicked the player become 17.
        result.data.Teams.RemoveAll(team => team.BlackList?.Contains(covey.MyUserId) == true);
        return result;
    }

    /// <param name="enteredFrom">Where the player came from, for analytics.</param>
    /// <returns><see cref="PendingJoinRequest"/> if the team is private. It has received the player's request then.</returns>
    public async Task<DBResult> JoinTeamAsync(string teamId, string? enteredFrom = null)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (HasTeam)
            return new(AlreadyHasJoinedTeam);

        Expect(teamId, "JoinTeamAsync :: teamId is null or empty");
        var answer = await Rest.CreateTeamMemberAsync(covey.SessionKey, new(covey, teamId));
        // The refresh picks up a membership unknown to this device. The caller still gets
        // AlreadyExistUID from the next check.
        if (answer.error == AlreadyExistUID)
            await UpdateMyInfoAsync();
        if (answer.error is not (None or UnknownError))
            return answer;

        // If only the reply was lost, the player's data shows the new team.
        var (error, me) = await Rest.GetMyTeamMemberInfoAsync(covey.SessionKey, new());
        // After UnknownError, the join counts only if the player's data names this team as joined
        // or pending. Otherwise the first error is returned, not that of the second request.
        if (answer.error != None && me.TeamId != teamId && me.PendingTeamList?.Contains(teamId) != true)
            return answer;
        if (error != None)
            return new(error);

        switch (me.Rank)
        {
            case MemberRank.Awaiting:
                AskToJoin(covey, teamId).Forget();
                // No refresh follows here, so the id is added by hand to make IsPendingTeamId true
                // at once.
                pendingTeamIdList.Add(teamId);
                return new(PendingJoinRequest);
            case MemberRank.None:
                Debugger.Assert(false, $"{Name} :: JoinTeamAsync : Unknown rank");
                return new(UnknownError);
            default:
                // Refresh before logging, because SendLog reports TeamData, which does not hold
                // the new team until then.
                await UpdateMyInfoAsync();
                Announce(covey, teamId, covey.GetMemberJoinedSystemMessage(covey.MyUserName), ChatSubType.Join).Forget();
                SendLog(TeamLogAction.Join, enteredFrom);
                return new(None);
        }
    }

    /// <summary>Changes the team on the server and in <see cref="TeamData"/>. Raises no event, and does not change the cache.</summary>
    public async Task<DBResult> EditTeamAsync(int badgeIndex, string description, bool isClosed, int minLevel)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (!HasTeam)
            return new(UserNotJoinTeam);

        var request = new TeamUpdateRequest(covey, description, isClosed, minLevel, new() { [Covey.BadgeIndexKey] = Digits(badgeIndex) });
        // The pattern matches failures only. AfterRefusal then starts a refresh for codes such as
        // NoAuthority, and TeamData stays unchanged.
        if (await Rest.UpdateTeamAsync(covey.SessionKey, request) is { error: not None } refusal)
            return AfterRefusal(refusal);

        TeamData = TeamData with { BadgeIndex = badgeIndex, Description = description, IsClosed = isClosed, MinLevel = minLevel };
        SendLog(TeamLogAction.Edit);
        return new(None);
    }

    public async Task<DBResult> LeaveTeamAsync()
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (!HasTeam)
            return new(UserNotJoinTeam);

        // Keep the id now, because the refresh below clears covey.MyTeamId, and it can also change
        // during the awaits.
        string teamId = covey.MyTeamId;

        // NotExistUserID means that the player has left already: by an earlier try without a reply, or on another device.
        var answer = await Rest.DeleteTeamMemberAsync(covey.SessionKey, new(covey, kicked: false));
        if (answer.error is not (None or NotExistUserID))
            return answer;

        await DeleteHeartRequest(teamId, covey.MyUserId);
        Announce(covey, teamId, covey.GetMemberLeftSystemMessage(covey.MyUserName), ChatSubType.Leave).Forget();
        Chat.LeaveTeamChatAsync(teamId).Forget();
        // Log before the refresh, which empties TeamData once the server reports no membership.
        // The event would otherwise lack the team's name and id.
        SendLog(TeamLogAction.Leave);
        await UpdateMyInfoAsync();
        return new(None);
    }

    private static async Task AskToJoin(Covey covey, string teamId)
    {
        string text = covey.GetJoinRequestSystemMessage(covey.MyUserName);
        await Chat.EnterTeamChatAsync(teamId);
        await Chat.SendChatAsync(teamId, covey.MyUserId, covey.MyUserName, ChatType.JoinRequest, text);
    }

    /// <summary>
    /// An expiry that was never set is DateTime.MinValue, so the time left is negative and the
    /// caller asks the server.
    /// </summary>
    private bool IsCached(DateTime expiry, string operation)
    {
        var left = expiry - GetServerTime();
        if (left > TimeSpan.Zero)
            Debugger.Log($"{Name} :: {operation} :: return cached results, Caching will expire after {left.Seconds} sec..");

        return left > TimeSpan.Zero;
    }

    private DateTime CacheFor(TimeSpan span, string operation)
    {
        Debugger.Log($"{Name} :: {operation} :: update cache, Caching will expire after {span.Seconds} sec..");
        // The span starts when the reply has arrived. With a reply at 12:00:00 and a span of 60
        // seconds, 12:00:59 is a hit and 12:01:00 is a miss.
        return GetServerTime() + span;
    }

    /// <summary>
    /// StartOver calls this on a change of account, because the cached list was filtered by the old
    /// player's id.
    /// </summary>
    private void ForgetCaches() =>
        (cachedTeamInfo, teamInfoCachingExpiredTime, cachedTeamList, teamListCachingExpiredTime) = (default, default, new([]), default);
}
