/*
 * Keeps each timer twice: as an object in a dictionary and as JSON in the preferences. SetTimer
 * writes both, TryGetTimer looks in the dictionary first and falls back to the stored text, and
 * RemoveTimer drops both. ToString stands apart and only picks a format for a remaining time.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;

namespace Q7RPlatform.Covey.UI;

/// <summary>The text format of a remaining time.</summary>
public enum TimerFormat { Default, Event, Bundle, Reward, Heart }

/// <summary>Countdowns that are stored by key, and their texts.</summary>
public static class LocalTimerManager
{
    public const string TimerDateFormat = "yyyy/MM/dd HH:mm:ss";

    private const string Clock = @"hh\:mm\:ss";

    private sealed class State
    {
        public readonly Dictionary<string, Timer> Timers = [];
    }

    private static Dictionary<string, Timer> CachedTimers => Run.State<State>().Timers;

    public static Timer SetTimer(string key, DateTime destTime)
    {
        // Changes the existing object instead of replacing it, so that whoever holds it sees the
        // new end.
        if (CachedTimers.TryGetValue(key, out var timer))
            timer.Update(destTime);
        else
            CachedTimers[key] = timer = new Timer(destTime);

        Preferences.Set(key, JsonConvert.SerializeObject(new SerializedTimer(Write(timer.startTime), Write(timer.destTime))));
        Preferences.Save();
        return timer;
    }

    public static bool TryGetTimer(string key, [NotNullWhen(true)] out Timer? timer)
    {
        // A failed load is not cached, so the next call reads the preferences again.
        if (!CachedTimers.TryGetValue(key, out timer) && Load(key) is { } stored)
            CachedTimers[key] = timer = stored;

        return timer != null;
    }

    public static void RemoveTimer(string key)
    {
        CachedTimers.Remove(key);
        Preferences.Delete(key);
    }

    /// <summary>
    /// The first match wins. One day and five hours give "1D 05h" for Event, but "1D 05:00:00" for
    /// Default.
    /// </summary>
    public static string ToString(TimeSpan span, TimerFormat format) => span.ToString(format switch
    {
        TimerFormat.Reward => RewardFormat(span),
        TimerFormat.Heart when span.Hours == 0 => @"mm\:ss",
        _ when span.Days < 1 => Clock,
        TimerFormat.Event or TimerFormat.Bundle => "d'D 'hh'h'",
        _ => $"d'D '{Clock}",
    }, CultureInfo.InvariantCulture);

    /// <summary>
    /// Leaves out zero hours: 2 days give "2 Days", 2 days 3 hours "2d 3h ", 3 hours 5 minutes "3h
    /// 05m", and 45 seconds "00:00:45".
    /// </summary>
    private static string RewardFormat(TimeSpan span)
    {
        string hours = span.Hours > 0 ? "h'h '" : "";
        return span switch
        {
            { Days: > 0, Hours: 0, Minutes: 0 } => "d' Days'",
            { Days: > 0 } => $"d'd '{hours}",
            { Minutes: > 0 } => $"{hours}mm'm'",
            { Hours: > 0 } => hours,
            _ => Clock,
        };
    }

    /// <summary>
    /// Gives null unless both times can be read. Only a JSON error is logged.
    /// </summary>
    private static Timer? Load(string key)
    {
        try
        {
            var stored = JsonConvert.DeserializeObject<SerializedTimer>(Preferences.Get(key, ""));
            return Read(stored?.startTimeString) is { } start && Read(stored?.destTimeString) is { } dest ? new Timer(start, dest) : null;
        }
        catch (JsonException error)
        {
            Debugger.Error(error.Message);
            return null;
        }
    }

    private static string Write(DateTime time) => time.ToString(TimerDateFormat, CultureInfo.InvariantCulture);

    private static DateTime? Read(string? text) =>
        DateTime.TryParseExact(text, TimerDateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null;
}
