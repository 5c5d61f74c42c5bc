using Lexiglade.Puzzle;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The daily puzzles as the cloud keeps them: for each year a progress state for each month and day.</summary>
public sealed class UserDailyQuestData : DataObjectBase
{
    private const int Months = 12, Days = 31;

    public int[]?[]? dailyStates = [.. Enumerable.Range(0, Months).Select(_ => new int[Days])];

    /// <summary>The year of the days in <see cref="dailyStates"/>.</summary>
    public int SyncYear;

    /// <summary>The states of other years. Older versions of the game neither read nor send them.</summary>
    public Dictionary<int, int[]?[]?>? otherYears = [];

    /// <summary>As the device has them now.</summary>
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

    /// <summary>Null for a year that this copy does not know.</summary>
    public int[]?[]? StatesOf(int year) => year == SyncYear ? dailyStates : otherYears?.GetValueOrDefault(year);

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);

    /// <summary>Compares the days of both copies' years. At New Year one copy may already hold the old year among the others.</summary>
    public override bool Equals(object? obj) =>
        obj is UserDailyQuestData other && HasSameDays(other, SyncYear) && HasSameDays(other, other.SyncYear);

    public override int GetHashCode() => 0;

    private bool HasSameDays(UserDailyQuestData other, int year) => Cells(StatesOf(year)).SequenceEqual(Cells(other.StatesOf(year)));

    private static IEnumerable<int> Cells(int[]?[]? states) =>
        Enumerable.Range(0, Months * Days).Select(cell => KeptYear.StateIn(states, cell / Days, cell % Days));
}
