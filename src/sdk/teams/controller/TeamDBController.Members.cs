using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// What leaders do with their members, and with those who ask to join. None of it tells the listeners or touches a cache.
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
        if (await Rest.DeleteTeamMemberAsync(covey.SessionKey, new(covey, memberId, kicked: true)) is { error: not None } refusal)
            return refusal;

        Chat.KickAsync(teamId, memberId).Forget();
        DeleteHeartRequest(teamId, memberId).Forget();
        Announce(covey, teamId, covey.GetMemberKickedOutSystemMessage(memberName, covey.MyUserName), ChatSubType.Kicked).Forget();
        TeamData.Members?.Remove(memberId);
        SendLog(TeamLogAction.Kick, memberId);
        return new(None);
    }

    /// <summary>The request leaves the chat when it is granted, or when its sender is gone or has a team by now.</summary>
    public async Task<DBResult> AcceptJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        var (teamId, askerId, asker) = (covey.MyTeamId, chatMessage.SenderId, chatMessage.Sender);
        var result = await Rest.UpdateTeamMemberRankAsync(covey.SessionKey, new(covey, askerId, MemberRank.Member));
        if (result.error is not (None or NotExistUserID or AlreadyHasJoinedTeam))
            return result;

        await Chat.ResponsePrivateTeamEnterAsync(teamId, askerId, result.error == None);
        await Chat.DeleteChatAsync(teamId, chatMessage.UId);
        if (result.error != None)
            return result;

        // In the asker's name, which is how their own game learns of it.
        string accepted = covey.GetMemberAcceptedSystemMessage(asker, covey.MyUserName);
        await Chat.SendChatAsync(teamId, askerId, asker, ChatType.System, accepted, ChatSubType.AcceptJoin);
        await Announce(covey, teamId, covey.GetMemberJoinedSystemMessage(asker), ChatSubType.Join);
        return result;
    }

    /// <summary>The request leaves the chat whatever the server answers.</summary>
    public async Task<DBResult> DeclineJoinRequestAsync(ChatMessage chatMessage)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        string teamId = covey.MyTeamId;
        var result = await Rest.RefuseJoinAsync(covey.SessionKey, new(teamId, chatMessage.SenderId));
        Chat.ResponsePrivateTeamEnterAsync(teamId, chatMessage.SenderId, false).Forget();
        Chat.DeleteChatAsync(teamId, chatMessage.UId).Forget();
        SendLog(TeamLogAction.Decline);
        return result;
    }

    private async Task<DBResult> ChangeRank(string memberId, MemberRank rank, string operation)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        Expect(memberId, $"{operation} :: memberId is null or empty");
        var result = await Rest.UpdateTeamMemberRankAsync(covey.SessionKey, new(covey, memberId, rank));
        if (result.error == None && TeamData.Members is { } members && members.TryGetValue(memberId, out var member))
            members[memberId] = member with { Rank = rank };

        return result;
    }
}
