using System.Globalization;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The daily missions' line in the quest book, and what its screens show of it.</summary>
public static class DailyMissionQuestInstance
{
    private sealed class State
    {
        public QuestController? Line;
        public bool IsRegistered;
    }

    /// <summary>Its first use takes up today's mission, so that should wait until the server's clock can be trusted.</summary>
    public static QuestController DailyQuestInstance => Own.Line ??= new QuestController(new DailyMissionDailyQuestInitializer());

    public static bool IsRegistered => Own.IsRegistered;

    /// <summary>Every weekday has one.</summary>
    public static IQuestDataReader Mission => DailyQuestInstance.GetDataReader()!;

    /// <summary>Until the server's midnight, as a clock shows it.</summary>
    public static string TimeLeft =>
        (TimeSpan.FromDays(1) - ServerTimeRef.GetServerTime().TimeOfDay).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    private static State Own => Run.State<State>();

    public static void Initialize()
    {
        QuestManager.AddController(DailyQuestInstance);
        Own.IsRegistered = true;
    }

    /// <summary>The sign of the mission's weekday.</summary>
    /// <param name="kind">"_small" for the end of a bar, "_mirror" for both sides of the large one.</param>
    public static string? Mark(string kind = "") =>
        LoadSprite.Load(AtlasType.DailyMission, Mission.StartTime.DayOfWeek.ToString().ToLowerInvariant() + kind);
}
