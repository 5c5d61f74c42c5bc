using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// What leaders can do with members, and with players who ask to join. A success raises no event and changes no cache.
public sealed partial class TeamDBController
{
    public async Task<DBResult> PromoteMemberAsync(string memberId)
    {
        var result = await ChangeRank(memberId, MemberRank.CoLeader, nameof(PromoteMemberAsync));
        if (result.error == None)
            SendLog(TeamLogAction.Promote);

        return result;
    }

    public Task<DBResult> DemoteMemberAsync(string memberId) => ChangeRank(memberId, MemberRank.Member, nameof(DemoteMemberAsync));

    public async Task<DBResult> KickMemberAsync(string memberId, string memberName)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        Expect(memberId, "KickMemberAsync :: memberId is null or empty");
        Expect(memberName, "KickMemberAsync :: memberName is null or empty");
        string teamId = covey.MyTeamId;
        var result = await Rest.DeleteTeamMemberAsync(covey.SessionKey, new(covey, memberId, kicked: true));
        if (result.error == UnknownError && await ReadMembers(covey, teamId) is { } left && !left.ContainsKey(memberId))
            result = new(None);

        // Send this also if an earlier try has removed the member without a reply. The server passes it on only to players who were kicked.
        if (result.error is None or NotExistUserID)
            Chat.KickAsync(teamId, memberId).Forget();
        if (result.error != None)
            return AfterRefusal(result);

        DeleteHeartRequest(teamId, memberId).Forget();
        Announce(covey, teamId, covey.GetMemberKickedOutSystemMessage(memberName, covey.MyUserName), ChatSubType.Kicked).Forget();
        TeamData.Members?.Remove(memberId);
        SendLog(TeamLogAction.Kick, memberId);
        return new(None);
    }

    /// <summary>Accepts a player. Deletes the request from the chat, also if the player is gone or has a team by now.</summary>
    public async Task<DBResult> AcceptJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        var (teamId, askerId, asker) = (covey.MyTeamId, chatMessage.SenderId, chatMessage.Sender);
        var result = await Rest.UpdateTeamMemberRankAsync(covey.SessionKey, new(covey, askerId, MemberRank.Member));

        // An earlier try may have accepted the player without a reply.
        if (result.error is UnknownError or AlreadyHasJoinedTeam && (await ReadMembers(covey, teamId))?.ContainsKey(askerId) == true)
            result = new(None);
        if (result.error is not (None or NotExistUserID or AlreadyHasJoinedTeam))
            return AfterRefusal(result);

        await Chat.ResponsePrivateTeamEnterAsync(teamId, askerId, result.error == None);
        await Chat.DeleteChatAsync(teamId, chatMessage.UId);
        if (result.error != None)
            return result;

        // Send this message with the player's own id, because their game recognises it by that.
        string accepted = covey.GetMemberAcceptedSystemMessage(asker, covey.MyUserName);
        await Chat.SendChatAsync(teamId, askerId, asker, ChatType.System, accepted, ChatSubType.AcceptJoin);
        await Announce(covey, teamId, covey.GetMemberJoinedSystemMessage(asker), ChatSubType.Join);
        return result;
    }

    /// <summary>Declines a player. The request is removed from the chat, whatever the server replies.</summary>
    public async Task<DBResult> DeclineJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        string teamId = covey.MyTeamId;
        var result = await Rest.RefuseJoinAsync(covey.SessionKey, new(teamId, chatMessage.SenderId));
        Chat.ResponsePrivateTeamEnterAsync(teamId, chatMessage.SenderId, false).Forget();
        Chat.DeleteChatAsync(teamId, chatMessage.UId).Forget();
        SendLog(TeamLogAction.Decline);
        return AfterRefusal(result);
    }

    private async Task<DBResult> ChangeRank(string memberId, MemberRank rank, string operation)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        Expect(memberId, $"{operation} :: memberId is null or empty");
        string teamId = covey.MyTeamId;
        var result = await Rest.UpdateTeamMemberRankAsync(covey.SessionKey, new(covey, memberId, rank));

        // An earlier try may have changed the rank without a reply.
        if (result.error is UnknownError or AlreadyHasJoinedTeam
            && (await ReadMembers(covey, teamId))?.GetValueOrDefault(memberId).Rank == rank)
        {
            result = new(None);
        }

        if (result.error == None && TeamData.Members is { } members && members.TryGetValue(memberId, out var member))
            members[memberId] = member with { Rank = rank };

        return AfterRefusal(result);
    }

    /// <summary>Whether a refusal means that the player's rank or team is not what this device believes.</summary>
    internal static bool IsOutdated(DBErrorCode refusal) => refusal is NoAuthority or NotExistTeamID or NotExistUserID or UserNotJoinTeam;

    /// <summary>Reads the team's members, to see whether a change without a reply was made. Returns null if this fails too.</summary>
    private static async Task<Dictionary<string, TeamMember>?> ReadMembers(Covey covey, string teamId)
    {
        var (error, team) = await Rest.GetTeamInfoAsync(covey.SessionKey, new(teamId));
        return error == None ? team.Members ?? [] : null;
    }

    /// <summary>Reads the player's team again if the refusal suggests that another leader has demoted or kicked the player.</summary>
    private DBResult AfterRefusal(DBResult result)
    {
        if (IsOutdated(result.error))
            UpdateMyInfoAsync().Forget();
        return result;
    }
}
