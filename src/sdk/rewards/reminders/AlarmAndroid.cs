/*
 * Passes the notifications of Alarm to Reminders and logs how each call ended. Both ways of
 * cancelling run through Remove, which works on the entries it is given and leaves the list itself
 * to Alarm. Failures are only logged, not returned, so Alarm updates its list either way.
 */
using System.Globalization;
using Lexiglade.Device;

namespace Corvella;

/// <summary>Schedules the notifications of <see cref="Alarm"/> on the device. A desktop ignores sound, big text and pictures.</summary>
public static class AlarmAndroid
{
    public static void Init() { }

    public static void Register(
        int index, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        Debugger.Assert(!string.IsNullOrEmpty(title), "AlarmAndroid.Register title instance is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(message), "AlarmAndroid.Register messgae instance is null or empty");
        bool ok = Reminders.Add(index, title ?? "", message ?? "", date);
        string dateText = date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        Debugger.Verbose($"AlarmRegister : {Outcome(ok)}  ({title} - {dateText})");
    }

    public static void Unregister(IReadOnlyList<Alarm.Entry> entries, int index)
    {
        // The index is only checked here. What is cancelled depends on the entries, so an empty
        // list cancels nothing.
        Debugger.Assert(index >= 0, "AlarmAndroid.Unregister index instance is less than 0");
        Remove(entries, "AlarmUnregister");
    }

    public static void AllUnregister(IReadOnlyList<Alarm.Entry> entries) => Remove(entries, "AllUnregister");

    private static void Remove(IReadOnlyList<Alarm.Entry> entries, string operation)
    {
        int failures = 0;
        foreach (var entry in entries)
        {
            bool ok = Reminders.Remove(entry.index);
            Debugger.Verbose($"AlarmUnregister : {Outcome(ok)}");
            // A failure does not stop the loop. With three entries and one failure, the rest are
            // still tried and the count logged is 1.
            failures += ok ? 0 : 1;
        }

        if (failures > 0)
            Debugger.Verbose($"{operation} failCnt : {failures}");
    }

    private static string Outcome(bool ok) => ok ? "Success" : "Fail";
}
