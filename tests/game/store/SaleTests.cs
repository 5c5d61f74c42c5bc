/*
 * Checks the timed offers of Sale against a clock that the tests set by hand. BareStore.Start
 * begins a game at a given time, SetClock moves it, and the tests write the stored state that Sale
 * starts from and read back what it stored or answered. The game has to be started before
 * Preferences or Sale is used.
 */
using Lexiglade.Store;

namespace Lexiglade.Tests.Store;

public sealed class SaleTests
{
    [Theory]
    [InlineData("2026-03-03", "2026-03-05", 0)]
    [InlineData("2026-03-03", "2026-03-10", 1)]
    [InlineData("2026-03-10", "2026-03-03", 0)] // a clock put back
    [InlineData("2026-12-22", "2027-01-12", 1)]
    public void The_weekend_bundle_changes_once_a_week(string first, string second, int index)
    {
        // The first call leaves the index at 0. Three weeks away, over the turn of the year, still
        // add a single step.
        using var game = BareStore.Start(first);
        Sale.SetWeekSaleType();
        game.SetClock(second);
        Sale.SetWeekSaleType();
        Assert.Equal(index, Preferences.Get("Store_Weekend_Index", -1));
    }

    [Theory]
    [InlineData("2026-03-10T12:59", 1, true)]
    [InlineData("2026-03-10T13:01", 1, false)]
    [InlineData("2026-03-10T11:00", 0, false)]
    [InlineData("2026-03-10T08:59", 1, false)] // a clock put back does not stretch it
    public void The_word_master_window_lasts_three_hours_and_stays_closed(string now, int onSale, bool isOpen)
    {
        using var game = BareStore.Start(now);
        Preferences.Set("WordMaster_Watch_LastDay", "03/10/2026 10:00:00");
        Preferences.Set("WordMaster_Purchase", onSale);
        Assert.Equal(isOpen, Sale.CheckSale());
        // 11:00 lies inside the window from 10:00 to 13:00, so a false here means that a sale once
        // found closed does not reopen.
        game.SetClock("2026-03-10T11:00");
        Assert.Equal(isOpen, Sale.CheckWordMasterSale());
    }

    [Theory]
    [InlineData(0, -1, new int[0], 0, false)]
    [InlineData(0, 1, new int[0], 1, true)]
    [InlineData(0, 1, new[] { 1, 2 }, 3, true)]
    [InlineData(0, 1, new[] { 1, 2, 3 }, 3, false)]
    [InlineData(3, 119, new int[0], 3, false)]
    [InlineData(3, 120, new int[0], 4, true)]
    [InlineData(6, 1, new[] { 3 }, 7, false)]
    [InlineData(7, 999, new int[0], 7, false)]
    public void The_limited_offer_moves_on_to_what_is_not_bought(int step, int hoursSinceEnd, int[] bought, int next, bool begins)
    {
        // A negative number puts the end in the future, so -1 is an offer with an hour left. After
        // step 3 the next offer waits until 120 hours have passed.
        using var game = BareStore.Start("2026-03-10T12:00");
        string end = Run.Clock.Now.AddHours(-hoursSinceEnd).ToExactString();
        Preferences.Set("SaleOffer_Time", end);
        Preferences.Set("SaleOffer_Index", step);
        // State 0 marks a slot as bought, and the slot is the step modulo 4. From step 6 the offer
        // moves to 7, whose slot 3 is sold, so nothing begins and the old end stays.
        foreach (int slot in bought)
            Preferences.Set($"SaleOffer{slot}_State", 0);

        Sale.InitSaleOfferValue();
        Assert.Equal(next, Preferences.Get("SaleOffer_Index", -1));
        Assert.Equal(begins ? "03/11/2026 12:00:00" : end, Preferences.Get("SaleOffer_Time", ""));
    }

    [Fact]
    public void The_first_offer_lasts_a_day()
    {
        using var game = BareStore.Start("2026-03-10T12:00");
        Sale.InitSaleOfferValue();
        game.SetClock("2026-03-10T14:29:55");
        // 2h 29m 55s of the 24 hours have gone.
        Assert.Equal("TIME LEFT: 21h 30m 5s", Sale.GetSaleOfferTimeLeft());
    }
}
