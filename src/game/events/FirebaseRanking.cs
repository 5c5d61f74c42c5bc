namespace Lexiglade.Events;

/// <summary>The weekly ranking of the weekend game. The game holds no ranking weeks so far.</summary>
public static class FirebaseRanking
{
    private const int NoWeek = int.MinValue;

    /// <summary>The number of the running week; 0 or less when none runs.</summary>
    public static int GetRankingIndex() => NoWeek;
}
