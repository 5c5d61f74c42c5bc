/*
 * Stores how many rewarded videos are left at each place; a reset refills the counts, a countdown
 * lowers one, and the popup check needs both a count above 0 and no popup date noted today.
 */
namespace Lexiglade.Puzzle;

// How many rewarded videos are left, at the places "play" and "store".
public partial class RoreZururo
{
    private const string LastBuyKey = "LastBuyDate";

    public static void InitRewardAdCount()
    {
        foreach (string place in (string[])["play", "store"])
            Preferences.Set(RewardAdKey(place), RewardAdLimit(place));

        Preferences.Save();
    }

    public static void RewardAdCountDown(string place)
    {
        // Clamping before subtracting keeps the result from 0 to the limit: for "play", 5 becomes
        // 4, 0 stays 0, and a stored 9 becomes 5.
        Preferences.Set(RewardAdKey(place), Math.Clamp(RewardAdsLeft(place), 1, RewardAdLimit(place) + 1) - 1);
        Preferences.Save();
    }

    /// <summary>Keeps the reward popup away for the rest of today.</summary>
    public static void SetRewardPopupState()
    {
        Preferences.SetDate(LastBuyKey, Today);
        Preferences.Save();
    }

    public static bool CheckRewardPopupState(string place) =>
        Preferences.GetPastDate(LastBuyKey, Today) < Today && RewardAdsLeft(place) > 0;

    private static string RewardAdKey(string place) => place + "_ad_reward_count";

    private static int RewardAdLimit(string place) => place == "store" ? 10 : 5;

    /// <summary>
    /// A place without a stored count has its full limit left.
    /// </summary>
    private static int RewardAdsLeft(string place) => Preferences.Get(RewardAdKey(place), RewardAdLimit(place));
}
