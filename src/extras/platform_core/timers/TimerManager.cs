using System.Globalization;

namespace Q7RModule.Utility;

/// <summary>Countdowns by name. Each is stored under its name, so it outlives the run.</summary>
public static class TimerManager
{
    private sealed class State
    {
        public readonly Dictionary<string, Timer> CachedTimers = [];
    }

    private static Dictionary<string, Timer> CachedTimers => Run.State<State>().CachedTimers;

    public static void SetTimer(string key, DateTime destTime)
    {
        if (!CachedTimers.TryAdd(key, new Timer(destTime)))
            CachedTimers[key].Init(destTime);

        SaveTimer(key, CachedTimers[key]);
    }

    public static void SaveTimer(string key, Timer timer)
    {
        Preferences.Set(key, timer.DestTimeString);
        Preferences.Save();
    }

    /// <summary>Returns a new object at each call if the timer was set in an earlier run.</summary>
    public static Timer? GetTimer(string key) => CachedTimers.GetValueOrDefault(key) ?? LoadTimer(key);

    public static Timer? LoadTimer(string key) =>
        DateTime.TryParse(Preferences.Get(key, ""), CultureInfo.CurrentCulture, out var destTime) ? new Timer(destTime) : null;
}
