namespace Lexiglade.Device;

/// <summary>The device's modal alerts, the newest on top. The game listens to <see cref="Changed"/>, and draws them.</summary>
public static class Alerts
{
    private sealed class State
    {
        public readonly Stack<(Alert Alert, INativeListener Listener)> Open = new();
        public Action? Changed;
        public int AnswersDue;
    }

    /// <summary>Raised when <see cref="Top"/> has changed.</summary>
    public static event Action Changed
    {
        add => Own.Changed += value;
        remove => Own.Changed -= value;
    }

    public static Alert? Top => Own.Open.TryPeek(out var top) ? top.Alert : null;

    /// <summary>True while an alert is open, and until its caller has received the answer, one frame after the click.</summary>
    public static bool IsBusy => Own.Open.Count + Own.AnswersDue > 0;

    private static State Own => Run.State<State>();

    public static void Show(Alert alert, INativeListener listener)
    {
        Own.Open.Push((alert, listener));
        Own.Changed?.Invoke();
    }

    /// <summary>Closes the top alert, as a click on the button with this text does.</summary>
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
