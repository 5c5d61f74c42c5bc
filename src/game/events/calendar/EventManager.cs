using System.Globalization;
using Corvella;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Events;

/// <summary>The event of this season, chosen once at the start, and how far the player is with its levels.</summary>
public static class EventManager
{
    /// <summary>The <see cref="EVENT_TYPE"/> that was last shown to the player.</summary>
    public const string LastSeenKey = "EVENT_LASTINDEX";

    /// <summary>1 once the event page has been seen; until then its button calls for attention.</summary>
    public const string VisitedKey = "EVENT_BUTTON_ANIMATION_STATE";

    /// <summary>Names an <see cref="EVENT_PLAY_TYPE"/> in the module configuration. With "NONE" nothing leads to the levels.</summary>
    public const string PlayTypeSetting = "SeasonPlayType";

    private const string YearKey = "Event_LastYear";
    private const int StartReminderHour = 18, EndReminderHoursAhead = 30;

    private sealed class State
    {
        public EventInfo? Season;
    }

    /// <summary>The event of this season. Null before <see cref="Init"/>.</summary>
    public static EventInfo? eventInfo => Run.State<State>().Season;

    public static string EventAnswerBgPath => eventInfo?.eventType switch
    {
        EVENT_TYPE.VALENTINE => "Valentine",
        EVENT_TYPE.EASTER => "Easter",
        _ => "Bg",
    };

    /// <summary>The levels of this season's event, or null if there is no event.</summary>
    internal static Data.Pack? Pack => Root.Data.events.ElementAtOrDefault(GetPackIndex());

    public static void Init()
    {
        var today = Run.Clock.Now.Date;
        int? year = Preferences.Has(YearKey) ? Preferences.Get(YearKey, today.Year) : null;
        new YearlyProgress("EVENT_OTHER_YEARS", Root.Data.events, Milestones.MarkPrefix, GameData.KeyOf(GAME_MODE.EVENT)!)
            .Enter(year, note: () => Preferences.Set(YearKey, today.Year));

        Run.State<State>().Season = Seasons.Of(today, ConfiguredPlayType());
    }

    public static bool CheckEvent() => eventInfo is { IsActivated: true };
    public static bool CheckClear() => Pack?.levels.All(level => level.record.state != ProgressState.Locked) ?? false;
    public static int GetPackIndex() => (int)(eventInfo?.eventType ?? EVENT_TYPE.NONE);

    /// <summary>The index of the level to play now, or -1. With one level a day, this can be beyond the last level.</summary>
    public static int GetLevelIndex() => eventInfo?.playType switch
    {
        EVENT_PLAY_TYPE.SEQUENCE => Array.FindIndex(Pack?.levels ?? [], level => level.record.state == ProgressState.Locked),
        EVENT_PLAY_TYPE.DAILY => (Run.Clock.Now - eventInfo.startDate).Days,
        _ => -1,
    };

    /// <summary>The time until the event ends: the days and the suffix or, on the last day, a clock without the suffix.</summary>
    public static string GetRemainDate(string suffix)
    {
        var left = eventInfo is { } season && season.endDate > Run.Clock.Now ? season.endDate - Run.Clock.Now : TimeSpan.Zero;
        return left.Days switch
        {
            > 1 => $"{left.Days} days{suffix}",
            1 => $"1 day{suffix}",
            _ => left.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture),
        };
    }

    /// <summary>Schedules the reminders of the season's sale again: for a start to come, and for the end if levels remain.</summary>
    /// <remarks>Without a sale this only cancels them, because an older version of the game scheduled them all the same.</remarks>
    public static void RegisterPush()
    {
        if (eventInfo is not { } season)
            return;

        string stem = $"event_push_ {season.eventType.ToString().ToLowerInvariant()}";
        Alarm.Unregister($"{stem}_start");
        Alarm.Unregister($"{stem}_end");
        if (!Sale.CheckHolidaySale() || !Root.Data.gameData.record.isNotification)
            return;

        if (season.startDate > Run.Clock.Now.Date)
            Alarm.Register($"{stem}_start", LocalPush.Title, season.startPushMessage, season.startDate.AddHours(StartReminderHour));

        if (!CheckClear())
            Alarm.Register($"{stem}_end", LocalPush.Title, season.endPushMessage, season.endDate.AddHours(-EndReminderHoursAhead));
    }

    /// <param name="index">0 for the start of the event, any other for its end.</param>
    public static string GetPushMessage(EVENT_TYPE type, int index, string start, string end) =>
        index == 0 ? $"{start}{type} Sale is now on! Check it out!{end}" : $"{start}Hurry up! {type} Sale ends soon!{end}";

    /// <summary>Where the level's answers lie on its picture, in world units from the middle. Null for a level without a picture.</summary>
    public static Vector3[]? EventAnswerPosition(int levelIndex) => AnswerPlaces.Of(eventInfo?.eventType, levelIndex);

    /// <summary>The sprite of a level's picture, or null for a level without a picture.</summary>
    public static string? PictureOf(int levelIndex) =>
        Shell.LoadSprite.CpSpriteLoad("Event", $"event_{EventAnswerBgPath.ToLowerInvariant()}_{levelIndex + 1:00}");

    private static EVENT_PLAY_TYPE ConfiguredPlayType()
    {
        string name = Configuration.Get(PlayTypeSetting, nameof(EVENT_PLAY_TYPE.NONE));
        if (Enum.TryParse(name, ignoreCase: true, out EVENT_PLAY_TYPE type) && Enum.IsDefined(type))
            return type;

        Log.Warning($"'{name}' is no {PlayTypeSetting}; the seasons' levels stay closed.");
        return EVENT_PLAY_TYPE.NONE;
    }
}
