using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Analytics;

/// <summary>The tags by which analytics know the game's pages and popups.</summary>
public static class TillMasterWhere
{
    /// <summary>Its tag counts the continues, and so changes from showing to showing.</summary>
    internal const string ContinuePopup = "NewWeekendFailPopup";

    /// <summary>The tag of the page or popup of that name; without a name, of what is on top now.</summary>
    public static string GetWhere(string? name = null) => (string.IsNullOrEmpty(name) ? ScreenShown() : name) switch
    {
        "MainPage" => "mainscene",
        "PlayPage" => "playscene",
        "LevelPage" => "packagescene",
        "ShopPage" or "ShopPopup" or "NewShopPopup" => "store",
        "SyncChoicePopup" => "sync",
        "ClearPopup" => "clear",
        "DailyPuzzlePopup" => "dailypuzzle",
        "DailyRewardPopup" => "daily_reward",
        "BonusWordPopup" => "bonusword_reward",
        "WelcomeBackPopup" => "welcome_reward",
        "SendRewardPopup" => "Update_Reward",
        "RewardPopup" => "event_freecoins",
        "DailyMissionPopup" or "CollectItemPopup" => "event_dailymission",
        "WeekendFailPopup" => "continue",
        "WeekendPopup" => "event_weekend",
        "PurchasePopup" or "SaleOfferPopup" => TZLPopupManager.CurrentPopup?.GetWhere() ?? "",
        ContinuePopup => $"PictoSprint_Continue_{Director.Instance.continueBuyCount}",
        var other => other,
    };

    private static string ScreenShown() => TZLPopupManager.CurrentPopup?.Name ?? TZLPageManager.CurrentPage?.Name ?? "initial";
}
