/*
 * Follows purchases through the running game, with 250 coins at the start, and checks that a paid
 * product is granted exactly once whatever interrupts it. Buy calls CommonFunc.Purchase and
 * answers the store's sheet; Revive kills the game and starts it again. The list told collects the
 * caller's answer and the PurchaseCallback event along with the lock state at that moment, so
 * order and locking can be compared as text. The "store" commands set how the practice store
 * behaves, and they have to come before the purchase they are meant for.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Store;
using Lexiglade.Tests.Accounts;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Kavo;

namespace Lexiglade.Tests.Store;

/// <summary>The whole game, from a purchase button's call to the practice store and back.</summary>
public sealed class PurchaseTests : IDisposable
{
    private readonly Game game = Game.StartReturning(coins: 250);
    private readonly List<string> told = [];

    /// <summary>
    /// Waits for the store first, since a purchase before that would be refused, and subscribes
    /// last.
    /// </summary>
    public PurchaseTests()
    {
        game.Until(() => TillMaster.IsInitialized);
        game.Play("wait .5", "events");
        CommonFunc.PurchaseCallback += (ok, id) => told.Add($"event {ok} {id}, locked {Scene.IsLocked}");
    }

    private static int Coins => Wallet.GetItemCount("coin");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_purchase_is_granted_counted_and_reported_and_outlives_a_kill()
    {
        Buy("1000coins");
        // The caller is answered while the screen is still locked, and the event follows after the
        // lock is gone. Screens may rely on this order.
        Assert.Equal(["answer True, locked True", "event True 1000coins, locked False"], told);
        Assert.Null(PlatformContext.Instance!.recoverPoint);
        var events = game.Events.Take();
        Assert.Single(events, line => line.StartsWith("purchase v1=success v2=lexiglade.1000coins v3=None "));
        // The event carries the 1000 coins gained and, in v4, the 250 held before the grant.
        Assert.Matches(
            "v1=Buy_IAP v2=1000 v3=001_NORMAL.+ v4=250 v5=Coinshop v6=lexiglade.1000coins v7=1$",
            events.Single(line => line.StartsWith("Get_Coin")));
        Assert.Equal(["v2=Buy", "v2=Earn_iap"], events.Where(line => line.StartsWith("Tillmaster ")).Select(line => line.Split(' ')[2]));

        Buy("200coins");
        // Both purchases' events are joined here, so a second "first" purchase would be found.
        Assert.Single(events.Concat(game.Events.Take()), line => line.StartsWith("FirstBuyIAP"));
        Assert.Equal(2, game.Await(KavoHelper.GetData())!.purchaseCount);

        Revive();
        // 250 + 1000 + 200 = 1450, read after a kill.
        Assert.Equal((1450, true, 2), (Coins, TillMaster.IsRich, Preferences.Get("BuyCount", 0)));
        Assert.Equal((2, 6, 6f), (Platform.TotalPurchaseCount, Platform.TotalPurchaseAmount, Platform.LTV));
        game.Play("store", "expect owned: nothing", "expect unconfirmed: nothing");
    }

    /// <summary>
    /// Rows without an answer fail before a sheet appears; Buy then checks that there is none.
    /// </summary>
    [Theory]
    [InlineData("store ok", "tap StoreSheet/Cancel", "UserCancelled")]
    [InlineData("store ok", "key escape", "UserCancelled")]
    [InlineData("store fail", "tap StoreSheet/Buy", "PaymentDeclined")]
    [InlineData("store fail SignatureInvalid", "tap StoreSheet/Buy", "SignatureInvalid")]
    [InlineData("store down", null, "PurchasingUnavailable")]
    [InlineData("offline", null, "NetworkNotReachable")]
    public void A_purchase_that_fails_changes_nothing_and_leaves_nothing_locked(string trouble, string? answer, string reason)
    {
        // The teams start a second after the home page, and would complain of the broken line too.
        game.Play("wait 1.5", trouble);
        Buy("1000coins", answer);
        Assert.Equal(["answer False, locked True", "event False 1000coins, locked False"], told);
        game.Play("events", "expect purchase v1=try", $"expect purchase v1=fail v2=lexiglade.1000coins v3={reason}");
        Assert.Equal((250, false, false), (Coins, TillMaster.IsRich, Preferences.Has("FirstBuyIAP")));

        game.Play("store ok", "online");
        // One coin as a gift and 200 bought bring 250 to 451, so the failure neither took coins
        // nor blocks the next purchase.
        Wallet.Gain("coin", 1, "gift");
        game.Play("events", "expect Tillmaster ");
        Buy("200coins");
        Assert.Equal(451, Coins);
    }

    [Fact]
    public void An_unknown_bundle_or_a_screen_that_throws_leaves_nothing_locked()
    {
        // Even with the screen's callback throwing, the event must still arrive, and with the lock
        // already released.
        CommonFunc.Purchase("nothing", "Popup", _ => throw new InvalidOperationException("the screen is gone"));
        Assert.Equal(["event False nothing, locked False"], told);
        Assert.Equal(2, game.TakeErrors().Count);
    }

    [Fact]
    public void A_listener_that_throws_neither_halves_nor_doubles_a_bundle()
    {
        // The listener throws in the middle of the grant. After the restart the coins are 250 +
        // 1000, so the bundle was neither broken off nor delivered again.
        Wallet.itemChangedCallback += (_, _) => throw new InvalidOperationException("the log is broken");
        Buy("bigbundle");
        Assert.Equal(4, game.TakeErrors().Count);

        Revive();
        Assert.Equal((1250, 3), (Coins, Wallet.GetItemCount("board")));
    }

    [Fact]
    public void A_second_call_is_refused_by_itself_and_the_first_goes_on()
    {
        CommonFunc.Purchase("1000coins", "Coinshop");
        CommonFunc.Purchase("200coins", "Coinshop");
        // The screen stays locked after the refusal because the lock belongs to the first
        // purchase, which is still waiting for its sheet.
        Assert.Equal(["event False 200coins, locked True"], told);
        game.Play("events", "expect AlreadyOnProcess", "wait .3", "tap StoreSheet/Buy", "wait .3");
        Assert.Equal((1250, false), (Coins, Scene.IsLocked));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pending_purchase_is_granted_once_when_it_comes_through(bool restarts)
    {
        game.Play("store pending");
        Buy("1000coins");
        // The second attempt gets no sheet, as the first is still pending. Were it accepted, the
        // balance would end at 2250 instead of 1250.
        Buy("1000coins", answer: null);
        game.Play("events", "expect ExistingPurchasePending", "store", "expect unconfirmed: 1000coins");
        if (restarts)
            Revive();

        Assert.Equal((250, false, false), (Coins, TillMaster.IsRich, Scene.IsLocked));
        game.Play("store ok", "wait 1", "text CoinBar", "expect 1250");
        Revive();
        Assert.Equal((1250, true, 1), (Coins, TillMaster.IsRich, Preferences.Get("FirstBuyIAP", 0)));
    }

    [Fact]
    public void A_late_delivery_does_not_pass_for_the_purchase_of_another_product()
    {
        game.Play("store pending");
        Buy("1000coins");
        CommonFunc.Purchase("8000coins", "Coinshop");
        // The pending 1000 coins arrive while the sheet for 8000 is open. They are granted, but
        // the open purchase must go on until it is cancelled itself.
        game.Play("store ok", "wait .3");
        Assert.True(TillMaster.IsPurchasing);

        game.Play("tap StoreSheet/Cancel", "wait .3");
        Assert.Equal(1250, Coins);
    }

    [Theory]
    [InlineData("1000coins", 1250)]
    [InlineData("starterbundle", 750)]
    public void A_kill_between_paying_and_granting_loses_nothing(string id, int coins)
    {
        game.Play("store silent");
        Buy(id);
        Assert.Equal((250, true), (Coins, Scene.IsLocked));

        // The first restart grants what was paid for; the second would show a double grant. The
        // bundle brings 500 coins, hence 750.
        Revive();
        Revive();
        Assert.Equal((coins, true, 1), (Coins, TillMaster.IsRich, Platform.TotalPurchaseCount));
        Assert.Equal(1, game.Await(KavoHelper.GetData())!.purchaseCount);
        game.Play("store", "expect unconfirmed: nothing");
    }

    [Fact]
    public void A_login_that_comes_late_leaves_a_running_purchase_its_lock()
    {
        game.Play("net fail 503", "restart", "until MainPage", "wait 1", "store silent", "net delay 2");
        // The login is not awaited, and with the network delayed by 2 it finishes while the
        // purchase still holds the screen lock.
        OrrinHelper.RetryInitAsync().Forget();
        Buy("1000coins");
        game.Until(() => OrrinHelper.CurrentState == LoginState.Connected);
        Assert.True(ScreenLock.IsLock);

        game.Play("store ok", "wait 1");
        Assert.Equal((1250, false), (Coins, ScreenLock.IsLock));
    }

    [Fact]
    public void An_offer_that_is_granted_after_a_kill_is_not_offered_again()
    {
        Shopping.OpenWordMasterWindow(hoursAgo: 1);
        // Saved before the kill so that the sale window is still known afterwards; the sale must
        // then be off because of the grant, not because the window was lost.
        Preferences.Save();
        game.Play("store silent");
        Buy("wordmaster");

        Revive();
        Assert.Equal((2250, false), (Coins, Sale.CheckWordMasterSale()));
    }

    [Fact]
    public void The_sync_at_the_start_does_not_undo_a_recovered_purchase()
    {
        game.SignInAs("robin");
        game.Play("wait 3", "store silent");
        Buy("1000coins");
        // Taken while the store is silent, so the 1000 coins are not in it yet. The signed-in
        // account's balance is measured here instead of assumed to be 250.
        int before = Coins;

        Revive();
        Revive();
        Assert.Equal(before + 1000, Coins);
    }

    [Fact]
    public void A_kill_between_granting_and_confirming_pays_nothing_twice()
    {
        string book = DeviceFile.PathOf("store"), unconfirmed = "";
        // Copies the store's file at the moment of the grant, when the purchase is not yet
        // confirmed. Writing it back later recreates a kill between the two steps, and the game
        // has to recognise the purchase as already granted.
        Wallet.itemChangedCallback += (_, _) => unconfirmed = File.ReadAllText(book);
        Buy("1000coins");
        Assert.Contains("1000coins", unconfirmed);
        File.WriteAllText(book, unconfirmed);

        Revive();
        Assert.Equal((1250, 1), (Coins, Platform.TotalPurchaseCount));
        game.Play("store", "expect unconfirmed: nothing");
    }

    [Fact]
    public void What_was_bought_for_good_comes_back_after_a_wipe_once_and_is_not_sold_again()
    {
        Buy("starterbundle");
        Buy("newadsfree");
        Buy("1000coins");
        Buy("newadsfree", answer: null);
        game.Play("events", "expect DuplicateTransaction");

        Preferences.DeleteAll();
        Preferences.Save();
        Revive();
        bool answered = false;
        // The flag turns true only if the callback finds the screen unlocked; otherwise the wait
        // below does not end well.
        CommonFunc.Restore(() => answered = !Scene.IsLocked);
        game.Until(() => answered);

        Assert.Equal((1, 1, true), (Wallet.GetItemCount("starter"), Wallet.GetItemCount("adsfree"), TillMaster.IsRich));
        // The starter bundle's 500 coins return but the 1000 bought as consumables do not, and
        // restored goods do not count as purchases.
        Assert.Equal((Lexiglade.Puzzle.RoreZururo.StartingCoins + 500, 0), (Coins, Platform.TotalPurchaseCount));
    }

    [Fact]
    public void The_store_sells_and_takes_back_nothing_while_another_program_holds_its_file()
    {
        Buy("newadsfree");
        game.Play("store silent");
        Buy("1000coins");
        game.Play("store ok");
        // FileShare.None shuts the game out of the store's file while it starts. The file is free
        // again before the next purchase, which is still refused: a failed start holds for that
        // run.
        using (new FileStream(DeviceFile.PathOf("store"), FileMode.Open, FileAccess.Read, FileShare.None))
            Revive();

        told.Clear();
        Buy("200coins", answer: null);
        Assert.Equal(["answer False, locked True"], told);
        // An unreadable store must not be taken for an empty one, or the ad-free item would be
        // withdrawn here. The paid 1000 coins follow at the next start.
        Assert.Equal((250, 1), (Coins, Wallet.GetItemCount("adsfree")));

        Revive();
        Assert.Equal((1250, 1), (Coins, Wallet.GetItemCount("adsfree")));
        game.Play("store", "expect owned: newadsfree");
    }

    [Theory]
    [InlineData("store ok", "$ 1.99", " 1.99")]
    [InlineData("store price KRW 5900 ₩5,900", "₩5,900", "5,900")]
    [InlineData("store price SEK 59 59 kr", "SEK 59", "SEK 59")]
    public void A_label_shows_the_stores_price_also_when_the_store_is_down(string price, string shown, string reported)
    {
        // The first restart fetches the price, the second runs with the store down, so the label
        // must come from what was remembered. Reporting drops the sign but keeps the space after
        // "$"; the Swedish price shows its currency code both times.
        game.Play(price, "restart", "wait 2", "store down", "restart", "wait 2");
        var label = SceneObject.Create("StarterBundle").Child("Price").Add<Text>();
        CommonFunc.SetPrice(label);
        Assert.Equal((shown, reported), (label.Value, ServerPriceGetter.GetPrice(BareStore.Product("starterbundle"))));
    }

    /// <summary>
    /// A null answer means that no sheet may have appeared. The waits let the sheet open and the
    /// outcome reach the game before the test goes on.
    /// </summary>
    private void Buy(string id, string? answer = "tap StoreSheet/Buy")
    {
        CommonFunc.Purchase(id, "Coinshop", ok => told.Add($"answer {ok}, locked {Scene.IsLocked}"));
        game.Play("wait .3", answer ?? "gone StoreSheet 0", "wait .3");
    }

    /// <summary>
    /// The extra second after the first page gives the store time to start and deliver what is
    /// still unconfirmed.
    /// </summary>
    private void Revive()
    {
        game.Kill();
        game.UntilFirstPage().Wait(1);
    }
}
