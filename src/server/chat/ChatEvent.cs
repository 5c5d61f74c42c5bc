using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>An event that a client sent, with its sender's standing in the team that it names.</summary>
/// <param name="Sender">Their place in that team, or their request to it.</param>
internal sealed record ChatEvent(ChatLine Line, JObject Payload, string TeamId, Member? Sender)
{
    public string UserId => Line.UserId;
    public Rank Rank => Sender?.Rank ?? Rank.None;

    /// <summary>The place in that team which the sender has just given up.</summary>
    public Member? Former => Line.Former?.TeamId == TeamId ? Line.Former : null;

    /// <summary>A member that is no text counts as missing.</summary>
    public string? this[string name] => TextOf(Payload, name);

    public static string? TextOf(JObject payload, string name) => (payload[name] as JValue)?.Value as string;
}
