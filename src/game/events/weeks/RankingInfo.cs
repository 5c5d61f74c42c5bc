using Newtonsoft.Json;

namespace Lexiglade.Events;

/// <summary>One row of the weekly ranking. Made-up rivals have no id.</summary>
[method: JsonConstructor]
public sealed record RankingInfo(string? id, long score, string name)
{
    public RankingInfo() : this(Run.Random.NewGuid().ToString(), 0, "") { }
}
