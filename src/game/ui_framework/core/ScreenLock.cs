namespace Q7RModule.Core;

/// <summary>Keeps the player's hands off the screen. It is on or off: one <see cref="Unlock"/> ends any number of locks.</summary>
public static class ScreenLock
{
    private sealed class State
    {
        public IndicatorWithMessage? Indicator;
        public bool IsLock;
    }

    public static bool IsLock { get => Own.IsLock; private set => Own.IsLock = value; }
    public static string Text { get => Indicator.Text; set => Indicator.Text = value; }

    private static State Own => Run.State<State>();
    private static IndicatorWithMessage Indicator => Own.Indicator ??= IndicatorWithMessage.Create();

    public static void Lock(string message) => Lock(true, message);

    /// <summary>Without a curtain nothing is seen, not even the message.</summary>
    public static void Lock(bool enableCurtain = false, string message = IndicatorWithMessage.Loading)
    {
        Indicator.Show(enableCurtain, message);
        IsLock = true;
    }

    public static void Unlock()
    {
        Own.Indicator?.Hide();
        IsLock = false;
    }
}
