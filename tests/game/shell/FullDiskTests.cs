/*
 * Fills the simulated disk at chosen moments of a purchase, a gift or a swipe and checks that
 * coins, store and server still agree afterwards. The tests drive the game with scripted commands
 * through Play and wait with Until for states that arrive in their own time. Where a balance
 * matters they kill the game and start it again, since only a new run shows what really reached
 * the disk.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Store;

namespace Lexiglade.Tests.Shell;

/// <summary>Gifts, prizes and purchases while nothing can be saved: no server and no store may take them for received.</summary>
public class FullDiskTests
{
    private static int Coins => Wallet.GetItemCount("coin");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_that_cannot_be_written_down_is_neither_delivered_nor_kept_by_the_store(bool fillsBehindTheSheet)
    {
        using var game = Game.StartReturning(coins: 100);
        game.Until(() => TillMaster.IsInitialized);
        // The disk is full either before the purchase begins or, in the other case, only once the
        // store's sheet is open; an empty script changes nothing here.
        game.Play(fillsBehindTheSheet ? "" : "disk full");
        // Null means not answered yet, so the wait below ends on a yes as well as on a no.
        bool? bought = null;
        CommonFunc.Purchase("1000coins", "Popup", ok => bought = ok);
        if (fillsBehindTheSheet)
            game.Play("until StoreSheet", "wait .5", "disk full", "tap StoreSheet/Buy");

        game.Until(() => bought != null);
        Assert.Equal((false, 100), (bought, Coins));
        game.Play("store", "expect owned: nothing", "expect unconfirmed: nothing", "wait 9", "disk ok", "wait 4");
        game.TakeErrors();

        game.Kill();
        game.Until(() => TillMaster.IsInitialized);
        game.Play("wait 1", "store", "expect unconfirmed: nothing");
        Assert.Equal(100, Coins);
    }

    [Theory]
    [InlineData("disk ok")]
    [InlineData("kill")]
    public void A_gift_that_cannot_be_saved_still_waits_on_the_server(string end)
    {
        using var game = Game.StartReturning(coins: 100);
        game.UntilFirstPage().Play("server gift me coin 50");
        var offer = GiftwellHelper.ShowDefaultReceiveItemsPopup();
        game.Until(() => Alerts.Top != null);
        // The disk fills while the alert is already showing, so the player accepts a gift that can
        // no longer be written down.
        game.Play("disk full", "alert OK");
        Assert.Equal((DefaultReceiveItemsResult.ReceiveItemFail, 100), (game.Await(offer), Coins));
        // For a whole minute no receipt may go out, or the server would drop a gift that the
        // player does not have.
        game.Play("wait 60", "requests", "expect not /Receive");
        game.TakeErrors();

        // The gift that was accepted comes by itself when there is room, and a new run offers it again.
        game.Play(end, "disk ok");
        if (end == "kill")
            game.Play("until SystemAlert", "alert", "expect Coin : 50", "alert OK");

        game.Until(() => Coins == 150, 100);
        // Another run must show 150 again: 100 would mean the gift was not saved, 200 that it was
        // paid twice.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(150, Coins);
    }

    [Fact]
    public void The_alert_waits_for_the_end_of_a_swipe_and_costs_a_weekend_game_no_time()
    {
        using var game = Game.StartReturning(level: 26);
        // The finger stays down for nine seconds without an alert; a tenth of a second after the
        // release it is there.
        game.Play("open weekend", "disk full", "prefs some = 1", "press 0 -100", "wait 9", "alert", "expect no alert",
            "release", "wait .1", "alert", "expect Nothing can be saved");
        string before = game.Play("level");
        // The level's report must read the same after nine seconds under the alert, so its clock
        // stands still.
        Assert.Equal(before, game.Play("wait 9", "level"));
        game.TakeErrors();
    }
}
