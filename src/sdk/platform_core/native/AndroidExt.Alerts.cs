/*
 * Checks and words an alert, then hands it to the device through Show. The callback gets true for
 * the positive button, and false for another button or a cancel. While an alert with a callback is
 * open, answerPending makes Show ignore further ones.
 */
using Lexiglade.Device;

namespace Q7RPlatform.Core;

// Alerts. Only one at a time may wait for an answer.
public partial class AndroidExt
{
    /// <summary>
    /// True from showing an alert with a callback until that callback has run.
    /// </summary>
    private bool answerPending;

    public override bool IsAlertOpen => answerPending || Alerts.Top != null;

    /// <summary>
    /// The negative button may be null here and is not checked. It becomes an empty text, which
    /// means no second button.
    /// </summary>
    public override void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        Check.NotEmpty(positiveButton);
        Show(Worded(title, message, positiveButton, negativeButton), callback);
    }

    public override void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        Check.NotEmpty(positiveButton);
        Show(Worded(title, message, positiveButton), callback);
    }

    public override void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        Check.NotEmpty(positiveButton);
        Check.NotEmpty(negativeButton);
        Show(Worded(title, message, positiveButton, negativeButton), callback);
    }

    public override void ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        // Texts and addresses are paired by position, and the longer array's surplus is dropped:
        // three texts with two addresses give two links.
        var links = linkTexts.Zip(urls, (text, url) => new AlertLink(text, url));
        Show(Worded(title, message, positiveButton) with { Links = [.. links] }, callback);
    }

    /// <summary>Replaces a missing text by an empty one. An alert that failed because of it would block all later alerts.</summary>
    private static Alert Worded(string? title, string? message, string? positiveButton, string? negativeButton = null) =>
        new(title ?? "", message ?? "", positiveButton ?? "", negativeButton ?? "");

    private void Show(Alert alert, Action<bool>? callback)
    {
        // The ignored alert's callback is not called.
        if (answerPending)
        {
            Log.Info("alertCallBack is not null!! 2nd call is ignored..");
            return;
        }

        // Returns before answerPending is set. No answer would come to clear it, and later alerts
        // would be blocked.
        if (!ApplicationUtil.IsRuntimeAndroid)
            return;

        // An alert without a callback has no answer to wait for, so it does not block the next
        // one.
        answerPending = callback != null;
        // The pressed button is recognized by its text, which is compared with the positive one.
        Alerts.Show(alert, new NativeInterfaceManager
        {
            onAlertButtonClicked = button => Answer($"alertButtonClickedEvent: {button}", callback, button == alert.Positive),
            onAlertButtonCanceled = () => Answer("alertCanceledEvent", callback, positive: false),
        });
    }

    private void Answer(string line, Action<bool>? callback, bool positive)
    {
        Log.Info(line);
        if (callback == null)
            return;

        // Guarded, because a callback that fails must not block all later alerts.
        Log.Guard(callback, positive);
        // Cleared after the callback, so an alert that the callback itself shows is still ignored.
        answerPending = false;
    }
}
