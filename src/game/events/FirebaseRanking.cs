namespace Lexiglade.Events;

/// <summary>The weekly ranking of the weekend game. The game holds no ranking weeks so far.</summary>
public static class FirebaseRanking
{
    /// <summary>The week that is held, and its rows: none, unless a test puts them here.</summary>
    internal sealed class State
    {
        public readonly Dictionary<string, RankingInfo> Rows = [];
        public int Week = FirebaseRankingDate.NotStarted;
    }

    public static bool Initialized => rankingInfos.Count > 0;
    public static bool GroupInitializing => false;
    public static IReadOnlyDictionary<string, RankingInfo> rankingInfos => Held.Rows;

    internal static State Held => Run.State<State>();

    /// <summary>The number of the running week; 0 or less when none runs.</summary>
    public static int GetRankingIndex() => Held.Week;

    public static void InitializeFirebaseDatabase() { }
    public static void CheckRanking() { }
    public static void WriteScore(int score) { }
    public static void ResetRankingIndex() { }
    public static Task<ErrorReason> DeleteRanking() => Task.FromResult(ErrorReason.Ok);
}
