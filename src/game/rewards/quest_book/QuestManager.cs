/*
 * Passes game events on to the controllers in a list that Run holds. The two setting calls reach
 * all of them, because a controller without a quest may get one there; the other events go only to
 * controllers with a quest. Add a controller before PrepareGameSetting, or it counts no units in
 * that game.
 */
namespace Q7RModule.QuestBook;

/// <summary>Reports what happens in a game to each <see cref="QuestController"/>.</summary>
public static class QuestManager
{
    private sealed class State
    {
        public readonly List<QuestController> Controllers = [];
    }

    private static List<QuestController> controllers => Run.State<State>().Controllers;
    /// <summary>
    /// FindAll returns a new list, so a controller may be added or removed while an event is passed
    /// on. The setting calls walk the real list, which must not change meanwhile.
    /// </summary>
    private static List<QuestController> WithQuest => controllers.FindAll(line => line.HasQuest);

    public static void PrepareGameSetting(object? param) => controllers.ForEach(line => line.PrepareGameSetting(param));
    public static void AfterGameSetting(object? param) => controllers.ForEach(line => line.AfterGameSetting(param));

    public static void SendCollectInfo(QuestIndex index, CollectInfo collectInfo) =>
        WithQuest.ForEach(line => line.SendCollectInfo(index, collectInfo));

    public static void UpdateListeners() => WithQuest.ForEach(line => line.UpdateListeners());
    public static void Achieve(object? param = null) => WithQuest.ForEach(line => line.Achieve(param));
    public static void StopCollect() => WithQuest.ForEach(line => line.StopCollect());
    public static void ResetKeepCount() => WithQuest.ForEach(line => line.ResetKeepCount());

    public static void AddController(QuestController line)
    {
        // A controller listed twice would count each report twice.
        if (!controllers.Contains(line))
            controllers.Add(line);
    }

    public static void RemoveController(QuestController line) => controllers.Remove(line);
}
