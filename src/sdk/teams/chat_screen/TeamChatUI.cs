using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>The team's chat: its messages, the field for a new one, and the requests to join, which leaders can answer.</summary>
public sealed partial class TeamChatUI : TeamUIBase, IChatItemClickListener
{
    /// <summary>The player gets a warning above the first length. The server refuses a message above the second.</summary>
    private const int AdvisedLength = 90, LongestMessage = 500;

    private const float ScrollSeconds = .5f;
    private const double WarningSeconds = 2.5, EchoSeconds = 10;

    /// <summary>
    /// After this time without an echo, the player may have left the team on another device, or been kicked. A slow echo comes sooner,
    /// because the chat gives up a request after 3 seconds.
    /// </summary>
    private const double DoubtSeconds = 5;

    /// <summary>Measured sizes of rows, because the table needs the size of every row whenever one is added.</summary>
    private readonly Dictionary<(ChatType, string?), Vector2> sizes = [];

    private List<ChatMessage> chatMsgs = [];
    private Labelled? aloneNotice;

    /// <summary>The team for which the text in the field was written.</summary>
    private string? teamId;

    /// <summary>The messages at the start of the field, which did not reach the server.</summary>
    private string unsent = "";
    private double warnedUntil, doubtedAt, scrollsUntil;

    /// <summary>Returns the messages to show. Requests to join are only for players who may answer them.</summary>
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

    /// <summary>Does nothing, because this game has no lives to send.</summary>
    public void OnClickSendHeart(ChatMessage message, Vector2 buttonPosition) { }

    public void OnClickAnswerRequestJoin(ChatMessage message, int buttonIndex)
    {
        TeamSounds.Click();
        Answer(message, accepts: buttonIndex == 1).Forget();
    }

    protected override void OnEnabled()
    {
        // The rows may still be those of another team.
        Abandon();
        KeepDraft();
        ShowLog(Controller.Chats);
        ShowLine();
        TeamDBController.OnMyChatValueChanged.AddListener(UpdateChat);
        TeamDBController.OnMyDataValueChanged.AddListener(OnMyDataChanged);
        TeamDBController.OnSocketConnectedAction += ShowLine;
        TeamDBController.OnSocketDisconnectedAction += ShowLine;
        Fonts.Searched += MeasureAgain;
    }

    protected override void OnDisabled()
    {
        TeamDBController.OnMyChatValueChanged.RemoveListener(UpdateChat);
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnMyDataChanged);
        TeamDBController.OnSocketConnectedAction -= ShowLine;
        TeamDBController.OnSocketDisconnectedAction -= ShowLine;
        Fonts.Searched -= MeasureAgain;
        chatMsgs = [];
        sizes.Clear();
        teamInfoHolder.Setup(Controller.TeamData);
    }

    private void ShowLog(List<ChatMessage> messages)
    {
        var before = chatMsgs;
        chatMsgs = [.. CalculateDisplayableChats(messages).OrderBy(message => message.SendTime)];

        // Scroll to the end when a chat log first arrives. Compare the last id too, because a full log always has the same number of
        // messages.
        ShowWhetherAlone();
        bool isFirst = before.Count == 0;
        tableView.RefreshAll(resetPos: isFirst, chatMsgs.Count - 1, focusPosRate: 1);
        if (isFirst)
            return;

        if (before.Count != chatMsgs.Count || before[^1].UId != chatMsgs[^1].UId)
        {
            scrollsUntil = Run.Clock.Time + ScrollSeconds;
            tableView.FocusItem(chatMsgs.Count - 1, posRate: 1, ScrollSeconds);
        }

        // A member has come or gone, so the number of members and the player's rank may have changed.
        if (chatMsgs.Exists(message => message.Type == ChatType.System && message.SendTime > before[^1].SendTime))
            Controller.UpdateMyInfoAsync().Forget();
    }

    /// <summary>Sets the rows again, because some letters have another size now. A list that was at its end stays there.</summary>
    private void MeasureAgain()
    {
        sizes.Clear();
        float left = (float)Math.Max(0, scrollsUntil - Run.Clock.Time);
        bool isAtEnd = left > 0 || tableView.VerticalPosition < .001f;
        tableView.RefreshAll(resetPos: isAtEnd, chatMsgs.Count - 1, focusPosRate: 1, left);
    }

    /// <summary>Shows a notice while the team has one member and at most one message, because the chat would look empty.</summary>
    private void ShowWhetherAlone()
    {
        bool isAlone = chatMsgs.Count <= 1 && Controller.TeamData.Members is { Count: 1 };
        if (isAlone)
            aloneNotice ??= AloneNotice.AddTo(Owner, "read", "Nobody else yet", "Your team's messages appear here.", y: 760);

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
        var (sentTo, sentAt) = (teamId, Run.Clock.Time);
        var known = Controller.Chats.Select(message => message.UId).ToHashSet();
        var error = (await Controller.SendNormalChatMessageAsync(text)).error;
        if (error == DBErrorCode.None)
        {
            await Wait.Until(IsSettled, DoubtSeconds);
            if (!IsSettled() && doubtedAt <= sentAt)
            {
                doubtedAt = Run.Clock.Time;
                Controller.UpdateMyInfoAsync().Forget();
            }

            await Wait.Until(IsSettled, EchoSeconds - DoubtSeconds);
            if (IsSettled())
                return;

            error = DBErrorCode.TransactionFail;
        }

        Tell(error);
        if (this.Exists() && teamId == sentTo)
            PutBack(text);

        bool IsSettled() => Controller.TeamData.UId != sentTo || Controller.Chats.Exists(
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

        // The player's rank may have changed, and with it the requests to show.
        if (IsRunning && CalculateDisplayableChats(Controller.Chats).Count != chatMsgs.Count)
            UpdateChat(Controller.Chats);
    }

    private void OnChatTyping(string text)
    {
        // Show one warning at a time, because each typed letter would add another.
        if (text.Length <= AdvisedLength || Run.Clock.Time < warnedUntil)
            return;

        warnedUntil = Run.Clock.Time + WarningSeconds;
        MessageBoxAnim.Show("The maximum number of characters is 90!");
    }

    private void OnChatFinished(string text)
    {
        // A player who has sent one message may want to write the next.
        chatInputField.WriteOn();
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
