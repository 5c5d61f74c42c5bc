using System.Globalization;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The daily missions in the quest book, and the texts and icons for their screens.</summary>
public static class DailyMissionQuestInstance
{
    private sealed class State
    {
        public QuestController? Line;
        public bool IsRegistered;
    }

    /// <summary>The controller of the daily missions. The first use loads today's mission, and so needs the server's time.</summary>
    public static QuestController DailyQuestInstance => Own.Line ??= new QuestController(new DailyMissionDailyQuestInitializer());

    public static bool IsRegistered => Own.IsRegistered;

    /// <summary>Today's mission.</summary>
    public static IQuestDataReader Mission => DailyQuestInstance.GetDataReader()!;

    /// <summary>The time until the server's midnight, such as "05:59:59".</summary>
    public static string TimeLeft =>
        (TimeSpan.FromDays(1) - ServerTimeRef.GetServerTime().TimeOfDay).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    private static State Own => Run.State<State>();

    public static void Initialize()
    {
        QuestManager.AddController(DailyQuestInstance);
        Own.IsRegistered = true;
    }

    /// <summary>Returns the name of the sprite for the mission's weekday.</summary>
    /// <param name="kind">"" for the large sprite, "_small" for the one at a bar, "_mirror" for those beside the large one.</param>
    public static string? Mark(string kind = "") =>
        LoadSprite.Load(AtlasType.DailyMission, Mission.StartTime.DayOfWeek.ToString().ToLowerInvariant() + kind);
}
