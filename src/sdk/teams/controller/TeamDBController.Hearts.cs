/*
 * Handles requests for lives and the hearts that answer them. A request is a chat message whose
 * HeartSenderIdList collects the givers, and OnHeartCountRaised updates that list both for server
 * events and for a heart that was not confirmed in time. SendHeartAsync waits for that method to
 * set isHeartRaised. Hearts for this player take another path, through Receive to the hooks, and
 * those that came while offline are then confirmed to the server.
 */
using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;

namespace Q7RPlatform.Covey;

// Asking team members for lives, and sending them. This game has no lives, so no screen uses this.
public sealed partial class TeamDBController
{
    /// <summary>
    /// Equals MostHearts in TeamChatRequestHeart, so the gauge is full when the request goes.
    /// Change both together.
    /// </summary>
    private const int HeartsPerRequest = 5;
    private const double HeartEchoSeconds = 2;

    private bool isHeartRaised;

    /// <summary>Sends a request, which replaces the player's last one.</summary>
    public async Task<DBResult> RequestHeartAsync()
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (!HasTeam)
            return new(UserNotJoinTeam);

        // The old request is looked up at once, before the new one is sent, so the new one can't
        // be deleted by mistake. The deletion itself is not awaited.
        DeleteHeartRequest(covey.MyTeamId, covey.MyUserId).Forget();
        string text = covey.GetHeartRequestSystemMessage(covey.MyUserName);
        await Chat.RequestHeartAsync(covey.MyTeamId, covey.MyUserId, covey.MyUserName, ChatType.HeartRequest, text);
        SendLog(TeamLogAction.Ask_Lives);
        covey.AfterRequestHeart();
        return new(None);
    }

    /// <summary>Sends a heart. It counts even if the server does not confirm it in time.</summary>
    public async Task<DBResult> SendHeartAsync(ChatMessage heartMessage)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (!HasTeam)
            return new(UserNotJoinTeam);
        if (!await Chat.SendHeartAsync(covey.MyTeamId, heartMessage.SenderId))
            return new(TransactionFail);

        isHeartRaised = false;
        await Wait.Until(() => isHeartRaised, HeartEchoSeconds);
        if (!isHeartRaised)
        {
            Debugger.Warning($"{Name} :: SendHeartAsync : TimeoutException");
            // Without an echo within 2 seconds, count the heart here, then fetch the log, which
            // replaces this local state with the server's.
            OnHeartCountRaised(heartMessage.SenderId, covey.MyUserId);
            RequestAllChatLog();
        }

        covey.HelpCount++;
        SendMetaData(covey).Forget();
        SendLog(TeamLogAction.Help);
        covey.AfterSendHeart();
        return new(None);
    }

    private Task DeleteHeartRequest(string teamId, string userId) =>
        GetHeartMessage(userId) is { UId: not "" and var chatId } ? Chat.DeleteChatAsync(teamId, chatId) : Task.CompletedTask;

    private void OnOnlineHeartReceived(HeartData heart)
    {
        if (Expect(heart.senderName, "OnOnlineHeartReceived : senderName can't be null or empty"))
            Receive(heart);
    }

    private void OnOfflineHeartReceived(List<HeartData> hearts)
    {
        Debugger.Log($"{Name} :: OnOfflineHeartReceived count: {hearts.Count}");
        // Hand over all hearts before confirming them, because the server deletes them after that.
        hearts.ForEach(Receive);
        ConfirmHearts(GetCovey().MyUserId).Forget();
    }

    /// <summary>Tells the server to delete the hearts, after they were saved here.</summary>
    private static async Task ConfirmHearts(string userId)
    {
        await Preferences.WaitSaved();
        await Chat.HeartMessageReceiveOk(userId);
    }

    private void Receive(HeartData data)
    {
        // Missing fields become empty strings, so the hooks get no nulls. Offline hearts come here
        // without the check of the name that online ones pass.
        var heart = new Heart(data._id ?? "", data.userId ?? "", data.senderName ?? "");
        GetCovey().AfterReceiveHeart(heart.SenderName);
        GetCovey().AfterReceiveHeart(heart);
    }

    private void OnHeartCountRaised(string requestUserId, string senderUserId)
    {
        // Also stops when the request is no longer in the chat or has no list of givers. The flag
        // isHeartRaised then stays as it was.
        if (!Expect(requestUserId, "OnHeartCountRaised : requestUserId is null or empty")
            || !Expect(senderUserId, "OnHeartCountRaised : senderUserId is null or empty")
            || GetHeartMessage(requestUserId) is not { HeartSenderIdList: { } givers } request)
            return;

        // The player's own heart may have been counted here before the server reports it.
        if (!givers.Contains(senderUserId))
            givers.Add(senderUserId);

        if (senderUserId == GetCovey().MyUserId)
        {
            Debugger.Log($"{Name} :: OnHeartCountRaised : My heart raise request");
            isHeartRaised = true;
        }

        // With four givers, a fifth one fills the list and the request leaves the chat. A giver
        // who is already listed does not raise the count.
        if (givers.Count >= HeartsPerRequest)
            Chats.Remove(request);

        OnChatMessageListUpdated(Chats);
    }
}
