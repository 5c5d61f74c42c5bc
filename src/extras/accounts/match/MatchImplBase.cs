/*
 * Runs a match as a state machine: open, both players ready, play, finish, then an agreed rematch
 * or a close. The game's calls enter through Open, Ready, Fin, ReMatch and Close, and a subclass
 * carries them out through the three Impl methods. What arrives comes back through OnOpenInternal
 * and OnRecvInternal. Ready and rematch need both sides, in either order, so whichever half comes
 * second completes the step. The state is kept per run, while the waiting callbacks belong to the
 * instance.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Matches;

/// <summary>The rules of a match, whatever carries its messages.</summary>
/// <remarks>A call of the game that is out of turn is logged and goes on. A message that is out of turn is logged and dropped.</remarks>
public abstract class MatchImplBase
{
    /// <summary>
    /// Kept because the opponent's READY may arrive before the local player is ready; Ready then
    /// hands it to the callback.
    /// </summary>
    private object? opponentReadyMessage;
    /// <summary>
    /// Each waits for one answer. Close answers a pending open with false, but drops a pending
    /// rematch without calling it.
    /// </summary>
    private Action<bool>? openCallback, rematchCallback;
    private Action<Match.User, object?>? readyCallback;

    public event Action<object>? OnRecv, OnFin;
    public event Action<bool>? OnClose;

    /// <summary>
    /// The order counts: Ready compares with &gt; to require a state after OPEN.
    /// </summary>
    public enum STATE { NONE, OPEN, OPENED, READY, PLAY, FIN, REMATCH }

    public sealed class ReadyPacket
    {
        public object? userData, message;
    }

    private sealed class Shared
    {
        public STATE State;
    }

    /// <summary>The state of the match. All implementations share it.</summary>
    public static STATE State
    {
        get => Run.State<Shared>().State;
        private set
        {
            Debugger.Log($"Match101.Set state called : {State}->{value}");
            Run.State<Shared>().State = value;
        }
    }

    /// <summary>
    /// The callback and the state are set before OpenImpl, because an implementation may finish at
    /// once, and OnOpenInternal expects both.
    /// </summary>
    internal void Open(int gameVariant, Action<bool> callback)
    {
        Debugger.Assert(State == STATE.NONE, $"Match101.Open state:{State}");
        Debugger.Assert(callback != null);
        openCallback = callback;
        State = STATE.OPEN;
        OpenImpl(gameVariant, callback);
    }

    /// <summary>
    /// Announces the local player. If the opponent was ready first, the state passes through READY
    /// to PLAY here; otherwise it stays READY, and ReceiveReady starts the play when the opponent's
    /// message comes.
    /// </summary>
    internal void Ready(object? userData, object? pkt, Action<Match.User, object?> callback)
    {
        Debugger.Assert(State > STATE.OPEN, $"Match101.Ready state:{State}");
        Debugger.Log($"Match101.Ready called {State}");
        Match.Me?.userData = userData;
        Match.Me?.ready = true;
        Send(PACKET.READY, new ReadyPacket { userData = userData, message = pkt });
        State = STATE.READY;
        readyCallback = callback;
        if (Match.Opponent is not { ready: true } opponent)
            return;

        State = STATE.PLAY;
        // The callback runs after Ready has returned. The field is read only when the frame comes,
        // so a Close before then cancels the call.
        TaskManager.DoNextFrame(() => Take(ref readyCallback)?.Invoke(opponent, opponentReadyMessage));
    }

    internal void Send(PACKET cmd, object msg)
    {
        Debugger.Log($"Match101.Send : cmd({(int)cmd}), msg type{msg.GetType().Name}");
        SendInternalImpl(cmd, msg);
    }

    /// <summary>
    /// Only the master ends a match. On the other side this sends a REQFIN and changes no state;
    /// the master answers by calling Fin with the same payload, and the FIN that comes back ends
    /// the match there too.
    /// </summary>
    internal void Fin(object pkt)
    {
        Debugger.Assert(State == STATE.PLAY, $"Match101.Fin state is not PLAY : {State}");
        Debugger.Log($"Match101.Fin isMaster({Match.IsMaster}), pkt({pkt.GetType().Name})");
        Send(Match.IsMaster ? PACKET.FIN : PACKET.REQFIN, pkt);
        if (!Match.IsMaster)
            return;

        MayFinish();
        Finish(pkt);
    }

    internal void ReMatch(bool answer, Action<bool> callback)
    {
        Debugger.Assert(State == STATE.FIN);
        Debugger.Log($"Match101.ReMatch , state {State}");
        State = STATE.REMATCH;
        // An answer must be above zero, since SettleRematch takes zero or null as not yet
        // answered.
        int mine = answer ? Match.User.Yes : Match.User.No;
        Match.Me?.rematchAnswer = mine;
        rematchCallback = callback;
        Send(PACKET.REMATCH, mine);
        SettleRematch();
    }

    protected internal void Close(bool opponent)
    {
        Debugger.Log($"Match101.Close called {State}");
        if (State == STATE.NONE)
            return;

        // The state is cleared before any callback runs, so a listener that calls Close again
        // returns at the check above, and one that calls Open finds NONE.
        Run.State<Shared>().State = STATE.NONE;
        (readyCallback, rematchCallback) = (null, null);
        Take(ref openCallback)?.Invoke(false);
        OnClose?.Invoke(opponent);

        // A listener may have opened the next match, which must not be closed here.
        if (State == STATE.NONE)
            CloseImpl(opponent);
    }

    /// <summary>Opens the match. The override must end by calling <see cref="OnOpenInternal"/>, which calls the callback.</summary>
    protected virtual void OpenImpl(int gameVariant, Action<bool>? callback) => Debugger.Assert(false, "MatchImplBase.OpenImpl called");

    protected virtual void CloseImpl(bool opponent) => Debugger.Assert(false, "MatchImplBase.CloseImpl called");
    protected virtual void SendInternalImpl(PACKET cmd, object msg) => Debugger.Assert(false, "MatchImplBase.SendInternalImpl called");

    /// <summary>
    /// The state moves on before the callback runs, so the callback can call Ready after a success,
    /// or Open again after a failure.
    /// </summary>
    protected void OnOpenInternal(bool success)
    {
        Debugger.Assert(State == STATE.OPEN, $"Match101.OnOpenInternal state: {State}");
        Debugger.Assert(openCallback != null, "MatchImplBase.OnOpenInternal : openCallback is null");
        if (State != STATE.OPENED)
            State = success ? STATE.OPENED : STATE.NONE;

        Take(ref openCallback)?.Invoke(success);
    }

    /// <summary>
    /// The payload's type follows from the command: READY needs a ReadyPacket and REMATCH an int,
    /// or the cast throws.
    /// </summary>
    protected void OnRecvInternal(PACKET cmd, object msg)
    {
        Debugger.Log($"Match101.OnRecvInternal : {cmd}");
        switch (cmd)
        {
            case PACKET.READY:
                ReceiveReady((ReadyPacket)msg);
                break;
            case PACKET.PLAY:
                OnRecv?.Invoke(msg);
                break;
            case PACKET.FIN:
                // Only the side that is not master obeys a FIN, and only once, because Finish
                // leaves PLAY.
                if (Holds(!Match.IsMaster) && MayFinish())
                    Finish(msg);
                break;
            case PACKET.REQFIN:
                ReceiveFinishRequest(msg);
                break;
            case PACKET.REMATCH:
                ReceiveRematch((int)msg);
                break;
            default:
                Debugger.Assert(false, $"Match101.OnReceive Unknown command : {(int)cmd}");
                break;
        }
    }

    private static bool Holds(bool condition, string complaint = "")
    {
        Debugger.Assert(condition, complaint);
        return condition;
    }

    // Clears the field before the callback runs, because the callback may set the next one.
    private static T? Take<T>(ref T? callback) where T : Delegate => Interlocked.Exchange(ref callback, null);

    private static bool MayFinish() => Holds(State == STATE.PLAY, $"Match101.FinInternal state is not PLAY : {State}");

    /// <summary>
    /// The state changes first, so a listener of OnFin can call ReMatch, which expects FIN.
    /// </summary>
    private void Finish(object message)
    {
        State = STATE.FIN;
        OnFin?.Invoke(message);
    }

    private void ReceiveReady(ReadyPacket packet)
    {
        var (me, opponent) = (Match.Me, Match.Opponent);
        // The checks stop at the first failure, so me is not null by the time its ready flag is
        // read.
        if (!Holds(me != null, "OnRealTimeMessageReceived.PACKET.READY me null")
            || !Holds(opponent != null, "OnRealTimeMessageReceived.PACKET.READY opponent null")
            || !Holds(State is STATE.OPENED or STATE.READY, $"OnRealTimeMessageReceived opened nor ready{State}")
            || !Holds(!me!.ready || readyCallback != null, "OnRealTimeMessageReceived.readycallback is null"))
            return;

        (opponent!.ready, opponent.userData, opponentReadyMessage) = (true, packet.userData, packet.message);
        // The opponent was first: the message stays stored and the state is left alone until Ready
        // is called.
        if (!me.ready)
            return;

        State = STATE.PLAY;
        Take(ref readyCallback)?.Invoke(opponent, packet.message);
    }

    private void ReceiveFinishRequest(object message)
    {
        if (!Holds(Match.IsMaster))
            return;

        // If both sides finish at about the same time, the master may already be in FIN when the
        // request arrives. It is then only logged, since the master's own FIN ends the match for
        // the other side.
        if (State == STATE.PLAY)
            Fin(message);
        else
            Debugger.Warning($"Match101.OnRealTimeMessageReceived : packet.reqfin dupplicated{State}");
    }

    /// <summary>
    /// FIN is accepted as well as REMATCH, because the opponent may answer before the local player
    /// does.
    /// </summary>
    private void ReceiveRematch(int answer)
    {
        if (!Holds(State is STATE.FIN or STATE.REMATCH) || !Holds(
            answer is Match.User.Yes or Match.User.No, $"MatchImplBase.OnRecv[Packet.REMATCH] Recieve message must 1 or 2,msg is{answer}"))
            return;

        Match.Opponent?.rematchAnswer = answer;
        SettleRematch();
    }

    private void SettleRematch()
    {
        // Goes on only when both answers are present. They are copied here, so the result below
        // does not depend on what InitUser does to the users.
        if ((Match.Me?.rematchAnswer, Match.Opponent?.rematchAnswer) is not ( > 0 and var mine, > 0 and var theirs))
            return;

        // The connection stays open even after a No, and the state returns to OPENED, from which
        // Ready can start another round. The callback gets true only for two Yes answers.
        State = STATE.OPENED;
        Match.InitUser();
        Take(ref rematchCallback)?.Invoke(mine == Match.User.Yes && theirs == Match.User.Yes);
    }
}
