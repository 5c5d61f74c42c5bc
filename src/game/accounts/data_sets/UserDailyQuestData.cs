using Lexiglade.Puzzle;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The year's daily puzzles as the cloud keeps them: a progress state for each month and day.</summary>
public sealed class UserDailyQuestData : DataObjectBase
{
    private const int Months = 12, Days = 31;

    public int[]?[]? dailyStates = [.. Enumerable.Range(0, Months).Select(_ => new int[Days])];
    public int SyncYear;

    private IEnumerable<int> Cells => Enumerable.Range(0, Months * Days).Select(cell => StateOf(cell / Days, cell % Days));

    /// <summary>As the device has them now.</summary>
    public static UserDailyQuestData Current()
    {
        var data = new UserDailyQuestData { SyncYear = Run.Clock.Now.Year };
        foreach (var (month, states) in Root.Data.daily.Zip(data.dailyStates!))
            month.levels.Take(Days).Select(day => day.record.state).ToArray().CopyTo(states!, 0);

        return data;
    }

    /// <summary>A cell that is missing, or holds no state, is locked.</summary>
    public int StateOf(int month, int day) =>
        dailyStates?.ElementAtOrDefault(month)?.ElementAtOrDefault(day) is int state and (ProgressState.Open or ProgressState.Cleared)
            ? state
            : ProgressState.Locked;

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);

    public override bool Equals(object? obj) =>
        obj is UserDailyQuestData other && SyncYear == other.SyncYear && Cells.SequenceEqual(other.Cells);

    public override int GetHashCode() => SyncYear;
}
