/*
 * Supplies the quest controller with one mission per weekday and with the server's clock. All
 * seven quests are built together and carry the date of that moment, so GetTodayQuest can tell an
 * outdated week by its StartTime and replace it. The unlock, collect and period checks set no
 * limits.
 */
using Lexiglade.Puzzle;
using Q7RModule.QuestBook;
using static Lexiglade.Rewards.DAILY_MISSIONS;

namespace Lexiglade.Rewards;

/// <summary>The mission of each weekday, by the server's clock.</summary>
public sealed class DailyMissionDailyQuestInitializer : IQuestInitializer
{
    private Dictionary<DayOfWeek, Quest> missions = MakeWeek();

    /// <summary>
    /// Stored progress is found under keys that begin with this name, so changing it would orphan
    /// the progress players have saved.
    /// </summary>
    public string QuestControllerName => "DailyMissionDailyQuest";

    /// <summary>
    /// A week built on Monday the 3rd is replaced on Tuesday the 4th, because its Tuesday quest
    /// still starts on the 3rd.
    /// </summary>
    public Quest GetTodayQuest(DateTime dateTime)
    {
        // Each mission is made for one day. A mission that was made on an earlier day would take over the progress of that day.
        if (GetQuestForTime(dateTime).Data.StartTime != GetCurrentTime().Date)
            missions = MakeWeek();

        return GetQuestForTime(dateTime);
    }

    public Quest GetQuestForTime(DateTime dateTime) => missions[dateTime.DayOfWeek];
    public DateTime GetCurrentTime() => ServerTimeRef.GetServerTime();
    public bool IsCollectAble(object? param) => true;
    public bool IsUnLockQuest(object? param) => true;
    public bool IsInPeriod(DateTime dateTime) => true;

    private static Dictionary<DayOfWeek, Quest> MakeWeek() => new()
    {
        [DayOfWeek.Monday] = Mission("SCRABBLING MONDAY", ANSWER_A10, 10, "Collect 10 words with the letter A"),
        [DayOfWeek.Tuesday] = Mission("HORIZONTAL TUESDAY", HORIZONTAL4, 4, "Collect 4 horizontal words"),
        [DayOfWeek.Wednesday] = Mission("SEEKING WEDNESDAY", ANSWER_E10, 10, "Collect 10 words with the letter E"),
        [DayOfWeek.Thursday] = Mission("VERTICAL THURSDAY", VERTICAL4, 4, "Collect 4 vertical words"),
        [DayOfWeek.Friday] = Mission("PUZZLE OUT FRIDAY", DAILYPUZZLE, 1, "Clear the Daily Puzzle"),
        [DayOfWeek.Saturday] = Mission("HIDDEN SATURDAY", BONUSWORD, 4, "Collect 4 bonus words"),
        [DayOfWeek.Sunday] = Mission("LUCKY FOUR SUNDAY", WORD4, 4, "Collect 4 four-letter words"),
    };

    /// <summary>
    /// The line break matters: CollectItemPopup splits the text there and shows only the task.
    /// </summary>
    private static DailyMissionPushNumberKeyQuest Mission(string title, DAILY_MISSIONS kind, int goal, string task) =>
        new(title, kind, goal, $"{task}\nand get awesome rewards!");
}
