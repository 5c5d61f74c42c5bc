namespace Q7RModule.QuestBook;

/// <summary>Is told of every step of a quest line.</summary>
public interface IQuestView
{
    void UpdateView(IQuestDataReader dataReader, object? param = null);
    Task UpdateViewAsync(IQuestDataReader dataReader, object? param = null);
    void OnPrepareGameSetting(IQuestDataReader dataReader, object? param);
    void OnClaim(IRewardPackageReader package, IQuestDataReader dataReader, object? param);
    void OnAchieve(IQuestDataReader dataReader, object? param);
    void OnKeepCollect(IQuestDataReader dataReader, int count);
    void OnChangeData(IQuestDataReader dataReader, object? param);
    void OnAfterGameSetting(IQuestDataReader dataReader, object? param);
}
