namespace Lexiglade.Device;

/// <summary>The device's modal alerts, the newest on top. The game gives them their look by listening to <see cref="Changed"/>.</summary>
public static class Alerts
{
    private sealed class State
    {
        public readonly Stack<(Alert Alert, INativeListener Listener)> Open = new();
        public Action? Changed;
        public int AnswersDue;
    }

    /// <summary>Raised when <see cref="Top"/> has become another alert, or none.</summary>
    public static event Action Changed
    {
        add => Own.Changed += value;
        remove => Own.Changed -= value;
    }

    public static Alert? Top => Own.Open.TryPeek(out var top) ? top.Alert : null;

    /// <summary>An alert is open, or the caller has not received its answer yet, which takes a frame after the click.</summary>
    public static bool IsBusy => Own.Open.Count + Own.AnswersDue > 0;

    private static State Own => Run.State<State>();

    public static void Show(Alert alert, INativeListener listener)
    {
        Own.Open.Push((alert, listener));
        Own.Changed?.Invoke();
    }

    /// <summary>Closes the top alert with the button of this text.</summary>
    public static void Press(string button) => Close(listener => listener.alertButtonClicked(button));

    /// <summary>Closes the top alert without a button, as the back key does.</summary>
    public static void Cancel() => Close(listener => listener.alertButtonCanceled());

    private static void Close(Action<INativeListener> answer)
    {
        if (!Own.Open.TryPop(out var closed))
            return;

        Own.AnswersDue++;
        Answer.Later(() =>
        {
            Own.AnswersDue--;
            answer(closed.Listener);
        });
        Own.Changed?.Invoke();
    }
}
