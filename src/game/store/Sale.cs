using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Store;

/// <summary>Which offers are on. All is read from the preference store, the wallet and the device's clock when it is asked.</summary>
public static class Sale
{
    /// <summary>When the window of the word-master bundle was opened.</summary>
    public const string WordMasterStartKey = "WordMaster_Watch_LastDay";

    /// <summary>1 while that bundle can be bought.</summary>
    public const string WordMasterOpenKey = "WordMaster_Purchase";

    /// <summary>Which of the two weekend bundles this week has.</summary>
    public const string WeekendIndexKey = "Store_Weekend_Index";

    public const string ChallengerBoughtKey = "HARDBUNDLE_Purchase_LastDay";

    /// <summary>1 once the running season's offer was shown, 2 once it was bought.</summary>
    public const string HolidayShownKey = "Store_holiday_State";
    public const string HolidayYearKey = "Purchase_holiday_year";

    public const string OfferEndKey = "SaleOffer_Time";
    public const string OfferStepKey = "SaleOffer_Index";
    public const string OfferPopupKey = "SaleOfferPopup_State";

    private static readonly TimeSpan WordMasterWindow = TimeSpan.FromHours(3);

    private const string LastWeekKey = "Store_LastWeek";
    private const string None = "NONE";
    private const int HalfYearInWeeks = 26;

    // The limited offer goes twice through its slots, a day each, with a pause between the rounds.
    private const int OfferSlots = 4;
    private const int LastOfferStep = 2 * OfferSlots - 1;
    private const int PauseInDays = 5;

    /// <summary>Of the window that was opened last; negative once it has run out.</summary>
    public static TimeSpan WordMasterTimeLeft => Preferences.GetDate(WordMasterStartKey) - Now + WordMasterWindow;

    /// <summary>Until the midnight that ends Sunday; negative on other days.</summary>
    public static TimeSpan WeekendTimeLeft =>
        Now.Date.AddDays(Now.DayOfWeek switch { DayOfWeek.Saturday => 2, DayOfWeek.Sunday => 1, _ => 0 }) - Now;

    public static TimeSpan SaleOfferTimeLeft => Preferences.GetDate(OfferEndKey) - Now;

    /// <summary>Which of the limited offers has its turn.</summary>
    public static int OfferSlot => Math.Max(0, Preferences.Get(OfferStepKey, 0)) % OfferSlots;

    private static DateTime Now => Run.Clock.Now;

    /// <summary>What an offer's clock reads. It stops at zero.</summary>
    public static string ClockOf(TimeSpan left) => (left > TimeSpan.Zero ? left : TimeSpan.Zero)
        .ToString(left.TotalHours > 24 ? "d'D 'hh':'mm':'ss" : "hh':'mm':'ss", CultureInfo.InvariantCulture);

    public static bool CheckStarterSale() => Wallet.GetItemCount("starter") == 0;
    public static bool CheckWeekSale() => RoreZururo.CheckWeekend();
    public static bool CheckSale() => CheckWeekSale() || CheckWordMasterSale();
    public static bool CheckBundleSale() => true;
    public static bool CheckHolidaySale() => false;
    public static bool CheckSaleOffer() => false;

    /// <summary>Also closes a window that has run out.</summary>
    public static bool CheckWordMasterSale()
    {
        // Up to an hour more than the window may be left: clocks are put back.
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
