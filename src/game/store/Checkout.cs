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

    /// <summary>Buys what a button is named after.</summary>
    public static void Buy(string button, string place, Action<bool> ended) => CommonFunc.Purchase(button.ToLowerInvariant(), place, ended);

    /// <summary>Tells the rules of the offers that a shop item was bought. The caller saves it, together with the goods.</summary>
    public static void Note(string id)
    {
        switch (id)
        {
            case "weekendbundle" or "weekend1" or "weekend2" or "newweekend":
                Preferences.Set("Store_weeklybundle_Buy", RoreZururo.GetWeekOfYear());
                break;
            case "holiday":
                Preferences.Set(Sale.HolidayShownKey, 2);
                Preferences.Set("Purchase_holiday_name", EventManager.eventInfo?.eventName ?? "");
                Preferences.Set(Sale.HolidayYearKey, Run.Clock.Now.Year);
                break;
            case "challengerbundle" or "challengerpack":
                Preferences.SetDate(Sale.ChallengerBoughtKey, Run.Clock.Now);
                break;
            case "wordmaster":
                Sale.CloseWordMasterSale();
                break;
        }
    }
}
