using Lexiglade.Device;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;

namespace Q7RModule.Core;

/// <summary>Measures for how long locks have kept the player from clicking, however many locks follow each other.</summary>
/// <remarks>No lock ends by itself: whatever holds one must stop waiting once <see cref="IsOver"/> holds.</remarks>
public static class LockOut
{
    /// <summary>In seconds. The player must be able to click after 6 seconds, and a page or a notice may still have to open.</summary>
    public const double Longest = 4.5;

    /// <summary>
    /// In seconds. Locks with a shorter time between them count as one wait, because a new page takes no click for a second.
    /// </summary>
    private const double TimeToClick = 1.5;

    private sealed class State
    {
        public double Waited, SeenAt = double.NegativeInfinity;
    }

    /// <summary>The screen is locked, and the player has waited long enough.</summary>
    public static bool IsOver => ScreenLock.IsAnyLock && Own.Waited >= Longest;

    private static State Own => Run.State<State>();

    /// <summary>The player can use something above the lock, such as an alert or the sheet of a sign-in.</summary>
    private static bool CanAnswer =>
        NativeInterface.IsAlertOpen || Sheets.Top != null || AccountDeletionHelper.CancelablePopups.Count > 0
        || CXConsentBehaviour.IsWindowOpen;

    /// <summary>Waits for something that may never come, but no longer than the player may be locked out.</summary>
    public static Wait Until(Func<bool> condition) => Wait.Until(() => condition() || IsOver);

    /// <summary>
    /// Called when a lock begins on a free screen. The last wait goes on, unless the player has clicked or has had time to click.
    /// </summary>
    internal static void Begin()
    {
        double now = Run.Clock.UnscaledTime;
        if (Input.PointerUp || now - Own.SeenAt >= TimeToClick)
            (Own.Waited, Own.SeenAt) = (0, now);
    }

    /// <summary>Called in each frame of a lock.</summary>
    internal static void Count()
    {
        var (own, now) = (Own, Run.Clock.UnscaledTime);
        own.Waited = CanAnswer ? 0 : own.Waited + now - own.SeenAt;
        own.SeenAt = now;
    }
}
