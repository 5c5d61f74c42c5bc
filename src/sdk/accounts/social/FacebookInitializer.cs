using Lexiglade.Accounts;

namespace Q7RPlatform.FacebookSDK;

/// <summary>Asks the social kit, once an install, to use as little of the player's data as it can.</summary>
public static class FacebookInitializer
{
    public const string FacebookLduFlagEnabledKey = "Q7RPlatform_FacebookLduFlagEnabled";

    public static void BeforeSceneLoad() => LimitDataUse().Forget();

    /// <summary>Starts the kit, for a game that does not do so itself.</summary>
    public static void Initialize() => SocialSdk.InitAndActivateApp();

    private static async Task LimitDataUse()
    {
        if (Preferences.Has(FacebookLduFlagEnabledKey))
        {
            Log.Info("FacebookSDK LDU already enabled");
            return;
        }

        if (!SocialSdk.IsInitialized)
        {
            Log.Info("FacebookSDK ready for FB.Init");
            await Wait.Until(() => SocialSdk.IsInitialized);
        }

        SocialSdk.SetDataProcessingOptions(["LDU"], country: 0, state: 0);
        Preferences.Set(FacebookLduFlagEnabledKey, 1);
        Log.Info("FacebookSDK LDU enabled");
    }
}
