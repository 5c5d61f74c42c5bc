/*
 * Checks the offer popups, PurchasePopup and SaleOfferPopup, from opening through the store's
 * answer to the result they close with. Each test starts a game at home, opens a popup with a type
 * or a saved step, and awaits the returned task for true or false. The saved preferences, the
 * clock and the payer mark decide what is offered, so they are set before the part that reads
 * them.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Tests.Store.Shopping;

namespace Lexiglade.Tests.Store;

public sealed class OfferPopupTests
{
    private const string Purchase = nameof(PurchasePopup);

    /// <summary>
    /// Joins name and label of the text buttons on the top popup, so an offer with a surplus or
    /// missing button fails the comparison.
    /// </summary>
    private static string Offered =>
        string.Join(' ', TopPopup.GetAllBelow<TextButton>().Select(button => $"{button.Name} {button.Label.Value}"));

    /// <summary>
    /// Types without a place of their own report the Director's "opener", and the suffix of
    /// NewAdsfree becomes its place. A null type falls back to WordMaster, while an unknown one
    /// shows no button.
    /// </summary>
    [Fact]
    public void Each_type_shows_its_own_offer_and_tells_its_place()
    {
        (string? Type, string Offered, string Where)[] cases =
        [
            ("StarterBundle", "StarterBundle $ 1.99", "opener"),
            ("Weekend", "Weekend1 $ 4.99", "opener"),
            ("Holiday", "Holiday $ 7.99", "season_egg hunt event"),
            ("Adsfree", "Adsfree $ 2.99", "iap_adsfree"),
            ("NewStarter", "NewStarter $ 1.99", "opener"),
            ("NewAdsfree_interstitial", "NewAdsfree $ 2.99", "interstitial"),
            ("NewAdsfree_banner", "NewAdsfree $ 2.99", "banner"),
            ("Challengerpack", "Challengerpack $ 4.99", "iap_challengerpack"),
            ("ChallengerBundle", "ChallengerBundle $ 4.99", "opener"),
            ("WeekendBundle", "WeekendBundle $ 4.99", "opener"),
            ("WordMaster", "WordMaster $ 7.99", "opener"),
            (null, "WordMaster $ 7.99", "opener"),
            ("Unknown", "", "GetWhere is null"),
        ];
        using var game = AtHome();
        Director.Instance.iapWhere = "opener";
        foreach (var (type, offered, where) in cases)
        {
            var closed = game.Open(Purchase, type);
            Assert.Equal((offered, where), (Offered, TZLPopupManager.CurrentPopup!.GetWhere()));
            Assert.Equal(offered != "" && !offered.Contains("Adsfree"), game.Play($"text {Purchase}").Contains("also removes the ads"));
            game.Play("key escape");
            Assert.Equal(false, game.Await(closed));
        }

        // A payer no longer reads that the purchase removes the ads; the same offer did say so in
        // the loop above.
        IAPHelper.IsRich = true;
        game.Open(Purchase, "StarterBundle");
        game.Play($"text {Purchase}", "expect Practice store", "expect not removes the ads");
    }

    /// <summary>
    /// From a day upwards the bundle clock writes "1D" in front and its icon moves from -86 to -106
    /// to make room. Past the end the time stays at zero. The Weekend rows have no icon position to
    /// check.
    /// </summary>
    [Theory]
    [InlineData("WeekendBundle", Saturday, "1D 14:00:00", -106)]
    [InlineData("WeekendBundle", Sunday, "14:00:00", -86)]
    [InlineData("WeekendBundle", "2026-03-16T00:10", "00:00:00", -86)] // left open past its end
    [InlineData("WordMaster", Tuesday, "00:00:00", -86)]
    [InlineData("Weekend", Saturday, "TIME LEFT: 1d 14h 0m", null)]
    [InlineData("Weekend", Sunday, "TIME LEFT: 14h 0m 0s", null)]
    public void The_clock_tells_what_is_left(string type, string at, string left, int? clockX)
    {
        using var game = AtHome();
        game.Open(Purchase, type);
        game.SetClock(at);
        // A frame of zero length redraws the timer for the new clock without letting time pass.
        game.Host.Run.Frame(0);

        var timer = TopPopup.GetBelow<Countdown>()!;
        Assert.Equal(left, timer.Value);
        if (clockX != null)
            Assert.Equal(clockX.Value, timer.Clock.Owner.LocalPosition.X, .1);
    }

    /// <summary>
    /// Weekend shows its second bundle because the saved index is 1. The WordMaster mark is the
    /// smallest DateTime, so buying resets that date.
    /// </summary>
    [Theory]
    [InlineData("ChallengerBundle", "ChallengerBundle", 900, "HARDBUNDLE_Purchase_LastDay = 03/10/2026 10:00")]
    [InlineData("WordMaster", "WordMaster", 2100, "WordMaster_Watch_LastDay = 01/01/0001 00:00:00")]
    [InlineData("Weekend", "Weekend2", 2100, "Store_weeklybundle_Buy = ")]
    public void A_cancelled_offer_stays_and_a_bought_one_is_noted_pays_out_and_closes(string type, string button, int coins, string mark)
    {
        using var game = AtHome();
        OpenWordMasterWindow(hoursAgo: 1);
        Preferences.Set(Sale.WeekendIndexKey, 1);
        var closed = game.Open(Purchase, type);
        game.Play($"tap Panel/{button}");
        game.AnswerStore("Cancel");
        // After the cancel nothing may be noted yet, and the tap proves that the button is still
        // there to try again.
        game.Play("prefs", $"expect not {mark}", $"tap Panel/{button}");
        game.AnswerStore("Buy");

        // Taps and Escape during the payout must neither start another purchase nor close the
        // popup early; the coins are already in the bar while the task is still open.
        game.Play($"tap Panel/{button}", "tap Panel/Close", "key escape", "wait 1.3", $"text {Purchase}/CoinBar", $"expect {coins}");
        Assert.False(closed.IsCompleted || TillMaster.IsPurchasing);
        Assert.Equal(true, game.Await(closed, 1));
        Assert.Contains(game.Events.Take(), line => line.StartsWith("Chanceinfo v1=iap v2=success"));
        // The mark is looked up after a kill, so it must have been saved by then and not just held
        // in memory.
        game.Kill();
        game.Play("prefs", $"expect {mark}");
    }

    /// <summary>
    /// True does not mean bought here: the cancelled row closes with true as well, and the wallet
    /// alone tells the two apart.
    /// </summary>
    [Theory]
    [InlineData("Buy", 1)]
    [InlineData("Cancel", 0)]
    public void The_offer_without_ads_closes_with_true_whatever_the_store_answers(string answer, int owned)
    {
        using var game = AtHome();
        var closed = game.Open(Purchase, "NewAdsfree_banner");
        game.Play("tap NewAdsfree");
        game.AnswerStore(answer);
        Assert.Equal((true, owned), (game.Await(closed, .2), Wallet.GetItemCount("adsfree")));
    }

    /// <summary>
    /// The step wraps around four slots: 7 % 4 = 3 gives place iap_limitted4 and the key
    /// SaleOffer3_State.
    /// </summary>
    [Theory]
    [InlineData(0, "DOUBLE DEAL!", "Doubledeal1", true)]
    [InlineData(0, "DOUBLE DEAL!", "Boxofhints", true)] // the slot that is shown counts, not the button
    [InlineData(1, "BOX OF HINTS!", "Boxofhints", false)]
    [InlineData(7, "BOX OF MAGNIFIERS!", "Boxofmagnifiers", false)]
    public void The_limited_offer_marks_its_slot_and_only_a_deal_pays_out(int step, string title, string button, bool paysOut)
    {
        using var game = AtHome();
        Preferences.Set(Sale.OfferStepKey, step);
        var closed = game.Open(nameof(SaleOfferPopup));
        game.Play("text SaleOfferPopup", $"expect {title}", "expect TIME LEFT: 23h 59m");
        Assert.Equal($"iap_limitted{step % 4 + 1}", TZLPopupManager.CurrentPopup!.GetWhere());

        // Calling OnButton directly lets the second row hand in a button that does not belong to
        // the slot on show.
        TopPopup.Get<SaleOfferPopup>()!.OnButton(TopPopup.Child(button));
        game.AnswerStore("Buy");
        game.Wait(.3);
        // The default of 1 makes a missing key fail, so the 0 must really have been written. After
        // .3 a deal is still paying out, while the other offers have closed.
        Assert.Equal((!paysOut, 0), (closed.IsCompleted, Preferences.Get($"SaleOffer{step % 4}_State", 1)));
        Assert.Equal(true, game.Await(closed));
    }
}
