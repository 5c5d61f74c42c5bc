using System.Diagnostics.CodeAnalysis;
using Lexiglade;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Net;
using Q7RPlatform.Base;
using Q7RPlatform.Core;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Q7RPlatform.Covey;

/// <summary>Switches for testing the screens against a server that misbehaves.</summary>
/// <param name="hasChatRequestTrouble">If set, the chat log is not requested after entering the team's room.</param>
public record struct TeamDBTestOption(bool hasChatRequestTrouble);

/// <summary>Gives access to the player's team and its chat, and raises events when they change. For the main thread.</summary>
/// <remarks>No method throws or waits for another one. None checks lengths or rights, which the screens and the server do.</remarks>
public sealed partial class TeamDBController : Singleton<TeamDBController>, IApplicationEventListener
{
    private const string Name = nameof(TeamDBController);
    private const float NoticeDelay = .1f;
    private const byte ReachabilityTries = 5;
    private const float SecondsBetweenTries = 2, SecondsBetweenChecks = 600;

    private sealed class Listeners
    {
        public readonly ThrottleAction<List<ChatMessage>> Chat = new(NoticeDelay);
        public readonly ThrottleAction<User, Team> Data = new(NoticeDelay);
        public readonly ThrottleAction<bool> Connection = new(NoticeDelay);
        public readonly Multicast<Action> SocketConnected = new(), SocketDisconnected = new();
    }

    private List<string> pendingTeamIdList = [];
    private bool socketConnecting;
    private bool localInitialized;
    private Covey? covey;

    public static event Action OnSocketConnectedAction
    {
        add => All.SocketConnected.Add(value);
        remove => All.SocketConnected.Remove(value);
    }

    public static event Action OnSocketDisconnectedAction
    {
        add => All.SocketDisconnected.Add(value);
        remove => All.SocketDisconnected.Remove(value);
    }

    public static ThrottleAction<List<ChatMessage>> OnMyChatValueChanged => All.Chat;

    /// <summary>Raised without a delay, at the end of every refresh and when the name changes.</summary>
    public static ThrottleAction<User, Team> OnMyDataValueChanged => All.Data;

    public static ThrottleAction<bool> OnConnectionChanged => All.Connection;

    /// <summary>The player's team as it was last read.</summary>
    public Team TeamData { get; private set; }

    /// <summary>In the order of their arrival. Replaced when a whole chat log arrives, or when the player leaves the team.</summary>
    public List<ChatMessage> Chats { get; private set; } = [];

    /// <summary>Whether the network can be reached. Always false until one frame after <see cref="Initialize"/>.</summary>
    public bool IsConnected { get; private set; }

    public TeamDBTestOption TestOption { get; set; }
    public bool IsOpen => covey is { IsOpen: true };
    public bool IsSocketConnected => Chat.Connected;
    public User MyData => covey?.GetUserData() ?? default;
    public bool HasTeam => !string.IsNullOrWhiteSpace(TeamData.UId);

    /// <summary>Whether the player has chosen a name, which is possible before the teams have started.</summary>
    public bool IsMyUserExist => NameRule.Allows(GetCovey().MyUserName);

    [MemberNotNullWhen(true, nameof(covey))]
    public bool Initialized => localInitialized && covey != null && OrrinHelper.IsReady;

    /// <summary>Whether requests and refreshes are possible.</summary>
    [MemberNotNullWhen(true, nameof(covey))]
    public bool IsTeamDBValid => IsConnected && Initialized;

    private static Listeners All => Run.State<Listeners>();

    /// <summary>The game's hooks. Before the teams have started, an object of the base class.</summary>
    public Covey GetCovey() => covey ?? new Covey();

    public string GetTeamBadgeSpriteKey(int badgeIndex) => GetCovey().GetTeamBadgeSpriteKey(badgeIndex);
    public string GetTeamCreatePriceText() => GetCovey().GetTeamCreatePriceText();
    public string GetUnlockText() => GetCovey().GetUnlockText();
    public bool IsPendingTeamId(string teamId) => pendingTeamIdList.Contains(teamId);
    public DateTime GetServerTime() => ServerTime.Instance.GetServerTime(withoutJump: true);

    /// <summary>Returns the player's request for hearts, or an empty message if there is none in the chat.</summary>
    public ChatMessage GetHeartMessage(string userId) =>
        Chats.Find(message => message.Type == ChatType.HeartRequest && message.SenderId == userId);

    /// <summary>Sets the hooks, but neither reads the team nor opens the chat. A second call does nothing.</summary>
    public void Initialize(Covey covey)
    {
        if (localInitialized)
            return;

        Debugger.Assert(covey != null, $"{Name} :: Initialize : covey is null");
        this.covey = covey;
        Rest.Init(covey!);
        Chat.Init(covey!);
        accountId = OrrinHelper.UserId;
        GlobalNetworkChecker.SetCheckerWithEngineDefault(ReachabilityTries, SecondsBetweenTries, SecondsBetweenChecks);
        ListenToChat();
        GlobalNetworkChecker.OnNetworkStateChanged += OnNetworkStateChanged;
        OrrinHelper.OnCompleteResolveDuplicateLogin += OnAccountChosen;
        ApplicationEventHelper.AddListener(this);
        localInitialized = true;
    }

    /// <summary>Closes the chat and removes the player's team. The hooks, the caches and the screens' listeners stay.</summary>
    public void Clear()
    {
        if (!localInitialized)
            return;

        OrrinHelper.OnCompleteResolveDuplicateLogin -= OnAccountChosen;
        GlobalNetworkChecker.OnNetworkStateChanged -= OnNetworkStateChanged;
        StopListeningToChat();
        Chat.DisconnectAsync().Forget();
        ApplicationEventHelper.RemoveListener(this);
        Chats.Clear();
        (IsConnected, TeamData, localInitialized) = (false, default, false);
    }

    public void OnAppQuit() => Clear();

    public async Task<bool> ManuallyConnectSocketAsync()
    {
        if (socketConnecting || !Initialized)
        {
            string why = socketConnecting ? "already called" : "Initialized false";
            Debugger.Warning($"{Name} :: ManuallyConnectSocketAsync rejected, {why}");
            return false;
        }

        Debugger.Log($"{Name} :: ManuallyConnectSocketAsync connecting...");
        socketConnecting = true;
        bool connected = await Chat.ConnectAsync();
        socketConnecting = false;
        Debugger.Log($"{Name} :: ManuallyConnectSocketAsync connecting result:{connected}");
        return connected;
    }

    /// <summary>Does nothing and returns false. The chat stays open, so that the player learns of a kick or an acceptance.</summary>
    public Task<bool> ManuallyDisconnectSocketAsync()
    {
        if (socketConnecting)
            Debugger.Log($"{Name} :: ManuallyDisconnectSocketAsync");

        return Task.FromResult(false);
    }

    /// <inheritdoc cref="ManuallyDisconnectSocketAsync"/>
    public bool ManuallyAbortSocket() => false;

    public void SendLogForTeamRewardAction(string teamRewardEvent) => SendLog(TeamLogAction.Team_reward, teamRewardEvent);

    private void SendLog(TeamLogAction action, string? source = null) =>
        TeamLogHelper.SendTeamLog(action, TeamData, source, ANALYTICS_TYPE.FIREBASE);

    private void OnNetworkStateChanged(bool reachable)
    {
        IsConnected = reachable;
        OnConnectionChanged.ThrottleInvoke(reachable);
    }

    /// <summary>Asserts that there is a text, and returns whether there is one.</summary>
    private static bool Expect([NotNullWhen(true)] string? text, string complaint)
    {
        Debugger.Assert(!string.IsNullOrEmpty(text), $"{Name} :: {complaint}");
        return !string.IsNullOrEmpty(text);
    }
}
