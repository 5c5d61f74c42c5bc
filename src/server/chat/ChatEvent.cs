using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>An event from a client, with the sender's place in the team that the event names.</summary>
/// <param name="Sender">The sender's place in that team, or their request to join it. Null if there is neither.</param>
internal sealed record ChatEvent(ChatLine Line, JObject Payload, string TeamId, Member? Sender)
{
    public string UserId => Line.UserId;
    public Rank Rank => Sender?.Rank ?? Rank.None;

    /// <summary>The sender's place in that team, if they have just left it.</summary>
    public Member? Former => Line.Former?.TeamId == TeamId ? Line.Former : null;

    /// <summary>Returns a text of the event's data. Null if it is missing, or is no text.</summary>
    public string? this[string name] => TextOf(Payload, name);

    public static string? TextOf(JObject payload, string name) => (payload[name] as JValue)?.Value as string;
}
