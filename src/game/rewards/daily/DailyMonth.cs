using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Rewards;

/// <summary>A month of daily puzzles as one year has it. Months and days count from 1.</summary>
public readonly record struct DailyMonth(int Year, int Number)
{
    /// <summary>The content has a 29 February, which only a leap year offers.</summary>
    public int Days => Math.Min(DateTime.DaysInMonth(Year, Number), Levels.Length);

    public int ClearCount => Levels.Take(Days).Count(IsCleared);
    public string Name => CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(Number);

    private Data.Level[] Levels => Root.Data.daily.ElementAtOrDefault(Number - 1)?.levels ?? [];

    public Data.Level? Puzzle(int day) => Levels.Take(Days).ElementAtOrDefault(day - 1);
    public bool IsCleared(int day) => IsCleared(Puzzle(day));
    public DateOnly Date(int day) => new(Year, Number, day);

    private static bool IsCleared(Data.Level? puzzle) => puzzle?.record.state == ProgressState.Cleared;
}
