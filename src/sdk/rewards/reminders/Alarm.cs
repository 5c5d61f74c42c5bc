/*
 * Keeps a list of scheduled notifications and mirrors it in the preferences and on the device. The
 * list is stored as JSON under one key, and each caller's key also has a preference of its own,
 * with a prefix, that holds the notification's index. Register replaces what its key had before,
 * through Unregister and then RegisterInternal, while AlarmAndroid does the work on the device.
 * The list is loaded on first use, and an unreadable one leads to all keys being cancelled and
 * deleted.
 */
using Newtonsoft.Json;

namespace Corvella;

/// <summary>Schedules local notifications by key. The keys are stored, so that a later run can cancel what this one scheduled.</summary>
public static class Alarm
{
    private const string PREFIX = "CX_ALARM_";
    private const string ListKey = "Alarm";

    /// <summary>One scheduled notification. The entry stays after the device has shown it, until its key is unregistered.</summary>
    /// <param name="key">The prefix, followed by the caller's key.</param>
    /// <param name="index">The notification's id on the device.</param>
    public sealed record Entry(string key, int index, string title = "", string msg = "");

    private sealed class State
    {
        /// <summary>
        /// Null means that the list has not been loaded in this run.
        /// </summary>
        public List<Entry>? Entries;
    }

    /// <summary>
    /// Counts notifications that were already shown too, as their entries stay. Reading it can
    /// trigger the loading of the list.
    /// </summary>
    public static int AlarmCount => entrys.Count;

    private static List<Entry> entrys
    {
        get
        {
            var own = Run.State<State>();
            if (own.Entries == null)
            {
                // Set before Init, which returns early when nothing is stored. Without this the
                // list would stay null and each read would call Init again.
                own.Entries = [];
                Debugger.Verbose("Alarm static initializer called");
                Init();
            }

            return own.Entries;
        }
    }

    public static void Init()
    {
        if (Preferences.Find(ListKey) is not { } stored)
            return;

        // A stored value that is not a string becomes "", which parses to null and so counts as
        // unreadable.
        var read = Parse(stored as string ?? "");
        // Assigned before StartAfresh, which reads the list through entrys and would otherwise
        // start another load.
        Run.State<State>().Entries = read ?? [];
        if (read == null)
            StartAfresh();
    }

    /// <summary>Schedules a notification for a local time. Does nothing if that has passed, so the key's earlier one stays.</summary>
    public static void Register(
        string key, string title, string message, DateTime alarmTime, bool isSoundEnabled = false, bool bigText = false,
        string? pictureName = null, string? background = null)
    {
        ExpectTexts(key, title, message);
        // A time equal to the current one counts as passed.
        if (alarmTime > Run.Clock.Now)
            Replace(key, title, message, alarmTime, isSoundEnabled, bigText, pictureName, background);
    }

    public static void Register(
        string key, string title, string message, double intervalHours, bool isSoundEnabled = false, bool bigText = false,
        string? pictureName = null, string? background = null)
    {
        ExpectTexts(key, title, message);
        // At 10:00 an interval of 1.5 gives 11:30.
        Replace(key, title, message, Run.Clock.Now.AddHours(intervalHours), isSoundEnabled, bigText, pictureName, background);
    }

    public static void Unregister(string key)
    {
        // Read the list first. If it is unreadable, this also deletes all its keys.
        _ = entrys;
        // An unknown key ends here, so cancelling one that was never registered is harmless to the
        // list.
        if (Preferences.Find(PREFIX + key) is not int index)
            return;

        UnregisterInternal(index);
        Preferences.Delete(PREFIX + key);
        Preferences.Save();
    }

    public static void AllUnregister()
    {
        Debugger.Verbose("Alarm.AllUnregister");
        // The device needs the indexes from the list, so the list is cleared only afterwards.
        AlarmAndroid.AllUnregister(entrys);
        // An entry's key already contains the prefix, so none is added here.
        foreach (var entry in entrys.Where(entry => !string.IsNullOrEmpty(entry.key)))
            Preferences.Delete(entry.key);

        entrys.Clear();
        Store();
    }

    private static void Replace(
        string key, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        using var together = Preferences.SaveTogether();
        // Must come before the registration. It frees the old index for reuse and deletes the
        // key's preference, which is written anew below.
        Unregister(key);
        int index = RegisterInternal(PREFIX + key, title, message, date, isSoundEnabled, bigText, pictureName, background);
        Preferences.Set(PREFIX + key, index);
    }

    private static int RegisterInternal(
        string key, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        Debugger.Assert(!string.IsNullOrEmpty(title) && !string.IsNullOrEmpty(message));
        ExpectTexts(key, title, message, caller: "RegisterInternal");

        entrys.Sort((a, b) => a.index.CompareTo(b.index));
        // Finds the lowest free index by counting the sorted entries whose index equals their
        // place. Indexes 0, 1, 3 give 2; 0, 1, 2 give 3; an empty list gives 0. This relies on the
        // sort above and on indexes being unique and not negative.
        int index = entrys.TakeWhile((entry, place) => entry.index == place).Count();
        Debugger.Verbose($"Alarm.Register index : {index} title:{title} message:{message} date:{date}"
            + $" isSoundEnabled:{isSoundEnabled} bigText:{bigText} pictureName:{pictureName}");

        entrys.Add(new Entry(key, index, title, message));
        AlarmAndroid.Register(index, title, message, date, isSoundEnabled, bigText, pictureName, background);
        Store();
        return index;
    }

    private static void UnregisterInternal(int index)
    {
        Debugger.Verbose($"Alarm.Unregister index:{index}");
        Debugger.Assert(index >= 0);
        var entries = GetUnregisterEntrys(index);
        AlarmAndroid.Unregister(entries, index);
        // The matches are a separate list, so removing them here does not disturb it. Records
        // compare by value.
        entrys.RemoveAll(entries.Contains);
        Store();
    }

    private static List<Entry> GetUnregisterEntrys(int index) => entrys.FindAll(entry => entry.index == index);

    private static void ExpectTexts(string key, string title, string message, string caller = "Register")
    {
        Debugger.Assert(!string.IsNullOrEmpty(key), $"Alarm.{caller} key instance is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(title), "Alarm.Register title instance is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(message), "Alarm.Resgister message instance is null or empty");
    }

    private static void Store() => Preferences.Set(ListKey, JsonConvert.SerializeObject(entrys));

    private static List<Entry>? Parse(string json)
    {
        try
        {
            // The text "null" and a list with a null entry, such as "[null]", also count as
            // unreadable, because other code reads each entry's fields unchecked.
            return JsonConvert.DeserializeObject<List<Entry>>(json) is { } read && read.TrueForAll(entry => entry != null) ? read : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    // The indexes of the unreadable list will be used again. An old key would then cancel another key's notification, so all keys are
    // deleted.
    private static void StartAfresh()
    {
        Debugger.LogWarning($"The stored \"{ListKey}\" is unreadable and counts as empty.");
        // The keys' own preferences still hold the indexes, which is all that cancelling needs, so
        // titles and messages stay empty.
        entrys.AddRange(Preferences.Keys
            .Where(key => key.StartsWith(PREFIX, StringComparison.Ordinal))
            .Select(key => new Entry(key, Preferences.Get(key, 0))));
        // Also stores an empty list over the unreadable text, so the next load succeeds.
        AllUnregister();
    }
}
