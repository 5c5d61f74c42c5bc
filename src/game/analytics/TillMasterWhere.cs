using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Analytics;

/// <summary>The names of the game's pages and popups in analytics events.</summary>
public static class TillMasterWhere
{
    /// <summary>Returns the tag of a page or popup for events. Without a name, returns the tag of the top one.</summary>
    public static string GetWhere(string? name = null) => (string.IsNullOrEmpty(name) ? ScreenShown() : name) switch
    {
        nameof(MainPage) => "mainscene",
        nameof(PlayPage) => "playscene",
        nameof(LevelPage) => "packagescene",
        nameof(ShopPage) or nameof(ShopPopup) or ShopPopup.PopupName => "store",
        nameof(SyncChoicePopup) => "sync",
        nameof(ClearPopup) => "clear",
        nameof(DailyPuzzlePopup) => "dailypuzzle",
        nameof(DailyRewardPopup) => "daily_reward",
        nameof(BonusWordPopup) => "bonusword_reward",
        nameof(WelcomeBackPopup) => "welcome_reward",
        nameof(SendRewardPopup) => "Update_Reward",
        nameof(RewardPopup) => "event_freecoins",
        nameof(DailyMissionPopup) or nameof(CollectItemPopup) => "event_dailymission",
        nameof(WeekendFailPopup) => "continue",
        nameof(WeekendPopup) => "event_weekend",
        nameof(PurchasePopup) or nameof(SaleOfferPopup) => TZLPopupManager.CurrentPopup?.GetWhere() ?? "",
        WeekendFailPopup.PopupName => $"PictoSprint_Continue_{Director.Instance.continueBuyCount}",
        var other => other,
    };

    private static string ScreenShown() => TZLPopupManager.CurrentPopup?.Name ?? TZLPageManager.CurrentPage?.Name ?? "initial";
}
