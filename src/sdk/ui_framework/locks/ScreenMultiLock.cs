namespace Q7RModule.Core;

/// <summary>A lock that counts: the screen is free when every lock was unlocked. The latest lock decides what is seen.</summary>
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
        if (!ScreenLock.IsAnyLock)
            LockOut.Begin();

        Indicator.ShowInternal(enableCurtain, message);
        Own.LockCount++;
    }

    public static void Unlock()
    {
        if (!IsLock)
            Debugger.Log("Cannot Unlock: check your Lock,Unlock pair");
        else if (--Own.LockCount == 0)
            Indicator.HideInternal();
    }
}
