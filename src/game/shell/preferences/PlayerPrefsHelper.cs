/*
 * Wraps Preferences in typed getters and setters, and derives daily and weekly bookkeeping from
 * dates stored beside the values. Flags are kept as ints and dates as strings, so they pass
 * through the int and string methods and share those caches. Setters write to the store and
 * refresh a copy that is already cached. The count methods go straight to Preferences and compare
 * a mark date with the clock, so merely reading a count can write to the store.
 */
using System.Globalization;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Shell;

/// <summary>Typed preferences: flags, dates, marks of what was done when, and counts that start anew each day or week.</summary>
/// <remarks>Only a read with checkCache puts a value into the cache. Counts and JSON are never cached.</remarks>
public static class PlayerPrefsHelper
{
    private const string DayMarkSuffix = "_LAST_DATE_CHECK_KEY";
    private const string WeekMarkSuffix = "_이번주대표날짜키";

    private sealed class Caches
    {
        public readonly Dictionary<string, int> Ints = [];
        public readonly Dictionary<string, float> Floats = [];
        public readonly Dictionary<string, string> Strings = [];
    }

    private static Caches Cache => Run.State<Caches>();
    private static DateTime Now => Run.Clock.Now;

    public static int GetInt(string key, int defaultValue = 0, bool checkCache = false) =>
        Read(Cache.Ints, key, Preferences.Get(key, defaultValue), checkCache);

    public static float GetFloat(string key, float defaultValue = 0, bool checkCache = false) =>
        Read(Cache.Floats, key, Preferences.Get(key, defaultValue), checkCache);

    public static string GetString(string key, string defaultValue = "", bool checkCache = false) =>
        Read(Cache.Strings, key, Preferences.Get(key, defaultValue), checkCache);

    /// <summary>
    /// Only a stored 1 reads as true; any other number is false.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false, bool checkCache = false) =>
        GetInt(key, defaultValue ? 1 : 0, checkCache) == 1;

    public static DateTime GetDateTime(string key, DateTime defaultValue = default, bool checkCache = false)
    {
        string text = GetString(key, "", checkCache);
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : defaultValue;
    }

    public static void SetInt(string key, int value) => Preferences.Set(key, Refresh(Cache.Ints, key, value));
    public static void SetFloat(string key, float value) => Preferences.Set(key, Refresh(Cache.Floats, key, value));
    public static void SetString(string key, string value) => Preferences.Set(key, Refresh(Cache.Strings, key, value));
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);
    public static void SetDateTime(string key, DateTime value) => SetString(key, value.ToYearFirstString());

    public static bool GetDidToday(string key) => Preferences.GetPastDate(key, Now).Date == Now.Date;
    public static bool GetDidThisWeek(string key) => TimeHelper.AreDatesAreInTheSameWeek(Preferences.GetPastDate(key, Now), Now);
    /// <summary>
    /// The limit is exclusive: once exactly timeElapsed has passed, the answer is false.
    /// </summary>
    public static bool GetDidWithinTime(string key, TimeSpan timeElapsed) => Now - Preferences.GetPastDate(key, Now) < timeElapsed;

    public static void SetDidToday(string key, bool value = true) => SetDateTime(key, value ? Now.Date : DateTime.MinValue);
    public static void SetDidNow(string key, bool value = true) => SetDateTime(key, value ? Now : DateTime.MinValue);

    public static int GetCountToday(string key, int defaultValue = 0) =>
        Count(key, defaultValue, key + DayMarkSuffix, isOver: Preferences.GetPastDate(key + DayMarkSuffix, Now) < Now.Date);

    public static int GetCountThisWeek(string key, int defaultValue = 0) =>
        Count(key, defaultValue, key + WeekMarkSuffix, isOver: !GetDidThisWeek(key + WeekMarkSuffix));

    public static void SetCountToday(string key, int value) => Preferences.Set(key, value);
    /// <summary>
    /// GetCountToday runs first and resets a count from an earlier day, so a 5 left from yesterday
    /// becomes 0 and then 1.
    /// </summary>
    public static void AddCountToday(string key, int howMany = 1) => Preferences.Set(key, GetCountToday(key) + howMany);

    public static void SaveJson(string key, object data) => Preferences.Set(key, SimpleJsonConverter.Serialize(data));

    /// <summary>Returns a new T if nothing is stored. Throws if the stored text is no T.</summary>
    public static T LoadJson<T>(string key) where T : new() =>
        Preferences.Get(key, "") is { Length: > 0 } json ? SimpleJsonConverter.Deserialize<T>(json) ?? new T() : new T();

    /// <summary>
    /// Drops only the copies; the next checked read takes the stored value again.
    /// </summary>
    public static void ClearCache()
    {
        Cache.Ints.Clear();
        Cache.Floats.Clear();
        Cache.Strings.Clear();
    }

    /// <summary>
    /// When isOver is true, moves the mark to today, so that later reads in the same period keep
    /// the count. A week's mark is therefore the day of its first read, not the week's first day.
    /// </summary>
    private static int Count(string key, int defaultValue, string markKey, bool isOver)
    {
        if (isOver)
        {
            SetDidToday(markKey);
            // Stored, so later reads in this period get this value even if they pass another
            // default.
            Preferences.Set(key, defaultValue);
        }

        return Preferences.Get(key, defaultValue);
    }

    /// <summary>
    /// The caller has already fetched stored, so the cache saves no read but pins the value. The
    /// first checked read adds it, even if it is only the default; later ones return that copy.
    /// </summary>
    private static T Read<T>(Dictionary<string, T> cache, string key, T stored, bool checkCache) =>
        !checkCache || cache.TryAdd(key, stored) ? stored : cache[key];

    private static T Refresh<T>(Dictionary<string, T> cache, string key, T value)
    {
        // Without this update, checked reads would go on returning the old value. Keys not yet
        // cached stay out.
        if (cache.ContainsKey(key))
            cache[key] = value;

        return value;
    }
}
