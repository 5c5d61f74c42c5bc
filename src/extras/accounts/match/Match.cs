namespace Lexiglade.Matches;

/// <summary>A match of one against one: open it, get ready, exchange messages, finish, and perhaps play again.</summary>
/// <remarks>
/// Before a match, declare the types of its messages with <see cref="MatchWire.Declare"/>, and call <see cref="SetActive"/>.
/// </remarks>
public static class Match
{
    public sealed class User
    {
        public const int NoAnswer = 0, Yes = 1, No = 2;

        public object? userData;
        public bool ready;
        public int rematchAnswer;
    }

    private sealed class State
    {
        public Action<object>? Sent, Received, Finished;
        public Action<bool>? Closed;
        public User? Me, Opponent;
        public bool IsMaster;
        public int GameVariant;
        public MatchImplBase? Impl;
    }

    public static event Action<object> OnSend { add => Own.Sent += value; remove => Own.Sent -= value; }
    public static event Action<object> OnRecv { add => Own.Received += value; remove => Own.Received -= value; }
    public static event Action<object> OnFin { add => Own.Finished += value; remove => Own.Finished -= value; }

    /// <summary>The argument is true if the opponent has closed the match.</summary>
    public static event Action<bool> OnClose { add => Own.Closed += value; remove => Own.Closed -= value; }

    public static User? Me => Own.Me;
    public static User? Opponent => Own.Opponent;

    /// <summary>Whether this side decides when the match is finished.</summary>
    public static bool IsMaster => Own.IsMaster;

    public static int gameVariant => Own.GameVariant;
    public static string? TypeName => Impl.GetType().FullName;
    public static bool IsOpen => MatchImplBase.State > MatchImplBase.STATE.OPEN;

    private static State Own => Run.State<State>();
    private static MatchImplBase Impl => Own.Impl ?? throw new InvalidOperationException("No implementation of the match is active.");

    public static void SetActive(MatchImplBase impl)
    {
        Debugger.Log($"Match.SetActive : {impl.GetType().FullName}");
        if (Own.Impl is { } previous)
        {
            previous.OnRecv -= TellReceived;
            previous.OnFin -= TellFinished;
            previous.OnClose -= TellClosed;
        }

        Own.Impl = impl;
        impl.OnRecv += TellReceived;
        impl.OnFin += TellFinished;
        impl.OnClose += TellClosed;
    }

    public static void Open(int gameVariant, Action<bool> callback) => Impl.Open(Own.GameVariant = gameVariant, callback);

    /// <param name="callback">Gets the opponent and their ready message, once both are ready.</param>
    public static void Ready(object? userData, object? pkt, Action<User, object?> callback) => Impl.Ready(userData, pkt, callback);

    public static void Send(object msg)
    {
        Impl.Send(PACKET.PLAY, msg);
        Own.Sent?.Invoke(msg);
    }

    /// <summary>The master finishes; the other side asks the master to.</summary>
    public static void Fin(object pkt) => Impl.Fin(pkt);

    /// <param name="callback">Gets true when both have said yes.</param>
    public static void ReMatch(bool answer, Action<bool> callback) => Impl.ReMatch(answer, callback);

    public static void Close(bool opponent = false) => Impl.Close(opponent);

    /// <summary>Makes both players unready and undecided; their data stays.</summary>
    public static void InitUser()
    {
        foreach (var user in new[] { Me, Opponent })
        {
            Debugger.Assert(user != null, "Match101.InitUser :: Me. is null");
            user?.ready = false;
            user?.rematchAnswer = User.NoAnswer;
        }
    }

    internal static void SeatPlayers(bool isMaster) => (Own.Me, Own.Opponent, Own.IsMaster) = (new User(), new User(), isMaster);

    private static void TellReceived(object message) => Own.Received?.Invoke(message);
    private static void TellFinished(object message) => Own.Finished?.Invoke(message);
    private static void TellClosed(bool opponent) => Own.Closed?.Invoke(opponent);
}
