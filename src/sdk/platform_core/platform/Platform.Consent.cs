using System.Globalization;
using Lexiglade.Device;

namespace Q7RPlatform.Core;

// What the player has agreed to, and in which countries they must be asked.
public partial class Platform
{
    public const string TARGETING_ADS_AGREED_TIME_KEY = "targeting_ads_agreed_time";

    private const string ConsentLine = "Corvella.GDPR.Promotion.GDPRAgreeAdvertisement::";

    /// <summary>The names are preference keys, under which "yes" or "no" is stored.</summary>
    public enum CONSENT { TOS_Agreed, Targeting_Ads_Agreed }

    /// <summary>The keys under which older versions stored a 1 for agreed terms.</summary>
    public enum CONSENT_DEPRECATED { GDPR_Agreed, CX_TermsAgree }

    public delegate void OnChangeConsentAgreeEvent(CONSENT kind, bool agreed);
    public delegate void ATTAgreeEvent(bool agreed);

    /// <summary>Raised whenever a consent is stored, and at start-up for the consents that were stored before.</summary>
    public static event OnChangeConsentAgreeEvent OnChangeConsentAgree
    {
        add => Own.ConsentSubscribers.Add(value);
        remove => Own.ConsentSubscribers.Remove(value);
    }

    /// <summary>The player has answered the question for the tracking permission.</summary>
    public static event ATTAgreeEvent ATTAgree
    {
        add => Own.TrackingAnswered.Add(value);
        remove => Own.TrackingAnswered.Remove(value);
    }

    /// <summary>Any thread may read this. An agreement that an older version stored outweighs a later refusal.</summary>
    public static bool IsTOSAgreed
    {
        get
        {
            MigrateOlderAgreement();
            return GetConsentAgree(CONSENT.TOS_Agreed);
        }
        set => SetConsentAgree(CONSENT.TOS_Agreed, value);
    }

    public static bool IsTargetingAdsAgreed
    {
        get => GetConsentAgree(CONSENT.Targeting_Ads_Agreed);
        set => SetConsentAgree(CONSENT.Targeting_Ads_Agreed, value);
    }

    public static bool IsShownTargetingAdsAgreed => Preferences.Has(nameof(CONSENT.Targeting_Ads_Agreed));

    /// <summary>The local time of the first agreement since the last refusal, or the empty text.</summary>
    public static string GetTargetingAdsAgreedTime() => Preferences.Get(TARGETING_ADS_AGREED_TIME_KEY, "");

    /// <summary>Whether the law of a country requires consent. Null stands for the device's country.</summary>
    public static bool IsNeedTargetingAdsAgree(string? country = null) =>
        ConsentCountries.Contains(country ?? NativeInterface.GetCurrentLocaleID());

    /// <inheritdoc cref="IsNeedTargetingAdsAgree"/>
    public static bool IsEU(string? country = null) => IsNeedTargetingAdsAgree(country);

    /// <summary>Whether the device is in Korea, where the game asks for the choice about ads in its own windows.</summary>
    public static bool IsKorea => NativeInterface.GetCurrentLocaleID().Contains("KR", StringComparison.Ordinal);

    public static bool GetConsentAgree(CONSENT kind) => Preferences.Get(kind.ToString(), "") == "yes";

    public static void SetConsentAgree(CONSENT kind, bool agreed)
    {
        Preferences.Set(kind.ToString(), agreed ? "yes" : "no");
        if (kind == CONSENT.Targeting_Ads_Agreed)
            StampTargetingAnswer(agreed);

        Preferences.Save();
        Log.Info($"{ConsentLine}GDPRAgree : {agreed}");
        InvokeOnChangeConsentAgree(kind, agreed);
    }

    public static void InvokeOnChangeConsentAgree(CONSENT kind, bool agreed)
    {
        foreach (var subscriber in Own.ConsentSubscribers.ToArray())
            subscriber(kind, agreed);
    }

    public static void SetATTAgree(bool agreed)
    {
        Log.Info($"Corvella.Promotion.ATTAgree : {agreed}");
        Own.TrackingAnswered.Handlers?.Invoke(agreed);
    }

    private static void StampTargetingAnswer(bool agreed)
    {
        if (!agreed)
            Preferences.Delete(TARGETING_ADS_AGREED_TIME_KEY);
        else if (!Preferences.Has(TARGETING_ADS_AGREED_TIME_KEY))
            Preferences.Set(TARGETING_ADS_AGREED_TIME_KEY, Run.Clock.Now.ToString(CultureInfo.InvariantCulture));
    }

    private static void MigrateOlderAgreement()
    {
        const string First = nameof(CONSENT_DEPRECATED.GDPR_Agreed), Second = nameof(CONSENT_DEPRECATED.CX_TermsAgree);
        bool first = Preferences.Get(First, 0) == 1, second = Preferences.Get(Second, 0) == 1;
        if (!first && !second)
            return;

        // Every log line gets here, on any thread. A needless save could store half of another thread's changes.
        if (first && second && GetConsentAgree(CONSENT.TOS_Agreed))
            return;

        Preferences.Set(nameof(CONSENT.TOS_Agreed), "yes");
        Preferences.Set(First, 1);
        Preferences.Set(Second, 1);
        Preferences.Save();
    }
}
