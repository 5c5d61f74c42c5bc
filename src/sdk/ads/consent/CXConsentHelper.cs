namespace Q7RModule.CXConsent;

/// <summary>Asks the player for the legal consents: the terms before the first start, and later the choice about ads.</summary>
public static class CXConsentHelper
{
    private static CXConsentBehaviour Host => CXConsentBehaviour.Instance;

    /// <summary>Asks for the terms. The callback runs once the player has agreed, or at once if they did so in an earlier run.</summary>
    public static void Begin(Action? callback) => Host.Begin(callback);

    public static void BeginWithSystemAlert(Action? callback) => Host.BeginWithSystemAlert(callback);
    public static void ShowOptOutAdsSetting(Action? callback = null) => Host.ShowOptOutAdsSetting(callback).Forget();
    public static void BeginATT(Action? callback) => Host.BeginATT(callback);

    public static Task BeginAsync() => Finished(Begin);
    public static Task BeginAsyncWithSystemAlert() => Finished(BeginWithSystemAlert);
    public static Task ShowOptOutAdsSettingAsync() => Finished(ShowOptOutAdsSetting);
    public static Task BeginATTAsync() => Finished(BeginATT);
    public static Task BeginCmpAsync() => Host.BeginCmp();

    public static async Task BeginAllAsync()
    {
        await BeginAsync();
        await BeginCmpAsync();
        await BeginATTAsync();
    }

    private static async Task Finished(Action<Action> flow)
    {
        bool finished = false;
        flow(() => finished = true);
        await Wait.Until(() => finished);
    }
}
