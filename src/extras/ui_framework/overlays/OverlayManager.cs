/*
 * Keeps overlays in a dictionary by name and switches their objects on and off, calling the enter
 * and leave methods around the switch. The object's active flag is the only record of whether an
 * overlay is open.
 */
namespace Q7RModule.Quokka;

/// <summary>Shows and closes overlays by name, at once and without a lock or the back key. Ignores unknown names.</summary>
public static class OverlayManager
{
    private sealed class State
    {
        public readonly Dictionary<string, OverlayHandler> Overlays = [];
    }

    private static Dictionary<string, OverlayHandler> Overlays => Run.State<State>().Overlays;

    /// <summary>
    /// A name that is already registered makes the dictionary throw.
    /// </summary>
    public static void Add(string name, OverlayHandler overlay) => Overlays.Add(name, overlay);
    public static void Remove(string name) => Overlays.Remove(name);
    public static bool IsActive(string name) => Overlays.GetValueOrDefault(name) is { Owner.Active: true };

    public static void Show(string name, object? param = null)
    {
        // An overlay that is already active is skipped too, so its enter methods don't run twice.
        if (Overlays.GetValueOrDefault(name) is not { Owner.Active: false } overlay)
            return;

        overlay.Owner.Active = true;
        overlay.OnWillEnter(param);
        overlay.OnDidEnter(param);
    }

    public static void Close(string name)
    {
        if (Overlays.GetValueOrDefault(name) is not { Owner.Active: true } overlay)
            return;

        // Both leave methods run while the object is still active.
        overlay.OnWillLeave();
        overlay.OnDidLeave();
        overlay.Owner.Active = false;
    }
}
