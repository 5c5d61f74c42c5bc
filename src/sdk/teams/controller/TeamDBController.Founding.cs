using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// Founding a team. The player pays exactly once, even if the server's reply is lost.
public sealed partial class TeamDBController
{
    /// <summary>The name of a team that is being founded. Stored until the player has paid, or the team is known not to exist.</summary>
    public const string UnpaidTeamKey = "Q7RCovey_Unpaid_Team";

    private string? foundedTeamId;
    private int foundingsUnderWay;

    /// <summary>True if the server has said that the player has no team. False if it could not be reached.</summary>
    private bool isKnownAlone;

    /// <summary>Founds a team. The hooks take the payment once it exists. Call <see cref="Covey.BeforeCreateMyTeam"/> first.</summary>
    public async Task<DBResult<Team>> CreateMyTeamAsync(string teamName, string teamDesc, int badgeIndex, int minLevel, bool isClosed)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection, default);
        if (HasTeam)
            return new(AlreadyHasJoinedTeam, default);

        // If it is unknown whether the player has a team, they may already have paid for one with this name.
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

    /// <summary>Returns the id of the new team if it exists although the reply was lost, else null.</summary>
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

        // Delete the mark first, because the payment saves both.
        Preferences.Delete(UnpaidTeamKey);
        covey.AfterCreateMyTeam(TeamData);
    }

    /// <summary>Settles a founding whose reply was lost, or that the end of the game interrupted. Called after a refresh.</summary>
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
