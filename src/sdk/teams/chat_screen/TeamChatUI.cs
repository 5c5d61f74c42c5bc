using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>The team's chat: its messages, the field to write in, and the leaders' answers to those who ask to join.</summary>
public sealed partial class TeamChatUI : TeamUIBase, IChatItemClickListener
{
    /// <summary>From the first length on the writer is warned; the second is what the server takes.</summary>
    private const int AdvisedLength = 90, LongestMessage = 500;

    private const float ScrollSeconds = .5f;
    private const double WarningSeconds = 2.5, EchoSeconds = 10;

    /// <summary>The table asks for the size of every row whenever one is added.</summary>
    private readonly Dictionary<(ChatType, string?), Vector2> sizes = [];

    private List<ChatMessage> chatMsgs = [];
    private Labelled? aloneNotice;

    /// <summary>The team that the text in the field was written to.</summary>
    private string? teamId;

    /// <summary>The messages at the start of the field that did not arrive.</summary>
    private string unsent = "";
    private bool writesOn;
    private double warnedUntil;

    /// <summary>Who asks to join is shown only to those who may answer.</summary>
    public static List<ChatMessage> CalculateDisplayableChats(IEnumerable<ChatMessage> messages)
    {
        bool mayAnswer = Controller.TeamData.MyRank() >= MemberRank.CoLeader;
        return [.. messages.Where(message => message.Type != ChatType.None && (mayAnswer || message.Type != ChatType.JoinRequest))];
    }

    public override void Abandon() => tableView.ClearAllCells();

    public void UpdateChat(List<ChatMessage>? messages)
    {
        if (messages != null && Controller.IsConnected)
            ShowLog(messages);
    }

    /// <summary>This game has no lives to send.</summary>
    public void OnClickSendHeart(ChatMessage message, Vector2 buttonPosition) { }

    public void OnClickAnswerRequestJoin(ChatMessage message, int buttonIndex)
    {
        TeamSounds.Click();
        Answer(message, accepts: buttonIndex == 1).Forget();
    }

    protected override void OnEnabled()
    {
        // The rows of the last showing may be those of another team.
        Abandon();
        KeepDraft();
        ShowLog(Controller.Chats);
        ShowLine();
        TeamDBController.OnMyChatValueChanged.AddListener(UpdateChat);
        TeamDBController.OnMyDataValueChanged.AddListener(OnMyDataChanged);
        TeamDBController.OnSocketConnectedAction += ShowLine;
        TeamDBController.OnSocketDisconnectedAction += ShowLine;
    }

    protected override void OnDisabled()
    {
        TeamDBController.OnMyChatValueChanged.RemoveListener(UpdateChat);
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnMyDataChanged);
        TeamDBController.OnSocketConnectedAction -= ShowLine;
        TeamDBController.OnSocketDisconnectedAction -= ShowLine;
        chatMsgs = [];
        sizes.Clear();
        teamInfoHolder.Setup(Controller.TeamData);
    }

    // A field lets go at Enter, but who has sent one message may well write the next.
    protected override void OnLateUpdate()
    {
        if (writesOn)
            chatInputField.Select();
        writesOn = false;
    }

    private void ShowLog(List<ChatMessage> messages)
    {
        var before = chatMsgs;
        chatMsgs = [.. CalculateDisplayableChats(messages).OrderBy(message => message.SendTime)];

        // A log that arrives whole opens at its end. A full one that is read again has as many messages, but not the same.
        ShowWhetherAlone();
        bool isFirst = before.Count == 0;
        tableView.RefreshAll(resetPos: isFirst, chatMsgs.Count - 1, focusPosRate: 1);
        if (isFirst)
            return;

        if (before.Count != chatMsgs.Count || before[^1].UId != chatMsgs[^1].UId)
            tableView.FocusItem(chatMsgs.Count - 1, posRate: 1, ScrollSeconds);

        // Someone came or went: the header's count, and perhaps the player's rank, are no longer true.
        if (chatMsgs.Exists(message => message.Type == ChatType.System && message.SendTime > before[^1].SendTime))
            Controller.UpdateMyInfoAsync().Forget();
    }

    /// <summary>Until the founder of a team writes, or is joined by others, the sheet would be empty but for one line.</summary>
    private void ShowWhetherAlone()
    {
        bool isAlone = chatMsgs.Count <= 1 && Controller.TeamData.Members is { Count: 1 };
        if (isAlone)
            aloneNotice ??= AloneNotice.AddTo(Owner, "read", "Nobody else yet", "What your team writes will stand here.", y: 760);

        aloneNotice?.Owner.Active = isAlone;
    }

    private static async Task Answer(ChatMessage request, bool accepts)
    {
        var result = await TeamNotices.Loading(
            () => accepts ? Controller.AcceptJoinRequestAsync(request) : Controller.DeclineJoinRequestAsync(request));
        if (accepts && result.error == DBErrorCode.TeamIsFull)
            MessageBoxAnim.Show(TeamNotices.Full);
        else if (accepts && result.error == DBErrorCode.AlreadyHasJoinedTeam)
            MessageBoxAnim.Show("This user already joined another team.");
        else
            Tell(result.error);
    }

    private static void Tell(DBErrorCode error)
    {
        if (error != DBErrorCode.None && Profile.IsEnableCheat)
            MessageBoxAnim.Show($"{error}");
        else
            TeamNotices.Tell(error);
    }

    private void ShowLine()
    {
        const float Margin = 21, RoomForNotice = 150;

        connecting.Active = !Controller.IsSocketConnected;
        chatInputField.Area.Stretched(left: Margin, top: 10, right: Margin + (connecting.Active ? RoomForNotice : 0), bottom: 8);
    }

    /// <summary>Drops text that was written to another team.</summary>
    private void KeepDraft()
    {
        if (teamId != Controller.TeamData.UId)
            EmptyField();

        teamId = Controller.TeamData.UId;
    }

    private void EmptyField()
    {
        unsent = "";
        chatInputField.SetSilently("");
    }

    /// <summary>Puts the text back into the field if the server does not send the message back, because it has not arrived then.</summary>
    private async Task Send(string text)
    {
        string? sentTo = teamId;
        var known = Controller.Chats.Select(message => message.UId).ToHashSet();
        var error = (await Controller.SendNormalChatMessageAsync(text)).error;
        if (error == DBErrorCode.None)
        {
            await Wait.Until(() => HasArrived() || !Controller.HasTeam, EchoSeconds);
            if (HasArrived() || !Controller.HasTeam)
                return;

            error = DBErrorCode.TransactionFail;
        }

        Tell(error);
        if (this.Exists() && teamId == sentTo)
            PutBack(text);

        bool HasArrived() => Controller.Chats.Exists(
            message => message.SenderId == Controller.MyData.UId && message.Message == text && !known.Contains(message.UId));
    }

    /// <summary>Keeps the messages in the order in which they were sent, and before what the player has written since.</summary>
    private void PutBack(string text)
    {
        string written = chatInputField.Value;
        string earlier = written.StartsWith(unsent, StringComparison.Ordinal) ? unsent : "";
        unsent = $"{earlier} {text}".TrimStart();
        chatInputField.SetSilently($"{unsent} {written[earlier.Length..].TrimStart()}".TrimEnd());
    }

    private void OnMyDataChanged(User user, Team team)
    {
        teamInfoHolder.Setup(team);
        KeepDraft();

        // With the rank, the requests that are shown may have changed.
        if (IsRunning && CalculateDisplayableChats(Controller.Chats).Count != chatMsgs.Count)
            UpdateChat(Controller.Chats);
    }

    private void OnChatTyping(string text)
    {
        // One at a time, or who writes on would pile them up.
        if (text.Length <= AdvisedLength || Run.Clock.Time < warnedUntil)
            return;

        warnedUntil = Run.Clock.Time + WarningSeconds;
        MessageBoxAnim.Show("The maximum number of characters is 90!");
    }

    private void OnChatFinished(string text)
    {
        writesOn = true;
        if (!Controller.IsSocketConnected)
            return;

        EmptyField();
        if (string.IsNullOrWhiteSpace(text))
            return;

        if (BadWordFilter.IsContainBadWord(text))
            MessageBoxAnim.Show("Your message is inappropriate!");
        else
            Send(text).Forget();
    }
}
