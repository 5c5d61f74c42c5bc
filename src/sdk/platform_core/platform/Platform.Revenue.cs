/*
 * Keeps six running figures in the preferences with no copy in memory: each getter reads its key
 * afresh and gives zero when nothing is stored, and each setter replaces the whole value. Nothing
 * is added up here, so a caller that counts another purchase reads the old figure, adds to it and
 * sets the sum.
 */
namespace Q7RPlatform.Core;

// The player's purchases and ad revenue. The store and the ads update them, and analytics reads them.
public partial class Platform
{
    /// <summary>
    /// These texts are the keys of values already stored for players, so changing one makes its
    /// figure start again from zero.
    /// </summary>
    public const string TOTAL_PURCHASE_COUNT_KEY = "total_purchase_count";
    public const string TOTAL_PURCHASE_AMOUNT_KEY = "total_purchase_amount";
    public const string LTV_KEY = "ltv";
    public const string IAA_REWARD_IMP_KEY = "iaa_reward_imp";
    public const string IAA_REVENUE_KEY = "iaa_revenue";
    public const string IAA_REWARD_REVENUE_KEY = "iaa_reward_revenue";

    public static int TotalPurchaseCount
    {
        get => Preferences.Get(TOTAL_PURCHASE_COUNT_KEY, 0);
        set => SavedPreference.Set(TOTAL_PURCHASE_COUNT_KEY, value);
    }

    public static int TotalPurchaseAmount
    {
        get => Preferences.Get(TOTAL_PURCHASE_AMOUNT_KEY, 0);
        set => SavedPreference.Set(TOTAL_PURCHASE_AMOUNT_KEY, value);
    }

    public static float LTV { get => Preferences.Get(LTV_KEY, 0f); set => SavedPreference.Set(LTV_KEY, value); }
    public static int IAARewardImp { get => Preferences.Get(IAA_REWARD_IMP_KEY, 0); set => SavedPreference.Set(IAA_REWARD_IMP_KEY, value); }
    public static float IAARevenue { get => Preferences.Get(IAA_REVENUE_KEY, 0f); set => SavedPreference.Set(IAA_REVENUE_KEY, value); }

    public static float IAARewardRevenue
    {
        get => Preferences.Get(IAA_REWARD_REVENUE_KEY, 0f);
        set => SavedPreference.Set(IAA_REWARD_REVENUE_KEY, value);
    }
}
