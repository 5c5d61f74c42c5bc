using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// Founding a team, and that it is paid for once, whatever becomes of the reply.
public sealed partial class TeamDBController
{
    /// <summary>The name of a team that was sent to be founded, until it is paid for or known not to exist.</summary>
    public const string UnpaidTeamKey = "Q7RCovey_Unpaid_Team";

    private string? foundedTeamId;
    private int foundingsUnderWay;

    /// <summary>The server has said that the player has no team, which a refresh that failed has not.</summary>
    private bool isKnownAlone;

    /// <summary>The game is paid through its hooks, once the team exists. The caller has asked them whether it may.</summary>
    public async Task<DBResult<Team>> CreateMyTeamAsync(string teamName, string teamDesc, int badgeIndex, int minLevel, bool isClosed)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection, default);
        if (HasTeam)
            return new(AlreadyHasJoinedTeam, default);

        // Who only seems to have no team may be founding the one again that they have paid for.
        if (isKnownAlone)
        {
            Preferences.Set(UnpaidTeamKey, teamName);
            Preferences.Save();
        }

        foundingsUnderWay++;
        var result = await Found(covey, new(covey, teamName, teamDesc, isClosed, minLevel, covey.GetTeamMetaData(Digits(badgeIndex))));
        foundingsUnderWay--;
        if (result.error == AlreadyHasJoinedTeam)
            UpdateMyInfoAsync().Forget();
        return result;
    }

    /// <summary>When only the reply was lost the team exists all the same, and is neither a failure nor a gift.</summary>
    private static async Task<string?> FindFoundedTeam(Covey covey, string teamName)
    {
        var (_, me) = await Rest.GetMyTeamMemberInfoAsync(covey.SessionKey, new());
        if (me.Rank != MemberRank.Leader)
            return null;

        var (error, team) = await Rest.GetTeamInfoAsync(covey.SessionKey, new(me.TeamId));
        return error == None && team.CurrentMemberCount == 1 && team.Name == teamName.Trim() ? team.UId : null;
    }

    private async Task<DBResult<Team>> Found(Covey covey, TeamCreateRequest request)
    {
        var (error, made) = await Rest.CreateTeamAsync(covey.SessionKey, request);
        string? teamId = error == UnknownError ? await FindFoundedTeam(covey, request.name) : made.value;
        if (teamId == null || teamId == foundedTeamId)
            return new(error == None ? UnknownError : error, default);

        foundedTeamId = teamId;
        await UpdateMyInfoAsync();
        FinishFounding(covey, teamId);
        return new(TeamData);
    }

    private void FinishFounding(Covey covey, string teamId)
    {
        Announce(covey, teamId, covey.GetMemberJoinedSystemMessage(covey.MyUserName), ChatSubType.Join).Forget();
        SendLog(TeamLogAction.Create);

        // The mark goes in the save of the payment.
        Preferences.Delete(UnpaidTeamKey);
        covey.AfterCreateMyTeam(TeamData);
    }

    /// <summary>After a refresh: the line may have broken, or the game have ended, before the server's yes came.</summary>
    private void SettleFounding(Covey covey)
    {
        if (foundingsUnderWay > 0 || !(isKnownAlone || HasTeam) || !Preferences.Has(UnpaidTeamKey))
            return;

        if (HasTeam && covey.Rank == MemberRank.Leader && TeamData.UId != foundedTeamId
            && TeamData.Name == Preferences.Get(UnpaidTeamKey, ""))
            FinishFounding(covey, foundedTeamId = TeamData.UId);
        else
            Preferences.Delete(UnpaidTeamKey);
    }
}
