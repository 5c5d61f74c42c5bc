/*
 * Plays a match over a real-time room: it passes itself to Rooms as the listener, and the room's
 * callbacks drive the state kept by MatchImplBase. OpenImpl only requests a room; the outcome
 * arrives later in OnRoomConnected, which seats the players and then reports through
 * OnOpenInternal. Messages travel as bytes that MatchWire writes and reads. A departing opponent
 * closes the match with true, leaving the room oneself with false.
 */
using Lexiglade.Device;

namespace Lexiglade.Matches;

/// <summary>A match in a room of the game service.</summary>
public sealed class MatchGPGS101 : MatchImplBase, IRoomListener
{
    /// <summary>Opens the match after a sign-in, always with variant 0.</summary>
    public void OnAuthenticated(bool success)
    {
        Debugger.Log($"MatchGPGS101.OnAuthenticated : {success}");
        Debugger.Assert(State == STATE.OPEN, $"MatchGPGS101.OnAuthenticated state:{State}");
        if (success)
            Rooms.CreateQuickGame(variant: 0, this);
        else
            OnOpenInternal(false);
    }

    public void OnRoomSetupProgress(float percent) => Debugger.Log($"MatchGPGS101.OnRoomSetupProgress : {percent}");
    public void OnPeersConnected(string[] participantIds) => Debugger.Log($"MatchGPGS101.OnPeersConnected : {participantIds.Length}");

    public void OnRoomConnected(bool success)
    {
        Debugger.Log($"MatchGPGS101.OnRoomConnected : {success}");
        // A result that comes when the match is no longer opening must not seat new players or
        // report a second opening.
        if (State != STATE.OPEN)
            return;

        if (success)
        {
            string[] ids = [.. Rooms.Participants.Select(each => each.ParticipantId)];
            string? self = Rooms.Self?.ParticipantId;
            Debugger.Assert(ids.Length == 2, $"MatchGPGS101.OnRoomConencted participant length not 2: {ids.Length}");
            Debugger.Assert(ids.Take(2).Contains(self), $"MatchGPGS101.OnRoomConencted any match {self},{string.Join(',', ids)}");
            // The first participant is master: with ids [a, b], a gets true and b false. Both
            // sides need the same order, or they could both be master.
            Match.SeatPlayers(isMaster: ids.FirstOrDefault() == self);
            Debugger.Log($"MatchGPGS101.OnRoomConencted IsMaster set : {Match.IsMaster}");
        }

        OnOpenInternal(success);
    }

    public void OnRealTimeMessageReceived(bool isReliable, string senderId, byte[] data)
    {
        // Empty data gives command 0 instead of an exception. A payload that reads as null is
        // dropped.
        var cmd = (PACKET)data.FirstOrDefault();
        Debugger.Log(
            $"MatchGPGS101.OnRealTimeMessageReceived : cmd({cmd}) isReliable({isReliable}) senderId({senderId}) dateLen({data.Length})");
        if (MatchWire.Read(data) is { } payload)
            OnRecvInternal(cmd, payload);
    }

    public void OnParticipantLeft(Participant participant)
    {
        Debugger.Log($"MatchGPGS101.OnParticipantLeft : {participant.DisplayName}");
        Close(opponent: true);
    }

    public void OnPeersDisconnected(string[] participantIds)
    {
        Debugger.Log($"MatchGPGS101.OnPeersDisconnected : {participantIds.Length}");
        Close(opponent: true);
    }

    public void OnLeftRoom()
    {
        Debugger.Log("MatchGPGS101.OnLeftRoom");
        // CloseImpl leaves the room too, so this check keeps a closed match from closing again.
        if (State != STATE.NONE)
            Close(opponent: false);
    }

    protected override void OpenImpl(int gameVariant, Action<bool>? callback)
    {
        if (Rooms.IsRoomConnected)
            Rooms.LeaveRoom();

        Rooms.CreateQuickGame(gameVariant, this);
    }

    protected override void SendInternalImpl(PACKET cmd, object msg) => Rooms.SendMessageToAll(MatchWire.Write(cmd, msg));

    protected override void CloseImpl(bool opponent)
    {
        Debugger.Log("MatchGPGS101.CloseImpl called");
        Rooms.LeaveRoom();
    }
}
