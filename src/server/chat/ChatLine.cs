using System.Text;

namespace Lexiglade.Server;

/// <summary>One connection of a player to the chat. It is only kept in memory, so the clients connect again after a restart.</summary>
internal sealed class ChatLine(string userId, string from, long opened)
{
    public string Id { get; } = Secrets.NewId();
    public string UserId => userId;

    /// <summary>The network address that opened the connection. See <see cref="Call.From"/>.</summary>
    public string From => from;

    /// <summary>The packets for the next poll.</summary>
    public StringBuilder Outbox { get; } = new();

    /// <summary>The members who have sent hearts that the client may not have received yet.</summary>
    public List<Member> Hearts { get; } = [];

    /// <summary>How many of <see cref="Hearts"/> were in the last reply. The next poll confirms that they have arrived.</summary>
    public int HeartsSent { get; set; }

    /// <summary>When the last pong arrived, as a timestamp.</summary>
    public long LastPong { get; set; } = opened;

    public bool IsPinged { get; set; }
    public bool IsConnected { get; set; }
    public bool IsOver { get; set; }
    public int Polls { get; set; }

    /// <summary>The teams whose rooms the client has entered. This gives no rights, which are checked for each event.</summary>
    public HashSet<string> Rooms { get; } = [];

    /// <summary>The place in a team that the player has just left, until the client leaves that team's room.</summary>
    public Member? Former { get; set; }

    public bool HasAnnouncedLeaving { get; set; }
}
