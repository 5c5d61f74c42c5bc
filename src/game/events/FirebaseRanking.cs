using System.Collections.Immutable;

namespace Lexiglade.Events;

/// <summary>The weekly ranking of the weekend game. The game holds no ranking weeks so far.</summary>
public static class FirebaseRanking
{
    internal const int NoWeek = int.MinValue;

    public static bool Initialized => false;
    public static bool GroupInitializing => false;
    public static IReadOnlyDictionary<string, RankingInfo> rankingInfos => ImmutableDictionary<string, RankingInfo>.Empty;

    /// <summary>The number of the running week; 0 or less when none runs.</summary>
    public static int GetRankingIndex() => NoWeek;

    public static void InitializeFirebaseDatabase() { }
    public static void CheckRanking() { }
    public static void ResetRankingIndex() { }
    public static void WriteScore(long score) { }
}
