/*
 * Stores countdowns in the preferences as JSON under their key, and caches those in use, so that
 * callers who ask for the same key share one Timer. Setting or getting a timer also runs
 * StampStart, which moves its start up to the game's latest start; the end date is not touched by
 * this. The format methods stand apart from the store and only choose a TimeSpan format for the
 * time left.
 */
using Lexiglade;
using Lexiglade.Net;
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Utility;

/// <summary>A timer in its stored form.</summary>
public sealed record SerializedTimer(string? startTimeString, string? destTimeString, bool useServerTime);

/// <summary>Timers that are stored by key, so that they outlast a run, and the formats for countdowns.</summary>
public static class TimerManager
{
    /// <summary>
    /// Holds whole seconds only, so a date read back can lie up to a second before the one that was
    /// set.
    /// </summary>
    public const string TimerDateFormat = "yyyy/MM/dd HH:mm:ss";

    private const string StartSuffix = "_START";

    private sealed class State
    {
        public readonly Dictionary<string, Timer> Timers = [];
    }

    private static Dictionary<string, Timer> cachedTimers => Run.State<State>().Timers;

    /// <summary>
    /// 25 hours show as "1d 1h", 90 minutes as "1h 30m", and 59 minutes 30 seconds as "59m".
    /// </summary>
    public static string GetDefaultTimeFormat(TimeSpan span) => span.TotalHours >= 1 ? GetDaysTimeFormat(span) : "m'm'";

    public static string GetDaysTimeFormat(TimeSpan span) => span.Days > 0 ? "d'd 'h'h'" : "h'h 'm'm'";

    public static string GetHeartTimeFormat(TimeSpan span) => span.Hours < 1 ? @"mm\:ss" : GetDefaultTimeFormat(span);

    /// <summary>
    /// 1 day 5 hours gives "1d 5h ", 2 hours 5 minutes gives "2h 05m", and exactly 2 days gives "2
    /// Day". Minutes are left out from one day upwards.
    /// </summary>
    public static string GetRewardTimeFormat(TimeSpan span)
    {
        string days = span switch
        {
            { Days: < 1 } => "",
            { Hours: 0, Minutes: 0 } => "d' Day'",
            _ => "d'd '",
        };
        string hours = span.Hours switch
        {
            > 9 => "hh'h '",
            > 0 => "h'h '",
            _ => "",
        };
        string minutes = span is { Days: < 1, Minutes: > 0 } ? "mm'm'" : "";
        return days + hours + minutes;
    }

    public static void SetTimer(string key, DateTime destTime, bool useServerTime)
    {
        // A cached timer is changed in place, so whoever already holds it sees the new date.
        if (cachedTimers.TryGetValue(key, out var timer))
            timer.Init(destTime, useServerTime);
        else
            cachedTimers[key] = timer = new Timer(destTime, useServerTime);

        // Stamp before serializing, so that the JSON contains the current start.
        StampStart(key, timer);
        var stored = new SerializedTimer(timer.StartTimeString, timer.DestTimeString, useServerTime);
        Preferences.Set(key, SimpleJsonConverter.Serialize(stored));
    }

    /// <summary>Returns null if no timer is stored under the key, or if it cannot be read.</summary>
    public static Timer? GetTimer(string key)
    {
        // A failed load is not cached, so the next call reads the preferences again.
        if ((cachedTimers.GetValueOrDefault(key) ?? Load(key)) is not { } timer)
            return null;

        cachedTimers[key] = timer;
        StampStart(key, timer);
        return timer;
    }

    public static void RemoveTimer(string key)
    {
        cachedTimers.Remove(key);
        Preferences.Delete(key);
    }

    /// <summary>Adds time to a timer that is still running. Otherwise starts a new one from now.</summary>
    public static void AddTimeToTimer(string key, int minutes, bool useServerTime)
    {
        // With 10 minutes added at 12:00, a timer that ends at 12:30 then ends at 12:40, while a
        // finished or missing one ends at 12:10.
        var from = GetTimer(key) is { IsDone: false } running ? running.DestTime : ServerTimeManager.GetLocalTime(useServerTime);
        SetTimer(key, from.AddMinutes(minutes), useServerTime);
    }

    public static void UpdateCachedTimersStartTime()
    {
        // Stamping changes the timers but not the dictionary, which must stay unchanged during the
        // loop.
        foreach (var (key, timer) in cachedTimers)
            StampStart(key, timer);
    }

    private static void StampStart(string key, Timer timer)
    {
        // SetStartTime returns true only for a later start, so repeated calls within one start
        // write nothing.
        if (timer.SetStartTime(ServerTimeManager.GetMostRecentStartTime(timer.UseServerTime)))
            Preferences.Set(key + StartSuffix, timer.StartTimeString);
    }

    private static Timer? Load(string key)
    {
        // One unreadable date is enough to make the whole entry count as missing.
        if (ReadStored(key) is not { } stored
            || !stored.startTimeString.TryParseToDateTime(out var start)
            || !stored.destTimeString.TryParseToDateTime(out var dest))
            return null;

        var timer = new Timer(dest, stored.useServerTime);
        // A new timer's start is the smallest date, so any later stored start is accepted.
        timer.SetStartTime(start);
        return timer;
    }

    private static SerializedTimer? ReadStored(string key)
    {
        try
        {
            // An empty text means that nothing is stored, and returns null without logging an
            // error as broken JSON does.
            return Preferences.Get(key, "") is { Length: > 0 } json ? SimpleJsonConverter.Deserialize<SerializedTimer>(json) : null;
        }
        catch (JsonException error)
        {
            Debugger.Error($"The timer {key} cannot be read: {error.Message}");
            return null;
        }
    }
}
