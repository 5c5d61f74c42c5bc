/*
 * Keeps a lock count and one lazily created indicator in shared state: Lock shows the indicator
 * and counts up, Unlock counts down and hides it at zero.
 */
namespace Q7RModule.Core;

/// <summary>Counts its locks: the screen is free after as many unlocks. The latest lock decides whether the curtain shows.</summary>
public static class ScreenMultiLock
{
    private sealed class State
    {
        public IndicatorWithMessage? Indicator;
        public int LockCount;
    }

    public static bool IsLock => Own.LockCount > 0;
    public static string Text { get => Indicator.InternalText; set => Indicator.InternalText = value; }

    private static State Own => Run.State<State>();
    private static IndicatorWithMessage Indicator => Own.Indicator ??= IndicatorWithMessage.Create();

    public static void Lock(string message) => Lock(true, message);

    /// <inheritdoc cref="ScreenLock.Lock(bool, string)"/>
    public static void Lock(bool enableCurtain = false, string message = IndicatorWithMessage.Loading)
    {
        // Checked before the count rises, because IsAnyLock includes this count: LockOut.Begin
        // runs only if neither kind of lock is on.
        if (!ScreenLock.IsAnyLock)
            LockOut.Begin();

        Indicator.ShowInternal(enableCurtain, message);
        Own.LockCount++;
    }

    public static void Unlock()
    {
        // A surplus unlock is only logged, so the count never drops below 0.
        if (!IsLock)
            Debugger.Log("Cannot Unlock: check your Lock,Unlock pair");
        else if (--Own.LockCount == 0)
            Indicator.HideInternal();
    }
}
