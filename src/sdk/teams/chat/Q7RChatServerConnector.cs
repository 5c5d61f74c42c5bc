using Lexiglade.Accounts;
using Lexiglade.Net;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7VXConfig;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

public enum SocketStatusEvent { Connected, Disconnected, Reconnected }

/// <summary>The client of the teams' chat, for the main thread. A network error is logged, and the method returns false.</summary>
/// <remarks>This file contains the connection. After a loss it is restored automatically, until <see cref="DisconnectAsync"/>.</remarks>
public static partial class Q7RChatServerConnector
{
    private const string Name = nameof(Q7RChatServerConnector);

    private sealed class State
    {
        public readonly float TimeoutSec = CoveyConfig.TimeOutSecond;
        public readonly List<string> EnteredTeamList = [];
        public readonly Multicast<Action<SocketStatusEvent>> SocketStatusChanged = new();
        public readonly Multicast<Action<List<ChatMessage>>> ChatMessageListUpdated = new();
        public readonly Multicast<Action<ChatMessage>> ChatMessageAdded = new();
        public readonly Multicast<Action<string>> TeamInvited = new(), JoinAnswered = new(), ChatMessageDeleted = new(), KickedRequested = new();
        public readonly Multicast<Action<HeartData>> OnlineHeartReceived = new();
        public readonly Multicast<Action<List<HeartData>>> OfflineHeartReceived = new();
        public readonly Multicast<Action<string, string>> HeartCountRaised = new();
        public ChatSocket? Socket;
        public Covey? Covey;
        public bool IsRegistered, IsConnecting, IsDisconnecting, IsChatLogUpdated;
    }

    /// <summary>Raised at every change. A restored connection is also reported as <see cref="SocketStatusEvent.Connected"/>.</summary>
    public static event Action<SocketStatusEvent> SocketStatusChanged
    {
        add => Own.SocketStatusChanged.Add(value);
        remove => Own.SocketStatusChanged.Remove(value);
    }

    public static float TimeoutSec => Own.TimeoutSec;
    public static bool Initialized => Own.Covey != null;
    public static bool Connected => Own.Socket is { IsOpen: true };

    /// <summary>The rooms that were entered on this connection. A room that was entered by force is listed again.</summary>
    public static IReadOnlyList<string> EnteredTeamList => Own.EnteredTeamList;

    /// <summary>True while the client is connected, or tries to connect.</summary>
    internal static bool HasSocket => Own.Socket != null;

    private static State Own => Run.State<State>();

    /// <summary>Sets the hooks, without connecting. From now on, no request to the server uses a proxy.</summary>
    public static void Init(Covey covey)
    {
        if (covey == null)
        {
            Debugger.Log($"{Name} :: Init failed, covey is null");
            throw new ArgumentException("covey is null");
        }

        Debugger.Log($"{Name} :: Init ChatServerURL : {covey.ChatServerURL}");
        Own.Covey = covey;
        Run.Outside.IsOwnServerDirect = true;
    }

    /// <summary>Connects to the server. Returns false after the time-out, but keeps trying, and the next call waits for that.</summary>
    public static async Task<bool> ConnectAsync()
    {
        var own = Own;
        if (Connected)
        {
            Debugger.Log($"{Name} :: ConnectAsync : passed, already connected");
            return true;
        }

        if (own.IsConnecting)
        {
            Debugger.Warning($"{Name} :: ConnectAsync : cancelled, already connecting");
            return false;
        }

        own.IsConnecting = true;
        try
        {
            InitSocketIO();
            await Wait.Until(() => Connected || !HasSocket, TimeoutSec);
            return Connected ? true : throw new TimeoutException();
        }
        catch (Exception error)
        {
            Debugger.Log($"{Name} :: ConnectAsync, error : {error}");
            return false;
        }
        finally
        {
            own.IsConnecting = false;
        }
    }

    public static Task<bool> DisconnectAsync() => Task.FromResult(DisposeSocketIO());

    public static void ClearAllCache()
    {
        Own.IsRegistered = false;
        ClearTeamChatCache();
    }

    public static void ClearTeamChatCache()
    {
        Own.EnteredTeamList.Clear();
        Own.IsChatLogUpdated = false;
    }

    private static void InitSocketIO()
    {
        var covey = Own.Covey ?? throw new InvalidOperationException("InitSocketIO must be called after Init");
        if (HasSocket)
        {
            Debugger.Warning($"{Name} :: InitSocketIO socketManager is not null");
            return;
        }

        if (covey.MyUserId == "")
            throw new InvalidOperationException("InitSocketIO UserId is null or empty");

        Own.Socket = new ChatSocket($"{covey.ChatServerURL}/socket/", () => covey.SessionKey, TimeoutSec, OnSocketChanged, Receive);
        Own.Socket.Failed += why => Debugger.Warning($"{Name} :: OnError, Not Critical error : {why}");
        Own.Socket.KeyRefused += OnKeyRefused;
        Own.Socket.Open().Forget();
    }

    private static bool DisposeSocketIO()
    {
        var own = Own;
        if (own.Socket == null)
        {
            Debugger.Log($"{Name} :: DisconnectAsync : passed, already disconnected");
            return true;
        }

        // Closing the socket notifies the listeners, and one of them may disconnect too.
        if (own.IsDisconnecting)
        {
            Debugger.Warning($"{Name} :: DisconnectAsync : cancelled, already disconnecting");
            return false;
        }

        own.IsDisconnecting = true;
        try
        {
            own.Socket.Close();
            return true;
        }
        catch (Exception error)
        {
            Debugger.Log($"{Name} :: DisconnectAsync, error : {error}");
            return false;
        }
        finally
        {
            // Clear the state for the next socket, even if closing this one has failed.
            (own.Socket, own.IsDisconnecting) = (null, false);
            ClearAllCache();
        }
    }

    private static void OnSocketChanged(bool isOpen)
    {
        Debugger.Assert(!isOpen || Own.Socket?.Sid is { Length: > 0 }, $"{Name} :: OnConnected : sid is null");
        Debugger.Log(isOpen ? $"{Name} :: OnConnected sid : {Own.Socket?.Sid}" : $"{Name} :: OnDisconnected");
        Own.SocketStatusChanged.Handlers?.Invoke(isOpen ? SocketStatusEvent.Connected : SocketStatusEvent.Disconnected);
    }

    private static void OnKeyRefused()
    {
        if (OrrinHelper.CurrentState == LoginState.SessionExpired)
            return;

        Debugger.Error($"{Name} :: OnError, error : {ResponseMessages.SessionExpired}");
        OrrinHelper.SetSessionExpire();
    }

    /// <summary>Sends an event once. Returns true if the socket has taken it, which does not mean that the server accepts it.</summary>
    private static async Task<bool> EmitStringAsJsonAsync(string eventName, object payload)
    {
        var own = Own;
        if (own.Socket is not { } socket)
            return false;

        Debugger.Log($"{Name} :: EmitStringAsJSONAsync eventType:{eventName}");
        try
        {
            // If the socket was replaced, do not send this on the new one, which may belong to another account.
            await Wait.Until(() => own.Socket != socket || (socket.IsOpen && own.IsRegistered) || LockOut.IsOver, TimeoutSec);
            if (!socket.IsOpen || !own.IsRegistered)
                throw new TimeoutException();

            return socket.Emit(eventName, payload);
        }
        catch (Exception error)
        {
            Debugger.Log($"{Name} :: EmitStringAsJSONAsync eventType:{eventName}, error:{error.Message}");
            return false;
        }
    }
}
