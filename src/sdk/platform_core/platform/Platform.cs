namespace Q7RPlatform.Core;

/// <summary>What all modules share: start-up, consents, the return from the background, and the revenue counters.</summary>
public static partial class Platform
{
    public delegate void OnEnterFromApplicationPauseEvent();

    private static readonly ArgumentCheck Check = new(nameof(Platform));

    private sealed class State
    {
        public readonly List<OnChangeConsentAgreeEvent> ConsentSubscribers = [];
        public readonly List<OnCompleteInitializeEvent?> CompletionSubscribers = [];
        public readonly Multicast<ATTAgreeEvent> TrackingAnswered = new();
        public readonly Multicast<InitBAASEvent> BackEndStarts = new();
        public readonly Multicast<OnEnterFromApplicationPauseEvent> Returned = new();
        public readonly Multicast<Action> PushPermissionWanted = new();
        public bool AutoPushPermission = true;
        public bool IsInitialized;
        public string? RecoverPoint;
    }

    /// <summary>
    /// Raised when the player returns from the background, unless a recover point is set (see <see cref="SetRecoverPoint"/>).
    /// </summary>
    public static event OnEnterFromApplicationPauseEvent OnEnterFromApplicationPause
    {
        add => Own.Returned.Add(value);
        remove => Own.Returned.Remove(value);
    }

    public static event Action OnShowPushPermission
    {
        add => Own.PushPermissionWanted.Add(value);
        remove => Own.PushPermissionWanted.Remove(value);
    }

    /// <summary>When false, the hosted services do not register for push tokens by themselves.</summary>
    public static bool AutoPushPermission { get => Own.AutoPushPermission; set => Own.AutoPushPermission = value; }

    /// <summary>Stored here and not in <see cref="PlatformContext"/>, because the consent screens set it before that exists.</summary>
    internal static string? RecoverPoint { get => Own.RecoverPoint; set => Own.RecoverPoint = value; }

    private static State Own => Run.State<State>();

    public static void InvokeOnEnterFromApplicationPause() => Own.Returned.Handlers?.Invoke();
    public static void ShowPushPermission() => Own.PushPermissionWanted.Handlers?.Invoke();

    /// <summary>Call this before sending the player elsewhere, such as to a web page. Their return then raises no event.</summary>
    public static void SetRecoverPoint(string name)
    {
        Debugger.Assert(!string.IsNullOrEmpty(name), "Platform.SetRecoverPoint is null or empty");
        RecoverPoint = name;
    }

    /// <summary>Removes the recover point, for when the player has not left the game. A point with another name stays.</summary>
    public static void ClearRecoverPoint(string name)
    {
        if (RecoverPoint == name)
            RecoverPoint = null;
    }

    /// <param name="callback">Gets true for the positive button. Never called if this alert is refused because another one is open.</param>
    public static void SystemAlert(
        string title, string message, string positiveButton, string? negativeButton = null, Action<bool>? callback = null)
    {
        Check.TitleAndMessage(title, message);
        Check.NotEmpty(positiveButton);
        NativeInterface.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }

    public static void BroadcastMessage(string message, object? argument)
    {
        foreach (var receiver in SceneObject.FindAll<IBroadcastReceiver>().ToList())
            receiver.OnBroadcast(message, argument);
    }

    /// <summary>Does nothing: <see cref="InitAsync"/> starts the platform.</summary>
    public static void Init() { }

    public static void SafeCallback(Action? callback) => callback?.Invoke();
    public static void SafeCallback<T>(Action<T>? callback, T argument) => callback?.Invoke(argument);
    public static void SafeCallback<T1, T2>(Action<T1, T2>? callback, T1 first, T2 second) => callback?.Invoke(first, second);
}
