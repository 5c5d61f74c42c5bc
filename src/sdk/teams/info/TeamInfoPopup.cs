using Lexiglade.Look;
using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>Shows one team with its members. The player can join or leave it, and leaders can edit it and manage its members.</summary>
/// <remarks>Open it with <see cref="OpenPopup"/>. It closes with a <see cref="JOIN_TYPE"/> or null.</remarks>
public sealed partial class TeamInfoPopup : BasePopupHandler, ITeamMemberClickListener
{
    private const int BriefNotice = 1500;

    private string teamId = "", whereOpen = "";
    private Team teamInfo;
    private List<TeamMember> members = [];

    /// <param name="zone">The place that the popup was opened from, for analytics.</param>
    public sealed record Param(Team teamInfo, string zone);

    private static TeamDBController Controller => TeamDBController.Instance;

    private bool IsOwn => teamId == Controller.MyData.TeamId;

    /// <summary>Reads the team and opens the popup. If that fails, shows a message, and never calls <paramref name="onClose"/>.</summary>
    public static void OpenPopup(string teamId, string whereOpen, Action<object?>? onClose) => Open(teamId, whereOpen, onClose).Forget();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        (teamInfo, whereOpen) = (Param)param!;
        teamId = teamInfo.UId;
        UpdatePopup();
        TeamDBController.OnMyDataValueChanged.AddListener(OnMyDataChanged);
        Fonts.Searched += UpdateTeamInfo;

        // No event reports a promotion, and the menu uses the controller's copy of the team.
        if (IsOwn && teamInfo.MyRank() != Controller.TeamData.MyRank())
            Controller.UpdateMyInfoAsync().Forget();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        tableView.ClearAllCells();
    }

    public override void OnEscape()
    {
        if (leaderMenu.IsOpen)
            leaderMenu.Hide();
        else
            base.OnEscape();
    }

    public void OnClickJoin()
    {
        if (Controller.IsMyUserExist)
        {
            CheckTeamChange();
            return;
        }

        PopupUtility.Show(nameof(InputNamePopup), name =>
        {
            if (!string.IsNullOrWhiteSpace(name as string))
                CheckTeamChange();
        });
    }

    public void OnClickLeave() => Leave().Forget();

    public void OnClickEdit() => PopupUtility.Show(nameof(TeamEditPopup), teamInfo, isSaved =>
    {
        if (isSaved is not true)
            return;

        teamInfo = Controller.TeamData;
        UpdateTeamInfo();
        UpdateTeamDataAndUpdateUI().Forget();
    });

    public void OnClickTeamMember(TeamMember member, Vector2 clickPos)
    {
        if (!MayManage(member))
            return;

        TeamSounds.Click();
        leaderMenu.LitRow.SetData(members.FindIndex(each => each.UserId == member.UserId), member);
        leaderMenu.Show(clickPos, member);
    }

    public void OnClickKick() => Manage(
        name => new("Kick Member?", $"Do you want to kick\n<color=#DA329E>{name}</color> out of your\nteam?", "Cancel", "Kick!"),
        member => Controller.KickMemberAsync(member.UserId, member.UserName)).Forget();

    public void OnClickMakeCoLeader() => Manage(
        name => new("Make Co-leader", $"Make\n<color=#65207C>{name}</color>\na co-leader?", "Yes", "No") { IsGreenYes = true },
        member => Controller.PromoteMemberAsync(member.UserId)).Forget();

    public void OnClickDemoteCoLeader() => Manage(
        name => new("Demote Co-leader", $"Demote\n<color=#65207C>{name}</color> from\nco-leader?", "Yes", "No") { IsGreenYes = true },
        member => Controller.DemoteMemberAsync(member.UserId)).Forget();

    /// <summary>Whether a click on this member's row opens the menu.</summary>
    internal bool MayManage(TeamMember member) => IsOwn && Controller.TeamData.MyRank() is >= MemberRank.CoLeader and var mine
        && member.Rank < mine && member.UserId != Controller.MyData.UId;

    protected override void OnDisabled()
    {
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnMyDataChanged);
        Fonts.Searched -= UpdateTeamInfo;
    }

    private static async Task Open(string teamId, string whereOpen, Action<object?>? onClose)
    {
        var result = await TeamNotices.Loading(() => Controller.GetTeamInfoAsync(teamId, false));
        if (result.error == DBErrorCode.None)
        {
            PopupUtility.Show(nameof(TeamInfoPopup), new Param(result.data, whereOpen), outcome =>
            {
                // Most screens that open this popup do not show a pending request, so the message appears here.
                if (outcome is JOIN_TYPE.PENDING)
                    MessageBoxAnim.Show(TeamNotices.Pending);
                onClose?.Invoke(outcome);
            });
            return;
        }

        Debugger.Log(result.error);
        bool namesCode = Profile.IsEnableCheat && result.error != DBErrorCode.TransactionFail;
        MessageBoxAnim.Show(namesCode ? $"{result.error}" : TeamNotices.Unstable);
    }

    /// <summary>Asks a question, and returns whether the player chose "yes". The popup returns true for the red button.</summary>
    private static async Task<bool> Confirms(CommonTwoButtonPopup.Param question) =>
        await PopupUtility.ShowAsync(nameof(CommonTwoButtonPopup), question) is bool isRed && isRed != question.IsGreenYes;

    private static async Task Leave()
    {
        if (!await Confirms(new("Are you sure?", "Do you want to\nleave your team?", "Cancel", "Leave")))
            return;

        // UserNotJoinTeam means that the player was kicked while the popup was open.
        var result = await TeamNotices.Loading(Controller.LeaveTeamAsync);
        if (result.error is DBErrorCode.None or DBErrorCode.UserNotJoinTeam)
            PopupUtility.Close(JOIN_TYPE.NONE);
        else
            TeamNotices.Tell(result.error);
    }

    // A leader may have changed the player's rank, kicked them, or answered their request.
    private void OnMyDataChanged(User user, Team team)
    {
        // The popup has locked the screen to join or leave the team, and is about to close.
        if (ScreenMultiLock.IsLock)
            return;

        if (team.UId == teamId)
            teamInfo = team;

        UpdatePopup();
    }

    private void UpdatePopup()
    {
        (memberBtnGroup.Active, notMemberBtnGroup.Active) = (IsOwn, !IsOwn);
        joinBtn.Owner.Active = Controller.IsOpen && teamInfo.BlackList?.Contains(Controller.MyData.UId) != true;
        joinBtn.Interactable = !Controller.IsPendingTeamId(teamId);
        joinBtn.Label.Value = joinBtn.Interactable ? "Join" : "Pending";
        UpdateTeamInfo();
    }

    private void UpdateTeamInfo()
    {
        teamInfoHolder.Setup(teamInfo);
        members = [.. teamInfo.Members?.Values.Order(Comparer<TeamMember>.Create(TeamMemberExtension.Compare)).AsEnumerable() ?? []];
        editBtn.Owner.Active = teamInfo.MyRank() > MemberRank.Member;
        leaveButton.At(editBtn.Owner.Active ? LeaveBesideEdit : 0, 0);
        tableView.RefreshAll();
        aloneNotice.Active = members.Count == 1;
    }

    private void CheckTeamChange()
    {
        if (string.IsNullOrEmpty(Controller.MyData.TeamId))
            JoinTeam().Forget();
        else
            MessageBoxAnim.Show("You must leave your team\nbefore joining a new one!", BriefNotice);
    }

    private async Task JoinTeam()
    {
        var error = (await TeamNotices.Loading(() => Controller.JoinTeamAsync(teamId, whereOpen))).error;
        switch (error)
        {
            case DBErrorCode.None or DBErrorCode.PendingJoinRequest:
                PopupUtility.Close(error == DBErrorCode.None ? JOIN_TYPE.JOIN : JOIN_TYPE.PENDING);
                break;
            case DBErrorCode.AlreadyExistUID when IsOwn:
                PopupUtility.Close(JOIN_TYPE.JOIN);
                break;
            case DBErrorCode.AlreadyExistUID when Controller.HasTeam:
                CheckTeamChange();
                break;
            case DBErrorCode.NotExistTeamID:
                MessageBoxAnim.Show(TeamNotices.Unstable);
                break;
            case DBErrorCode.TeamIsFull:
                MessageBoxAnim.Show(TeamNotices.Full);
                break;
            case DBErrorCode.LevelIsNotEnough:
                MessageBoxAnim.Show("Your level is not high enough for this team!");
                break;
            default:
                TeamNotices.Tell(error);
                break;
        }
    }

    private async Task Manage(Func<string, CommonTwoButtonPopup.Param> question, Func<TeamMember, Task<DBResult>> request)
    {
        TeamSounds.Click();
        var member = leaderMenu.Data;
        leaderMenu.Hide();
        if (string.IsNullOrWhiteSpace(member.UserId) || !await Confirms(question(Text.Verbatim(member.UserName))))
            return;

        var result = await TeamNotices.Loading(() => request(member));
        TeamNotices.Tell(result.error);

        // A refusal means that the list is out of date: the member has left, or another leader was faster.
        if (!TeamNotices.IsOutage(result.error))
            await UpdateTeamDataAndUpdateUI();
    }

    private async Task UpdateTeamDataAndUpdateUI()
    {
        // Do not use the cache, which may still have the team from before the change.
        var result = await TeamNotices.Loading(() => Controller.GetTeamInfoAsync(teamId, true));
        if (result.error == DBErrorCode.None && this.Exists())
        {
            teamInfo = result.data;
            UpdatePopup();
        }
        else if (result.error == DBErrorCode.NotExistTeamID)
        {
            Debugger.Log(result.error);
        }
        else
        {
            TeamNotices.Tell(result.error);
        }
    }
}
