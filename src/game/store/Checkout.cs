using Lexiglade.Events;
using Lexiglade.Puzzle;

namespace Lexiglade.Store;

/// <summary>Methods for the buy buttons on all screens of the shop.</summary>
internal static class Checkout
{
    /// <summary>Where a purchase began, for analytics.</summary>
    public const string ShopPlace = "Coinshop", PopupPlace = "Popup";

    public const string PracticeNote = "Practice store: no money is taken";

    /// <summary>Returns where the bought coins start to fly, or null if there is no coin icon beside the button.</summary>
    public static Vector3? CoinBeside(SceneObject button) =>
        button.Parent?.SelfAndBelow().FirstOrDefault(each => each.Name == "Coin")?.Position;

    /// <summary>Buys the product that a button is named after.</summary>
    public static void Buy(string button, string place, Action<bool> ended) => CommonFunc.Purchase(button.ToLowerInvariant(), place, ended);

    /// <summary>Notes that an offer was bought, for the rules in <see cref="Sale"/>. Save this together with the goods.</summary>
    public static void MarkBought(string id)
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
