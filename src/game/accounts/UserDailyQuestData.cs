namespace Lexiglade.Accounts;

/// <summary>The year's daily puzzles as the cloud keeps them: a progress state for each month and day.</summary>
public sealed class UserDailyQuestData
{
    public int[][] dailyStates = [.. Enumerable.Range(0, 12).Select(_ => new int[31])];
    public int SyncYear;
}
