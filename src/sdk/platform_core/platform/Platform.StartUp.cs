using System.Globalization;

namespace Q7RPlatform.Core;

// The six steps of the SDK's start.
public partial class Platform
{
    public delegate void InitBAASEvent();
    public delegate Task OnCompleteInitializeEvent(IProgress<float>? progress);

    /// <summary>
    /// Raised when the back-end services may start: after the consents are known, and before the modules are initialised.
    /// </summary>
    public static event InitBAASEvent InitBAAS
    {
        add => Own.BackEndStarts.Add(value);
        remove => Own.BackEndStarts.Remove(value);
    }

    /// <summary>The last step of the start-up: each subscriber is awaited before the next is called.</summary>
    public static event OnCompleteInitializeEvent? OnCompleteInitialize
    {
        add => Own.CompletionSubscribers.Add(value);
        remove => Own.CompletionSubscribers.Remove(value);
    }

    public static bool IsInitialized { get => Own.IsInitialized; private set => Own.IsInitialized = value; }

    /// <summary>
    /// Runs the steps of the start. Completes inside the call if all are quick. An exception ends the start. Call this only once.
    /// </summary>
    public static async Task InitAsync(IProgress<float>? progress = null)
    {
        Func<IProgress<float>?, Task>[] steps =
        [
            PreventInvalidCalendarException,
            InitConsentAsync,
            InvokeInitBass,
            Module.InitAsync,
            Profile.Init,
            InvokeOnCompleteInitializeAsync,
        ];

        await AsyncUtility.RunActions("InitAsync", steps.Length, i =>
        {
            Debugger.Verbose($"RunActions: Platform.InitAsync Called: {NameOf(steps[i])}");
            return steps[i](progress.Share(i, steps.Length));
        });
        IsInitialized = true;
    }

    /// <summary>Raises <see cref="OnChangeConsentAgree"/> for the stored consents, all in one go.</summary>
    public static void InitConsent()
    {
        InvokeOnChangeConsentAgree(CONSENT.TOS_Agreed, Announce(IsTOSAgreed, nameof(IsTOSAgreed)));
        if (IsNeedTargetingAdsAgree())
            InvokeOnChangeConsentAgree(CONSENT.Targeting_Ads_Agreed, Announce(IsTargetingAdsAgreed, nameof(IsTargetingAdsAgreed)));
    }

    /// <summary>Calls every subscriber of <see cref="OnCompleteInitialize"/> without waiting for any.</summary>
    public static void InvokeOnCompleteInitialize()
    {
        foreach (var subscriber in Own.CompletionSubscribers.ToArray())
            subscriber?.Invoke(null).Forget();
    }

    public static Task InvokeOnChangeConsentAgreeAsync(CONSENT kind, bool agreed, IProgress<float>? progress)
    {
        var subscribers = Own.ConsentSubscribers.ToArray();
        return AsyncUtility.RunActions(nameof(InvokeOnChangeConsentAgreeAsync), subscribers.Length, i =>
        {
            Debugger.Verbose($"RunActions: Platform.InvokeOnChangeConsentAgreeAsync: Called {i}: {NameOf(subscribers[i])}");
            subscribers[i](kind, agreed);
            return progress.Share(i, subscribers.Length).Finish();
        });
    }

    /// <summary>
    /// Loads the calendar of a culture that counts its years differently. This must happen before the first date is formatted.
    /// </summary>
    private static Task PreventInvalidCalendarException(IProgress<float>? progress)
    {
        Calendar? calendar = CultureInfo.CurrentCulture.Name switch
        {
            "ar-SA" or "ar" => new UmAlQuraCalendar(),
            "th-TH" or "th" => new ThaiBuddhistCalendar(),
            "ps-AF" or "ps" => new HijriCalendar(),
            _ => null,
        };
        GC.KeepAlive(calendar);
        return progress.Finish();
    }

    private static async Task InitConsentAsync(IProgress<float>? progress)
    {
        await InvokeOnChangeConsentAgreeAsync(CONSENT.TOS_Agreed, Announce(IsTOSAgreed, nameof(IsTOSAgreed)), progress.Share(0, 2));
        if (IsNeedTargetingAdsAgree())
        {
            bool agreed = Announce(IsTargetingAdsAgreed, nameof(IsTargetingAdsAgreed));
            await InvokeOnChangeConsentAgreeAsync(CONSENT.Targeting_Ads_Agreed, agreed, progress);
        }

        progress?.Report(1);
    }

    private static Task InvokeInitBass(IProgress<float>? progress)
    {
        Own.BackEndStarts.Handlers?.Invoke();
        return progress.Finish();
    }

    private static Task InvokeOnCompleteInitializeAsync(IProgress<float>? progress)
    {
        var subscribers = Own.CompletionSubscribers.ToArray();
        return AsyncUtility.RunActions(nameof(InvokeOnCompleteInitializeAsync), subscribers.Length, i =>
        {
            if (subscribers[i] is not { } subscriber)
                return Task.CompletedTask;

            Debugger.Verbose($"RunActions: Platform.InvokeOnCompleteInitializeAsync: Called {i}: {NameOf(subscriber)}");
            return subscriber(progress.Share(i, subscribers.Length));
        });
    }

    private static bool Announce(bool agreed, string consent)
    {
        Log.Info($"{ConsentLine}{consent}: {agreed}");
        return agreed;
    }

    private static string NameOf(Delegate code) => $"{code.Method.DeclaringType?.Name}.{code.Method.Name}";
}
