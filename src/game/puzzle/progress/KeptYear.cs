namespace Lexiglade.Puzzle;

/// <summary>The progress of another year. See <see cref="YearlyProgress"/>.</summary>
/// <param name="States">The <see cref="ProgressState"/> of each level, by pack.</param>
/// <param name="Entries">All else that the store held for that year, by key.</param>
internal sealed record KeptYear(int Year, int[]?[]? States, Dictionary<string, object>? Entries)
{
    internal bool IsEmpty => Entries is not { Count: > 0 } && (States ?? []).All(pack => (pack ?? []).All(state => state == ProgressState.Locked));

    /// <summary>A level that is missing, or has no known state, is locked.</summary>
    public static int StateIn(int[]?[]? states, int pack, int level) =>
        states?.ElementAtOrDefault(pack)?.ElementAtOrDefault(level) is int state and (ProgressState.Open or ProgressState.Cleared)
            ? state
            : ProgressState.Locked;
}
