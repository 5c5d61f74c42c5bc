namespace Lexiglade.Device;

/// <summary>The device's open sheets. Only the newest is shown, and game time stands still while any is open.</summary>
public static class Sheets
{
    private sealed class State
    {
        public readonly List<DeviceSheet> Open = [];
        public Action? Changed;
    }

    /// <summary>Raised when a sheet has opened or closed.</summary>
    public static event Action Changed
    {
        add => Own.Changed += value;
        remove => Own.Changed -= value;
    }

    public static DeviceSheet? Top => Own.Open.LastOrDefault();

    private static State Own => Run.State<State>();

    internal static bool Holds(DeviceSheet sheet) => Own.Open.Contains(sheet);

    internal static void Add(DeviceSheet sheet)
    {
        Own.Open.Remove(sheet);
        Own.Open.Add(sheet);
        Tell();
    }

    internal static bool Remove(DeviceSheet sheet)
    {
        if (!Own.Open.Remove(sheet))
            return false;

        Tell();
        return true;
    }

    private static void Tell()
    {
        Run.Clock.IsHeld = Own.Open.Count > 0;
        if (Own.Changed is { } listeners)
            Log.Guard(listeners);
    }
}
