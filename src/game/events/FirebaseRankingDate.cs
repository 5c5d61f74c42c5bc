using Lexiglade.Puzzle;

namespace Lexiglade.Events;

/// <summary>The calendar of the weekly ranking.</summary>
public static class FirebaseRankingDate
{
    public static DateTime GetRankingNow() => ServerTimeRef.GetServerTime();

    public static int GetRankingIndexByNow() => FirebaseRanking.NoWeek;

    /// <summary>The start of a ranking week; the smallest date for a week that is not held, which so far is every one.</summary>
    public static DateTime GetRankingStartTime(int index) => DateTime.MinValue;

    public static DateTime GetRankingEndTime(int index) => DateTime.MinValue;
}
