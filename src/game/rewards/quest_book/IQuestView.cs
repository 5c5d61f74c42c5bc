/*
 * Declares the calls that tell a view about a quest, which arrives as a reader without methods
 * such as Claim.
 */
namespace Q7RModule.QuestBook;

/// <summary>Shows the quests of a <see cref="QuestController"/>, which calls these methods.</summary>
public interface IQuestView
{
    void UpdateView(IQuestDataReader dataReader, object? param = null);
    Task UpdateViewAsync(IQuestDataReader dataReader, object? param = null);
    void OnPrepareGameSetting(IQuestDataReader dataReader, object? param);
    void OnClaim(IRewardPackageReader package, IQuestDataReader dataReader, object? param);
    /// <summary>
    /// DailyMissionView stores the reached share here, so this has to see the progress after
    /// counting.
    /// </summary>
    void OnAchieve(IQuestDataReader dataReader, object? param);
    void OnKeepCollect(IQuestDataReader dataReader, int count);
    void OnChangeData(IQuestDataReader dataReader, object? param);
    void OnAfterGameSetting(IQuestDataReader dataReader, object? param);
}
