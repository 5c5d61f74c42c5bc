/*
 * Reads one JSON record from the remote configuration and stores the settings it changes.
 * WillChangeMediationAsync applies the value once and again on each update, both times through
 * GetRemotePromotion. The getters read the preferences each time, so a new value counts from the
 * next read.
 */
using Lexiglade.Net;
using Newtonsoft.Json;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

// The two settings that the server can change. They are stored, and a run uses the stored ones until new ones arrive.
public partial class AdManager
{
    public const string RemotePromotionKey = "promotion";
    public const string InterstitialTriggerLevelKey = "admanager_interstitial_trigger_level";
    public const string RewardDailyLimitKey = "admanager_reward_daily_limit";
    public const int DefaultQ7RInterstitialTriggerLevel = 100, DefaultCorvellaInterstitialTriggerLevel = 10;
    public const int DefaultRewardDailyLimit = 999;

    /// <summary>
    /// Stands for "nothing stored" when the daily limit is read, so a stored -1 would count as
    /// missing.
    /// </summary>
    private const int NoOverride = -1;

    public static int AdconfigRewardDailyLimit { get => Own.AdconfigRewardDailyLimit; set => Own.AdconfigRewardDailyLimit = value; }

    /// <summary>The number of levels that a player clears before the first interstitial.</summary>
    public int InterstitialTriggerLevel
    {
        // A stored level wins over both defaults. With none stored, the publisher id "corvella",
        // in exactly this case, gives 10, and another id gives 100.
        get => Preferences.Get(InterstitialTriggerLevelKey, PlatformContext.ConfigurationTable.pubid == "corvella"
            ? DefaultCorvellaInterstitialTriggerLevel
            : DefaultQ7RInterstitialTriggerLevel);
        set => SavedPreference.Set(InterstitialTriggerLevelKey, value);
    }

    public int RewardDailyLimit
    {
        // With nothing stored this gives AdconfigRewardDailyLimit, which is 999 unless it was set.
        // A stored 0 is a real limit and is returned.
        get => Preferences.Get(RewardDailyLimitKey, NoOverride) is var limit and not NoOverride ? limit : AdconfigRewardDailyLimit;
        set => SavedPreference.Set(RewardDailyLimitKey, value);
    }

    public bool IsReached(int currentLevel) => currentLevel >= InterstitialTriggerLevel;

    public async Task WillChangeMediationAsync()
    {
        var remote = Q7VXRemoteConfig.GetInstance();
        // A value that already came from the server is used without waiting for another fetch.
        if (remote.GetValue(RemotePromotionKey).Source != ValueSource.RemoteValue)
            await remote.FetchAndActivateAsync();

        GetRemotePromotion(remote.GetValue(RemotePromotionKey).StringValue);

        // A fetch that fails is repeated, so the settings can come late.
        remote.OnConfigUpdateListener += (_, _) => GetRemotePromotion(remote.GetValue(RemotePromotionKey).StringValue);
    }

    public void GetRemotePromotion(string? promotionJson)
    {
        const string Tag = $"{TAG} :: GetRemotePromotion ::";

        if (string.IsNullOrEmpty(promotionJson))
        {
            Debugger.Verbose($"{Tag} Remote Promotion JSON is empty");
            return;
        }

        try
        {
            // The JSON text "null" is valid but yields no object, so it is sent to the same
            // handler as broken JSON. Parsing comes before both setters, so such a text changes
            // neither setting.
            var promotion = JsonConvert.DeserializeObject<RemotePromotion>(promotionJson) ?? throw new JsonException("It holds no record.");
            Debugger.Verbose($"{Tag} Deserialized Remote Promotion from Remote Config: {promotion}");
            if (Changes("Interstitial Trigger Level", promotion.interstitialTriggerLevel, InterstitialTriggerLevel))
                InterstitialTriggerLevel = promotion.interstitialTriggerLevel;

            if (Changes("Reward Daily Limit", promotion.rewardDailyLimit, RewardDailyLimit))
                RewardDailyLimit = promotion.rewardDailyLimit;
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"{Tag} Promotion Setting ::  Exception : {error.Message}");
        }

        // Zero means "keep the current value", so the server cannot set a setting to 0. A record
        // with level 0 and limit 5 leaves the level alone and stores 5.
        static bool Changes(string what, int sent, int current)
        {
            Debugger.Verbose($"{Tag} {what} {(sent == 0 ? "not " : "")}Changed by Remote Config: {(sent == 0 ? current : sent)}");
            return sent != 0;
        }
    }
}
