using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Rewards;

/// <summary>The daily puzzles of a month in a certain year. Months and days count from 1.</summary>
public readonly record struct DailyMonth(int Year, int Number)
{
    /// <summary>How many days of the month have a puzzle. That of 29 February is left out if the year has no such day.</summary>
    public int Days => Math.Min(DateTime.DaysInMonth(Year, Number), Levels.Length);

    public int ClearCount => Levels.Take(Days).Count(IsCleared);
    public string Name => CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(Number);

    private Data.Level[] Levels => Root.Data.daily.ElementAtOrDefault(Number - 1)?.levels ?? [];

    public Data.Level? Puzzle(int day) => Levels.Take(Days).ElementAtOrDefault(day - 1);
    public bool IsCleared(int day) => IsCleared(Puzzle(day));
    public DateOnly Date(int day) => new(Year, Number, day);

    private static bool IsCleared(Data.Level? puzzle) => puzzle?.record.state == ProgressState.Cleared;
}
