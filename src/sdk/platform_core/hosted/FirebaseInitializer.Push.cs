/*
 * Subscribes to the hosted push service once and passes its tokens and messages on to the game's
 * own events. Registration starts either when initialization succeeds or when the platform asks
 * for the push permission. A token arrives in two ways, reported by the service or fetched by the
 * daily check, and both end in Deliver, which logs it, raises the event and stores the date. That
 * stored date is what the daily check reads at a later start.
 */
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Q7RPlatform;

// Push messages, and the token by which the server addresses this device.
public partial class FirebaseInitializer
{
    /// <summary>
    /// Holds the flag 1 after the first registration, not the token itself.
    /// </summary>
    public const string REGISTERED_FBM_TOKEN = "registered_fbm_token";
    public const string DEVICE_TOKEN = "firebase_devicetoken";
    /// <summary>
    /// Holds the day of the last delivery as text. IsTokenDue reads it and Deliver writes it.
    /// </summary>
    public const string DEVICE_TOKEN_SENDDATE = "firebase_devicetoken_senddate";

    private const string AskedKey = "checked_noti_permission", NotificationPermission = "android.permission.POST_NOTIFICATIONS";
    private const string Daily = "FirebaseInitializer.SendDeviceTokenDaily";

    /// <summary>Up to this Android API level, notifications need no permission.</summary>
    private const int LastLevelWithoutPermission = 32;

    /// <summary>
    /// Raised by Deliver. The sender is typeof(HostedPush) for a token that the service reported,
    /// and null for one fetched by the daily check.
    /// </summary>
    public static event EventHandler<string> OnTokenReceived
    {
        add => Own.TokenReceived.Add(value);
        remove => Own.TokenReceived.Remove(value);
    }

    public static event EventHandler<FirebaseMessageArgs> OnMessageReceived
    {
        add => Own.MessageReceived.Add(value);
        remove => Own.MessageReceived.Remove(value);
    }

    /// <summary>The last token that the push service reported by itself.</summary>
    public static string FirebaseDeviceToken => Own.FirebaseDeviceToken;

    /// <summary>Called when the game closes.</summary>
    internal static void Release()
    {
        HostedPush.TokenReceived -= OnPushToken;
        HostedAnalytics.Release();
    }

    /// <summary>
    /// A named method, so that Release can remove the same handler that RegisterForPush added.
    /// </summary>
    private static void OnPushToken(string token) => OnFIRTokenReceived(typeof(HostedPush), token);

    private static void OnShowPushPermission()
    {
        // The assertion logs but does not throw, so the condition is tested again below to keep
        // registration from running too early.
        Debugger.Assert(CheckAndFixedFirebase, "파이어베이스 초기화 전에 이 로직이 실행된 상황입니다. 함수 실행 타이밍을 체크해주세요");
        if (CheckAndFixedFirebase)
            RegisterForPush();
    }

    /// <summary>Returns false if the store has no push messages.</summary>
    private static bool RegisterForPush()
    {
        if (!ApplicationUtil.IsGoogleStore && !ApplicationUtil.IsAppleStore)
            return false;

        // Registration can be requested twice in a run, at initialization and again by the
        // platform's permission event. Without this flag the handlers would be added twice, and
        // one message would reach subscribers twice.
        if (!Own.IsPushRegistered)
        {
            Own.IsPushRegistered = true;
            HostedPush.TokenReceived += OnPushToken;
            HostedPush.MessageReceived += push => OnFIRMessageReceived(typeof(HostedPush), new(push.Title, push.Text, push.Data));
            // Listening starts after both handlers are attached, so nothing reported from here on
            // goes unheard.
            HostedPush.Listen();
        }

        if (ApplicationUtil.IsGoogleStore)
            AskForNotificationsOnce();

        if (!Preferences.Has(REGISTERED_FBM_TOKEN))
        {
            Preferences.Set(REGISTERED_FBM_TOKEN, 1);
            Calls.Note("push", "registers at the start");
            Preferences.Save();
        }

        return true;
    }

    private static void AskForNotificationsOnce()
    {
        // Level 32 returns here, while level 33 goes on to ask, unless the permission is already
        // granted or was asked for before.
        if (NativeInterface.HasPermission(NotificationPermission) == Permissions.Granted || Preferences.Has(AskedKey)
            || NativeInterface.GetAndroidAPILevel() <= LastLevelWithoutPermission)
            return;

        // The answer is ignored, and the key is set as soon as the question is put. A player who
        // refuses is therefore not asked again.
        NativeInterface.GrantPermission(NotificationPermission, _ => { });
        Preferences.Set(AskedKey, 1);
    }

    private static async Task SendDeviceTokenDaily()
    {
        // Without a connection the date is not stored, so the next start tries again.
        if (Type == FirebaseType.Mock || ApplicationUtil.IsAmazonStore || !Run.Outside.IsReachable || !IsTokenDue())
            return;

        Debugger.Verbose($"{Daily}: GetTokenAsync");
        string? token = null;
        Exception? failure = null;
        try
        {
            token = await HostedPush.Token();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            failure = error;
        }

        Debugger.Verbose($"{Daily}: GetTokenAsync complete");
        // Only a plain lack of connection counts as a warning. Another exception, or an empty
        // token without an exception, is logged as an error.
        var level = failure is HostedException { Kind: HostedError.NoConnection, IsGarbled: false } ? LogLevel.Warning : LogLevel.Error;
        if (string.IsNullOrEmpty(token))
            Debugger.Log(level, $"{Daily}.GetTokenAsync failed {failure?.Message ?? "result null"}");
        else
            Deliver(null, token);
    }

    /// <summary>
    /// A missing date means that the token is due. An unreadable one is deleted and skips this
    /// start, so the next start finds no date and sends.
    /// </summary>
    private static bool IsTokenDue()
    {
        if (!Preferences.Has(DEVICE_TOKEN_SENDDATE))
            return true;

        string stored = Preferences.Get(DEVICE_TOKEN_SENDDATE, "");
        if (!SafeConvertUtil.TryParse(stored, out var sent))
        {
            // Without this, the unreadable date would stop the token from being sent at every later start, too.
            Preferences.Delete(DEVICE_TOKEN_SENDDATE);
            Debugger.Error($"{Daily} failed '{stored}' is no date");
            return false;
        }

        Debugger.Verbose($"{Daily}: senddate: {stored}");
        // Compares calendar days, not 24-hour spans: sent on the 3rd, a start at 23:00 that day
        // gives 0 and one at 00:10 on the 4th gives 1. A clock set back gives a negative number,
        // which also counts as due.
        return (Run.Clock.Now.Date - sent).Days != 0;
    }

    private static void OnFIRTokenReceived(object? sender, string token)
    {
        Debugger.Verbose("FirebaseInitializer.OnFIRTokenReceived::");
        // Stored before Deliver, so that a subscriber reading FirebaseDeviceToken sees the new
        // token. The daily check does not set this property.
        Own.FirebaseDeviceToken = token;
        Deliver(sender, token);
    }

    private static void OnFIRMessageReceived(object? sender, FirebaseMessageArgs message)
    {
        Debugger.Verbose("FirebaseInitializer.OnFIRMessageReceived::");
        Own.MessageReceived.Handlers?.Invoke(sender, message);
    }

    private static void Deliver(object? sender, string token)
    {
        object?[] pieces = [.. AnalyticsHelper.SplitStrByPartLen(token)];
        AnalyticsHelper.LogEvent("devicetoken", ANALYTICS_TYPE.JAVELIN | ANALYTICS_TYPE.FIREBASE, pieces);
        Own.TokenReceived.Handlers?.Invoke(sender, token);
        // Stored last, so an exception thrown by a step above leaves the old date and the token
        // can be sent again.
        Preferences.Set(DEVICE_TOKEN_SENDDATE, SafeConvertUtil.DateTimeToString(Run.Clock.Now.Date));
    }
}
