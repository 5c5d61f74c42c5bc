namespace Lexiglade.Device;

/// <summary>Stands in for the game service's matches. Connects two runs with the same <see cref="Lobby"/>.</summary>
public static class Rooms
{
    private const double SecondsAlone = 3;

    private sealed class State
    {
        public Lobby.Seat? Seat;
        public IRoomListener? Listener;
    }

    public static bool IsRoomConnected => Participants.Count > 0;
    public static Participant? Self => Own.Seat?.Who;

    /// <summary>The player who came first is at the start.</summary>
    public static IReadOnlyList<Participant> Participants => Own.Seat?.Pair ?? [];

    private static State Own => Run.State<State>();

    /// <summary>Looks for an opponent with the same variant. Leaves an earlier room, whose events end.</summary>
    public static void CreateQuickGame(int variant, IRoomListener listener)
    {
        LeaveRoom();
        (Own.Seat, Own.Listener) = (Run.Outside.Mode<GameServiceMode>().Lobby.Enter(variant), listener);
        Attend(Own.Seat, listener).Forget();
    }

    public static void SendMessageToAll(byte[] data)
    {
        byte[] copy = [.. data];
        if (Own.Seat is { } seat)
            seat.Lobby.Send(seat, other => other.OnRealTimeMessageReceived(isReliable: true, seat.Who.ParticipantId, copy));
    }

    public static void LeaveRoom()
    {
        if (Own is not { Seat: { } seat, Listener: { } listener })
            return;

        Own.Seat = null;
        seat.Lobby.Leave(seat, other => other.OnParticipantLeft(seat.Who));
        Answer.Later(() =>
        {
            // The player may have entered another room by now. The listener would then think that the new room has ended.
            if (Own.Seat == null)
                listener.OnLeftRoom();
        });
    }

    private static async Task Attend(Lobby.Seat seat, IRoomListener listener)
    {
        using var ending = Run.Ending.Register(() => seat.Lobby.Leave(seat, other => other.OnPeersDisconnected([seat.Who.ParticipantId])));
        double deadline = Run.Clock.UnscaledTime + SecondsAlone;
        while (Own.Seat == seat)
        {
            await Wait.NextFrame;
            while (Own.Seat == seat && seat.Events.TryDequeue(out var news))
                Log.Guard(news, listener);

            if (Run.Clock.UnscaledTime < deadline || !seat.Lobby.GiveUp(seat))
                continue;

            Own.Seat = null;
            listener.OnRoomConnected(false);
        }
    }
}
