using Lexiglade.Events;
using Lexiglade.Puzzle;

namespace Lexiglade.Store;

/// <summary>What the buy buttons of all the shop's screens share.</summary>
internal static class Checkout
{
    /// <summary>Where a purchase began, for analytics.</summary>
    public const string ShopPlace = "Coinshop", PopupPlace = "Popup";

    public const string PracticeNote = "Practice store: no money is taken";

    /// <summary>Where the coins of a purchase begin their flight; none when the button has no coins beside it.</summary>
    public static Vector3? CoinBeside(SceneObject button) =>
        button.Parent?.SelfAndBelow().FirstOrDefault(each => each.Name == "Coin")?.Position;

    /// <summary>Buys what a button is named after, and notes it for the rules of the offers before it answers.</summary>
    public static void Buy(string button, string place, Action<bool> ended) => CommonFunc.Purchase(button.ToLowerInvariant(), place, ok =>
    {
        if (ok)
            Note(button);

        ended(ok);
    });

    private static void Note(string button)
    {
        switch (button)
        {
            case "WeekendBundle" or "Weekend1" or "Weekend2" or "NewWeekend":
                Preferences.Set("Store_weeklybundle_Buy", RoreZururo.GetWeekOfYear());
                break;
            case "Holiday":
                Preferences.Set(Sale.HolidayShownKey, 2);
                Preferences.Set("Purchase_holiday_name", EventManager.eventInfo?.eventName ?? "");
                Preferences.Set("Purchase_holiday_year", Run.Clock.Now.Year);
                break;
            case "ChallengerBundle" or "Challengerpack":
                Preferences.SetDate(Sale.ChallengerBoughtKey, Run.Clock.Now);
                break;
            case "WordMaster":
                Sale.CloseWordMasterSale();
                break;
        }

        Preferences.Save();
    }
}
