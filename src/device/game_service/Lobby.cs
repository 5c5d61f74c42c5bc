using System.Collections.Concurrent;

namespace Lexiglade.Device;

/// <summary>Pairs runs that wait for a match. They may be on different threads, so each only adds to the other's queue.</summary>
public sealed class Lobby
{
    private readonly Lock gate = new();
    private readonly List<Seat> waiting = [];
    private int visitors;

    internal sealed class Seat(Lobby lobby, Participant who, int variant)
    {
        public Lobby Lobby => lobby;
        public Participant Who => who;
        public int Variant => variant;
        public ConcurrentQueue<Action<IRoomListener>> Events { get; } = new();

        /// <summary>The two players of the match, in the order in which they came. Empty until the second player has come.</summary>
        public Participant[] Pair { get; set; } = [];

        public Seat? Other { get; set; }
    }

    internal Seat Enter(int variant)
    {
        lock (gate)
        {
            string number = FormattableString.Invariant($"{++visitors}");
            var seat = new Seat(this, new Participant($"p{number}", $"Player {number}"), variant);
            if (waiting.Find(other => other.Variant == variant) is not { } first)
            {
                waiting.Add(seat);
                return seat;
            }

            waiting.Remove(first);
            first.Pair = seat.Pair = [first.Who, seat.Who];
            Introduce(first, seat);
            Introduce(seat, first);
            return seat;
        }
    }

    /// <summary>Stops waiting. Returns false if another player has joined in the meantime.</summary>
    internal bool GiveUp(Seat seat)
    {
        lock (gate)
            return waiting.Remove(seat);
    }

    internal void Send(Seat from, Action<IRoomListener> news)
    {
        lock (gate)
            from.Other?.Events.Enqueue(news);
    }

    internal void Leave(Seat seat, Action<IRoomListener> farewell)
    {
        lock (gate)
        {
            waiting.Remove(seat);
            Send(seat, farewell);
            seat.Other?.Other = null;
            seat.Other = null;
        }
    }

    private static void Introduce(Seat seat, Seat other)
    {
        seat.Other = other;
        seat.Events.Enqueue(listener => listener.OnRoomSetupProgress(100));
        seat.Events.Enqueue(listener => listener.OnPeersConnected([other.Who.ParticipantId]));
        seat.Events.Enqueue(listener => listener.OnRoomConnected(true));
    }
}
