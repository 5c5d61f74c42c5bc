namespace Corvella;

/// <summary>Replaces <see cref="AlarmAndroid"/> in a build for a platform without notifications. It only logs.</summary>
public static class AlarmDummy
{
    public static void Init() { }

    public static void Register(
        int index, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName,
        string? background) =>
        Debugger.Verbose("Corvella.Alarm - Register");

    public static void Unregister(IReadOnlyList<Alarm.Entry> entries, int index) => Debugger.Verbose("Corvella.Alarm - Unregister");

    public static void AllUnregister(IReadOnlyList<Alarm.Entry> entries) => Debugger.Verbose("Corvella.Alarm - AllUnregister");
}
