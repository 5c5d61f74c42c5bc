/*
 * Gives empty handlers for the news of a QuestController, so that a view overrides only what it
 * shows. A view hears news only after AddListener, and each handler gets a reader of the quest.
 */
namespace Q7RModule.QuestBook;

/// <summary>A view that ignores whatever it does not override.</summary>
public class QuestView : Component, IQuestView
{
    public virtual void UpdateView(IQuestDataReader dataReader, object? param = null) { }
    /// <summary>
    /// Returns a finished task and not null, so that callers can await it.
    /// </summary>
    public virtual Task UpdateViewAsync(IQuestDataReader dataReader, object? param = null) => Task.CompletedTask;
    public virtual void OnPrepareGameSetting(IQuestDataReader dataReader, object? param) { }
    public virtual void OnClaim(IRewardPackageReader package, IQuestDataReader dataReader, object? param) { }
    public virtual void OnAchieve(IQuestDataReader dataReader, object? param) { }
    public virtual void OnKeepCollect(IQuestDataReader dataReader, int count) { }
    public virtual void OnChangeData(IQuestDataReader dataReader, object? param) { }
    public virtual void OnAfterGameSetting(IQuestDataReader dataReader, object? param) { }
}
