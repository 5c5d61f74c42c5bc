using System.Text;

namespace Lexiglade.Server;

/// <summary>One connection of a player to the chat. It lives in memory only: after a restart the clients connect anew.</summary>
internal sealed class ChatLine(string userId, string from, long opened)
{
    public string Id { get; } = Secrets.NewId();
    public string UserId => userId;

    /// <summary>The address that opened it: see <see cref="Call.From"/>.</summary>
    public string From => from;

    /// <summary>The packets that wait for its next poll.</summary>
    public StringBuilder Outbox { get; } = new();

    /// <summary>The givers of the hearts that the client may not have received yet.</summary>
    public List<Member> Hearts { get; } = [];

    /// <summary>How many of <see cref="Hearts"/> went out with the last reply. The next poll confirms them.</summary>
    public int HeartsSent { get; set; }

    /// <summary>The timestamp of its last pong.</summary>
    public long Heard { get; set; } = opened;

    public bool IsPinged { get; set; }
    public bool IsConnected { get; set; }
    public bool IsOver { get; set; }
    public int Polls { get; set; }

    /// <summary>The teams whose rooms it has entered. That gives no right: those are looked up each time.</summary>
    public HashSet<string> Rooms { get; } = [];

    /// <summary>The place that its player has just given up, until the line leaves that room.</summary>
    public Member? Former { get; set; }

    public bool HasSaidFarewell { get; set; }
}
