using Lexiglade.Puzzle;

namespace Lexiglade.Events;

/// <summary>The calendar of the weekly ranking.</summary>
public static class FirebaseRankingDate
{
    public static DateTime GetRankingNow() => ServerTimeRef.GetServerTime();

    public static int GetRankingIndexByNow() => FirebaseRanking.Held.Week;

    /// <summary>The start of a ranking week; the smallest date for a week that is not held, which so far is every one.</summary>
    public static DateTime GetRankingStartTime(int index) => FirebaseRanking.Held.Start;

    public static DateTime GetRankingEndTime(int index) => FirebaseRanking.Held.End;
}
