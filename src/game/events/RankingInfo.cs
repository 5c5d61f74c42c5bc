namespace Lexiglade.Events;

/// <summary>One row of the weekly ranking.</summary>
public sealed record RankingInfo(string? id, long score, string name);
