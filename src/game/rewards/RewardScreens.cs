/*
 * Registers the reward popups, each as a name with the method that builds its scene. The names
 * come from nameof, as they do where ClearPopup calls TZLPopupManager.Show, so renaming a class
 * keeps both sides equal.
 */
using Lexiglade.Shell;

namespace Lexiglade.Rewards;

/// <summary>The popups after a level, of the daily puzzle and mission, and of the gifts.</summary>
public static class RewardScreens
{
    /// <summary>
    /// Creates a new list at each read, so changes to a returned list do not reach later readers.
    /// </summary>
    public static Screens All => new()
    {
        Popups =
        [
            new(nameof(ClearPopup), ClearPopup.Layout),
            new(nameof(BonusWordPopup), BonusWordPopup.Layout),
            new(nameof(AllClearPopup), AllClearPopup.Layout),
            new(nameof(DailyPuzzlePopup), DailyPuzzlePopup.Layout),
            new(nameof(CollectItemPopup), CollectItemPopup.Layout),
            new(nameof(DailyMissionPopup), DailyMissionPopup.Layout),
            new(nameof(DailyRewardPopup), DailyRewardPopup.Layout),
            new(nameof(WelcomeBackPopup), WelcomeBackPopup.Layout),
            new(nameof(SendRewardPopup), SendRewardPopup.Layout),
            new(nameof(RewardPopup), RewardPopup.Layout),
            new(nameof(FreeBoosterPopup), FreeBoosterPopup.Layout),
            new(nameof(CCCustomPopup), CCCustomPopup.Layout),
        ],
    };
}
