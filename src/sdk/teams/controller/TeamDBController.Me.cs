using System.Globalization;
using Lexiglade.Accounts;
using Q7RPlatform.Covey.Database.Mosaic3Server;
using Q7RPlatform.Transferra;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

// The player's own data: reading it from the server, changing the name and the scores, and a change of account.
public sealed partial class TeamDBController
{
    /// <summary>Set while the server does not know the player's new name. The server's older name must not replace it then.</summary>
    public const string UnsentNameKey = "Q7RCovey_UserName_Unsent";

    private string? accountId;

    /// <summary>True if the last refresh could not find out the player's team. The team that was read before is kept.</summary>
    public bool IsMyTeamOutOfReach { get; private set; }

    private static bool IsNameUnsent
    {
        get => Preferences.Get(UnsentNameKey, 0) == 1;
        set
        {
            if (value)
                Preferences.Set(UnsentNameKey, 1);
            else
                Preferences.Delete(UnsentNameKey);
        }
    }

    /// <summary>Reads the player's data and team. If the server cannot be reached, the last data stays.</summary>
    public async Task UpdateMyInfoAsync()
    {
        if (!IsTeamDBValid)
            return;

        string userId = covey.MyUserId;
        var (error, me) = await Rest.GetMyTeamMemberInfoAsync(covey.SessionKey, new());
        if (covey.MyUserId != userId)
            return;

        isKnownAlone = error == NotExistUserID || me.Rank == MemberRank.Awaiting;
        if (error != None)
        {
            IsMyTeamOutOfReach = !isKnownAlone;
            if (isKnownAlone)
            {
                Chat.ClearTeamChatCache();
                ForgetTeam(covey, pending: []);
                SettleFounding(covey);
            }

            OnMyDataChanged();
            return;
        }

        (covey.Rank, covey.Level, covey.Crown, covey.HelpCount) = (me.Rank, me.Level, me.Crown, me.HelpCount);
        IsNameUnsent = IsNameUnsent && me.UserName != covey.MyUserName;
        if (!IsNameUnsent)
            covey.MyUserName = me.UserName;

        if (me.Rank == MemberRank.Awaiting)
            ForgetTeam(covey, me.PendingTeamList ?? []);
        else if (me.Rank != MemberRank.None)
            await ReadMyTeam(covey, me);

        IsMyTeamOutOfReach = covey.MyTeamId != "" && !HasTeam;
        SettleFounding(covey);
        OnMyDataChanged();
    }

    /// <param name="score2">The number of crowns. A negative number does not change it.</param>
    public async Task<DBResult> UpdateMyScoreAsync(int score1, int score2)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        (covey.Level, covey.Crown) = (score1, score2 < 0 ? covey.Crown : score2);
        return HasTeam ? await Rest.UpdateTeamMemberScoreAsync(covey.SessionKey, new(covey, score1, covey.Crown)) : new(UserNotJoinTeam);
    }

    /// <summary>Changes the name on this device. If the team does not get the new name now, the next refresh sends it.</summary>
    public async Task<DBResult> ChangeNameAsync(string userName)
    {
        Expect(userName, "ChangeNameAsync :: userName is null or empty");
        GetCovey().MyUserName = userName;

        // A team that the player has asked to join knows them by their old name, so keep that there.
        IsNameUnsent = !IsTeamDBValid || pendingTeamIdList.Count == 0;
        Preferences.Save();
        if (!IsTeamDBValid)
            return new(NoInternetConnection);

        OnMyDataChanged();
        return HasTeam ? await SendName(covey) : new(UserNotJoinTeam);
    }

    public async Task<DBResult> UploadMyTeamMemberMetaDataAsync()
    {
        if (!IsConnected)
            return new(NoInternetConnection);
        if (!Initialized)
            return new(NotInitialized);

        return covey.MyTeamId == "" ? new(UserNotJoinTeam) : await SendMetaData(covey);
    }

    private static Task<DBResult> SendMetaData(Covey covey) =>
        Rest.UpdateTeamMemberMetaDataAsync(covey.SessionKey, new(covey, covey.GetTeamMemberMetaData(Digits(covey.HelpCount))));

    private static async Task<DBResult> SendName(Covey covey)
    {
        string name = covey.MyUserName;
        var result = await Rest.UpdateTeamMemberScoreAsync(covey.SessionKey, new TeamMemberScoreUpdateRequest(covey, name));
        if (result.error is None or InvalidInput && name == covey.MyUserName)
            IsNameUnsent = false;

        return result;
    }

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads the player's team. If that fails, the last data stays.</summary>
    private async Task ReadMyTeam(Covey covey, TeamMember me)
    {
        string teamId = me.TeamId;

        // The player may have changed teams on another device.
        if (covey.MyTeamId != "" && covey.MyTeamId != teamId)
            ForgetTeam(covey, pending: []);

        pendingTeamIdList = [];
        covey.MyTeamId = teamId;

        // Send a higher level first, so that the team which is read next includes it. Do not send it before the player has chosen between
        // two copies of their progress, because this copy may be discarded.
        if (covey.Level > me.Level && !TransferraHelper.IsConflictUndecided)
            await SendName(covey);
        else if (IsNameUnsent)
            SendName(covey).Forget();

        var (error, team) = await Rest.GetTeamInfoAsync(covey.SessionKey, new(teamId));

        // The player may have left the team meanwhile.
        if (error == None && covey.MyTeamId == teamId)
            (TeamData, covey.MyTeamName) = (team, team.Name);

        JoinChatRooms(covey);
    }

    private void ForgetTeam(Covey covey, List<string> pending)
    {
        if (covey.MyTeamId != "")
            Chat.ClearTeamChatCache();

        pendingTeamIdList = pending;
        covey.MyTeamId = covey.MyTeamName = "";
        TeamData = new Team { Members = [], BlackList = [], MetaData = [] };
        Chats = [];
    }

    private void OnMyDataChanged()
    {
        var me = MyData;
        if (!Expect(me.UId, "OnMyDataChanged MyData.UId can't be null"))
            return;

        Debugger.Log($"{Name} :: OnMyDataChanged userId: {me.UId}, teamId: {me.TeamId}");
        OnMyDataValueChanged.InvokeImmediately(me, TeamData);
    }

    private void OnAccountChosen(bool resolved, ResolveDuplicateLoginResult decision)
    {
        if (covey != null && OrrinHelper.UserId != accountId)
            StartOver(covey).Forget();
    }

    /// <summary>Closes the chat and drops all data of the old account, and then reads the new one's.</summary>
    private async Task StartOver(Covey covey)
    {
        accountId = OrrinHelper.UserId;
        bool wasChatting = Chat.HasSocket;
        await Chat.DisconnectAsync();
        ForgetTeam(covey, pending: []);
        ForgetCaches();
        isKnownAlone = IsMyTeamOutOfReach = false;
        Preferences.Delete(UnpaidTeamKey);
        (covey.Rank, covey.Level, covey.Crown, covey.HelpCount, IsNameUnsent) = (MemberRank.None, 0, 0, 0, false);
        OnMyChatValueChanged.ThrottleInvoke(Chats);

        await OrrinHelper.WaitReady();
        OnMyDataChanged();
        await UpdateMyInfoAsync();
        if (wasChatting && Initialized && !Chat.HasSocket)
            await ManuallyConnectSocketAsync();
    }
}
