using Lexiglade.Shell;

namespace Lexiglade.Rewards;

/// <summary>The end of a level, the daily puzzle, and what else pays.</summary>
public static class RewardScreens
{
    public static Screens All => new()
    {
        Popups =
        [
            new(nameof(ClearPopup), ClearPopup.Layout),
            new(nameof(BonusWordPopup), BonusWordPopup.Layout),
            new(nameof(AllClearPopup), AllClearPopup.Layout),
            new(nameof(DailyPuzzlePopup), DailyPuzzlePopup.Layout),
        ],
        NotBuilt =
        [
            NotBuiltPopup.Named("CCCustomPopup", result: null),
            NotBuiltPopup.Named("CollectItemPopup", result: null),
            NotBuiltPopup.Named("DailyRewardPopup", result: null),
            NotBuiltPopup.Named("SendRewardPopup", result: null),
            NotBuiltPopup.Named("WelcomeBackPopup", result: null),
            NotBuiltPopup.Named("DailyMissionPopup", result: false),
            NotBuiltPopup.Named("FreeBoosterPopup", result: false),
            NotBuiltPopup.Named("RewardPopup", result: false),
        ],
    };
}
