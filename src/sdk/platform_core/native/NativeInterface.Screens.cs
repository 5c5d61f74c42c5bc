using SkiaSharp;

namespace Q7RPlatform.Core;

// Functions that cover the game's screen: alerts, links, sharing and photos.
public partial class NativeInterface
{
    /// <summary>The pause between two alerts. Without it, a double click on the first would also answer the second.</summary>
    private const double SecondsAfterAlert = .3;

    /// <summary>
    /// While this is true, another alert may be refused, and its callback is then never called. Also true inside an alert's callback.
    /// </summary>
    public static bool IsAlertOpen => Impl.IsAlertOpen;

    /// <summary>An alert is open, or a caller waits to open one.</summary>
    public static bool IsAlertDue => IsAlertOpen || Own.AlertsAsked > 0;

    /// <summary>No alert is open, and the player is not in the middle of a swipe.</summary>
    public static bool MayAsk => !IsAlertOpen && !Input.PointerHeld;

    /// <summary>
    /// Shows an alert and returns the player's answer. Waits first until no other alert is open and the player is not swiping.
    /// </summary>
    /// <returns>True for the positive button.</returns>
    public static async Task<bool> AskAsync(string title, string message, string positiveButton, string? negativeButton = null)
    {
        Own.AlertsAsked++;
        using var asked = new DisposeGuard(null, static () => Own.AlertsAsked--);

        // Check again after the pause, because another waiting caller may have opened its alert.
        while (!MayAsk)
        {
            await Wait.Until(static () => MayAsk);
            await Wait.UnscaledSeconds(SecondsAfterAlert);
        }

        // The caller goes on only after the callback has returned, so that it may open the next alert at once.
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        SystemAlert(title, message, positiveButton, negativeButton, answer.SetResult);

        // If the device cannot show alerts, return false instead of waiting for ever.
        return IsAlertOpen && await answer.Task;
    }

    public static void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        using var away = HandOver("alert");
        Check.NotEmpty(title);
        Check.NotEmpty(positiveButton);
        Impl.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }

    public static void ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls, Action<bool>? callback)
    {
        using var away = Platform.IsInitialized ? HandOver("alert") : null;
        Check.NotEmpty(title);
        Check.NotEmpty(positiveButton);
        Impl.ShowAlertWithLinks(title, message, positiveButton, linkTexts, urls, callback);
    }

    public static void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback)
    {
        using var away = HandOver("showalert");
        Check.TitleAndMessage(title, message);
        Impl.ShowAlert(title, message, positiveButton, callback);
    }

    public static void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        using var away = HandOver("showalert");
        Check.TitleAndMessage(title, message);
        Impl.ShowAlert(title, message, positiveButton, negativeButton, callback);
    }

    public static void OpenURL(string url)
    {
        using var away = HandOver("openurl");
        Check.NotEmpty(url);
        Impl.OpenURL(url);
    }

    public static void ShowWebPage(string url)
    {
        using var away = HandOver("webpage");
        Check.NotEmpty(url);
        Impl.ShowWebPage(url);
    }

    public static void OpenReviewPage(string appid)
    {
        using var away = HandOver("openReviewPage");
        Check.NotEmpty(appid);
        Impl.OpenReviewPage(appid);
    }

    /// <summary>Sets no recover point, because the store module sets its own.</summary>
    public static void OpenStore(string appid)
    {
        Check.NotEmpty(appid);
        Impl.OpenStore(appid);
    }

    public static void ShowShare(string title, string message)
    {
        using var away = HandOver("showshare");
        Check.TitleAndMessage(title, message);
        Impl.ShowShare(title, message);
    }

    /// <param name="callback">Gets true when the sheet was cancelled.</param>
    public static void ShowShare(string title, string message, Action<bool>? callback)
    {
        using var away = HandOver("showshare");
        Check.TitleAndMessage(title, message);
        Impl.ShowShare(title, message, callback);
    }

    public static void ShowShare(string title, string message, SKImage image, Action<bool>? callback)
    {
        using var away = HandOver("showshare");
        Check.TitleAndMessage(title, message);
        Impl.ShowShare(title, message, image, callback);
    }

    public static void ChoosePhotoAlbum(Action<SKImage?>? callback)
    {
        using var away = HandOver("photoalbum");
        Impl.ChoosePhotoAlbum(callback);
    }

    public static void TakePhoto(int width, int height, string fileName, Action<string>? callback)
    {
        using var away = HandOver("takephoto");
        Check.NotEmpty(fileName);
        Impl.TakePhoto(width, height, fileName, callback);
    }

    public static void SelectAlbum(int width, int height, string fileName, Action<string>? callback)
    {
        using var away = HandOver("selectalbum");
        Check.NotEmpty(fileName);
        Impl.SelectAlbum(width, height, fileName, callback);
    }

    public static void GrantPermission(string permission, Action<int>? callback)
    {
        Check.NotEmpty(permission);
        Impl.GrantPermission(permission, callback);
    }

    // Sets a recover point while the operation covers the game. On a phone, the player's return clears the point. On a desktop the game
    // stays in front, so the point is cleared here. Otherwise the next real return from the background would be ignored.
    private static DisposeGuard HandOver(string recoverPoint) =>
        new(() => Platform.SetRecoverPoint(recoverPoint), () => ClearWhenOver(recoverPoint).Forget());

    private static async Task ClearWhenOver(string recoverPoint)
    {
        await Wait.NextFrame;
        await Wait.Until(static () => !IsAlertOpen);
        Platform.ClearRecoverPoint(recoverPoint);
    }
}
