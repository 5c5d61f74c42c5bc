using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Store;

/// <summary>Tells which offers are on. Each call reads the preferences, the wallet and the device's clock.</summary>
public static class Sale
{
    /// <summary>When the sale of the word-master bundle began.</summary>
    public const string WordMasterStartKey = "WordMaster_Watch_LastDay";

    /// <summary>1 while the word-master bundle is on sale.</summary>
    public const string WordMasterOpenKey = "WordMaster_Purchase";

    /// <summary>Which of the two weekend bundles this week has.</summary>
    public const string WeekendIndexKey = "Store_Weekend_Index";

    public const string ChallengerBoughtKey = "HARDBUNDLE_Purchase_LastDay";

    /// <summary>1 once the offer of the running season was shown, and 2 once it was bought.</summary>
    public const string HolidayShownKey = "Store_holiday_State";
    public const string HolidayYearKey = "Purchase_holiday_year";

    public const string OfferEndKey = "SaleOffer_Time";
    public const string OfferStepKey = "SaleOffer_Index";
    public const string OfferPopupKey = "SaleOfferPopup_State";

    private static readonly TimeSpan WordMasterWindow = TimeSpan.FromHours(3);

    private const string LastWeekKey = "Store_LastWeek";
    private const string None = "NONE";
    private const int HalfYearInWeeks = 26;

    // There are four limited offers. Each is on for a day, one after the other, and after a pause all come a second time.
    private const int OfferSlots = 4;
    private const int LastOfferStep = 2 * OfferSlots - 1;
    private const int PauseInDays = 5;

    /// <summary>How long the word-master bundle is still on sale. Negative once the time is over.</summary>
    public static TimeSpan WordMasterTimeLeft => Preferences.GetDate(WordMasterStartKey) - Now + WordMasterWindow;

    /// <summary>The time until the end of Sunday. Not positive from Monday to Friday.</summary>
    public static TimeSpan WeekendTimeLeft =>
        Now.Date.AddDays(Now.DayOfWeek switch { DayOfWeek.Saturday => 2, DayOfWeek.Sunday => 1, _ => 0 }) - Now;

    public static TimeSpan SaleOfferTimeLeft => Preferences.GetDate(OfferEndKey) - Now;

    /// <summary>The index of the present limited offer in <see cref="Bundle.Limited"/>.</summary>
    public static int OfferSlot => Math.Max(0, Preferences.Get(OfferStepKey, 0)) % OfferSlots;

    private static DateTime Now => Run.Clock.Now;

    /// <summary>Returns the text of an offer's countdown, which stops at zero.</summary>
    public static string ClockOf(TimeSpan left) => (left > TimeSpan.Zero ? left : TimeSpan.Zero)
        .ToString(left.TotalHours > 24 ? "d'D 'hh':'mm':'ss" : "hh':'mm':'ss", CultureInfo.InvariantCulture);

    public static bool CheckStarterSale() => Wallet.GetItemCount("starter") == 0;
    public static bool CheckWeekSale() => RoreZururo.CheckWeekend();
    public static bool CheckSale() => CheckWeekSale() || CheckWordMasterSale();
    public static bool CheckBundleSale() => true;
    public static bool CheckHolidaySale() => false;
    public static bool CheckSaleOffer() => false;

    /// <summary>Whether the word-master bundle is on sale. Ends the sale if its time is over.</summary>
    public static bool CheckWordMasterSale()
    {
        // Accepts an hour more than the sale lasts, because the clock may just have been set back for winter.
        if (WordMasterTimeLeft is { Ticks: > 0, TotalHours: < 4 } && Preferences.Get(WordMasterOpenKey, 0) == 1)
            return true;

        CloseWordMasterSale();
        return false;
    }

    public static void CloseWordMasterSale()
    {
        Preferences.SetDate(WordMasterStartKey, DateTime.MinValue);
        Preferences.Set(WordMasterOpenKey, 0);
    }

    public static void MarkOfferBought(int slot)
    {
        Preferences.Set(OfferStateKey(slot), 0);
        Preferences.Save();
    }

    /// <summary>Changes to the other weekend bundle, once a week.</summary>
    public static void SetWeekSaleType()
    {
        int week = RoreZururo.GetWeekOfYear();
        int lastWeek = Preferences.Get(LastWeekKey, -1);

        // The stored number has no year. A number far ahead is last year's, and any other number ahead is from a wrong clock.
        Preferences.Set(LastWeekKey, week);
        if (lastWeek >= week && lastWeek - week < HalfYearInWeeks)
            return;

        Preferences.Set(WeekendIndexKey, Preferences.Get(WeekendIndexKey, 1) == 1 ? 0 : 1);
        Preferences.Set("WeekendPopup_State", None);
    }

    /// <summary>Once the limited offer has ended, moves on to the next that was not bought.</summary>
    public static void InitSaleOfferValue()
    {
        if (Preferences.Get(OfferEndKey, None) == None)
        {
            Preferences.Set(OfferStepKey, 0);
            BeginOffer();
            return;
        }

        int step = Preferences.Get(OfferStepKey, 0);
        var sinceEnd = Now - Preferences.GetDate(OfferEndKey);
        if (sinceEnd <= TimeSpan.Zero || (step == OfferSlots - 1 && sinceEnd.Days < PauseInDays))
            return;

        for (int next = step + 1; next < step + OfferSlots && next <= LastOfferStep; next++)
        {
            Preferences.Set(OfferStepKey, next);
            if (Preferences.Get(OfferStateKey(next % OfferSlots), 1) == 1)
            {
                BeginOffer();
                return;
            }
        }
    }

    public static string GetSaleOfferTimeLeft()
    {
        var left = SaleOfferTimeLeft;
        return FormattableString.Invariant($"TIME LEFT: {left.Hours}h {left.Minutes}m {left.Seconds}s");
    }

    private static string OfferStateKey(int slot) => $"SaleOffer{slot}_State";

    private static void BeginOffer()
    {
        Preferences.SetDate(OfferEndKey, Now.AddDays(1));
        Preferences.Set(OfferPopupKey, None);
    }
}
