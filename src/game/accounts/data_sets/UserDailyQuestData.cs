using Lexiglade.Puzzle;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The progress of the daily puzzles in the cloud save: for each year, a <see cref="ProgressState"/> by month and day.</summary>
public sealed class UserDailyQuestData : DataObjectBase
{
    private const int Months = 12, Days = 31;

    public int[]?[]? dailyStates = [.. Enumerable.Range(0, Months).Select(_ => new int[Days])];

    /// <summary>The year of the days in <see cref="dailyStates"/>.</summary>
    public int SyncYear;

    /// <summary>The states of other years. Older versions of the game neither read nor send them.</summary>
    public Dictionary<int, int[]?[]?>? otherYears = [];

    /// <summary>Returns the present progress on this device.</summary>
    public static UserDailyQuestData Current()
    {
        var years = RoreZururo.DailyYears;
        var data = new UserDailyQuestData
        {
            SyncYear = RoreZururo.DailyYear,
            otherYears = years.Others.ToDictionary(each => each.Year, each => each.States),
        };
        foreach (var (month, states) in years.States.Zip(data.dailyStates!))
            month.Take(Days).ToArray().CopyTo(states!, 0);

        return data;
    }

    /// <summary>Returns the states of a year by month and day, or null if this copy lacks the year.</summary>
    public int[]?[]? StatesOf(int year) => year == SyncYear ? dailyStates : otherYears?.GetValueOrDefault(year);

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);

    /// <summary>Compares the years of both copies, which differ if only one copy was made after New Year.</summary>
    public override bool Equals(object? obj) =>
        obj is UserDailyQuestData other && HasSameDays(other, SyncYear) && HasSameDays(other, other.SyncYear);

    public override int GetHashCode() => 0;

    private bool HasSameDays(UserDailyQuestData other, int year) => Cells(StatesOf(year)).SequenceEqual(Cells(other.StatesOf(year)));

    private static IEnumerable<int> Cells(int[]?[]? states) =>
        Enumerable.Range(0, Months * Days).Select(cell => KeptYear.StateIn(states, cell / Days, cell % Days));
}
