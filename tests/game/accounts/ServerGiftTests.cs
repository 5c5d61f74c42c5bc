/*
 * Follows gifts from the server's queue through the alert into the wallet, and checks that each is
 * paid once, however the claim is disturbed. Gifts are put on the server by command or by SQL,
 * then offered during a start or by ShowDefaultReceiveItemsPopup. Accept takes an offer from the
 * alert to its result, while tests with a kill or a second offer go step by step. The wallet
 * starts with 100 coins, so 150 means that a gift of 50 was paid exactly once.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Core;
using static Lexiglade.Accounts.DefaultReceiveItemsResult;

namespace Lexiglade.Tests.Accounts;

public sealed class ServerGiftTests : IDisposable
{
    private readonly Game game = Game.StartReturning(coins: 100);

    private static int Coins => Wallet.GetItemCount("coin");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Gifts_are_listed_before_the_first_page_and_granted_once()
    {
        game.Play("server gift me coin 50 Thanks", "server gift me answer 3 Unseen", "server gift me GainLevel 12", "restart");
        UntilAlert();
        Assert.Equal(
            ("Received Items", "Thanks\n- [inventory] Coin : 50\n- [inventory] Bulb : 3\n- [inventory] Skip to level 12\n"),
            (Alerts.Top!.Title, Alerts.Top.Message));
        // The start waits for the answer: the first page may not be reached while the alert is up.
        Assert.False(Director.InitEnd);

        game.Play("alert OK");
        // The second start must not grant the gifts again, or the counts below would be higher.
        game.UntilFirstPage().Kill();
        game.UntilFirstPage();

        Assert.Equal((150, 3), (Coins, Wallet.GetItemCount("answer")));
        // Skipping to level 12 clears the 11 levels before it, counted over all packs.
        Assert.Equal(11, Root.Data.packs.SelectMany(pack => pack.levels).Count(level => level.record.state == ProgressState.Cleared));
        Assert.False(TillMaster.IsRich);
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("net fail 500 /account")]
    [InlineData("net fail 500 /LoadItems")]
    public void Gifts_that_could_not_be_loaded_come_later_on_a_bare_home_page(string trouble)
    {
        game.Play("claimed", "server gift me coin 50", trouble, "restart", "until MainTab/Play 20", "wait 8", "tap Setting", "wait 1");
        game.Play("net ok", "online");
        game.Until(() => OrrinHelper.IsReady, 20);
        // The game is ready again, but the settings are open. For 20 seconds neither an alert nor
        // a lock may disturb the player.
        for (int second = 0; second < 20; second++)
        {
            game.Wait(1);
            Assert.Equal((null, false), (Alerts.Top, ScreenLock.IsAnyLock));
        }

        // Closing the settings leaves the home page bare, and only then may the offer come.
        game.Play("key escape", "gone SettingPopup");
        UntilAlert();
        game.Play("alert OK", "wait 1");
        Assert.Equal(150, Coins);
    }

    [Fact]
    public void A_gift_that_is_turned_down_waits_and_the_callers_lock_stays()
    {
        game.Play("server gift me coin 50", "wait 1");
        // Stands for a caller that has locked the screen itself. The offer may neither release
        // this lock nor leave one of its own behind.
        ScreenLock.Lock();
        var offer = GiftwellHelper.ShowDefaultReceiveItemsPopup();
        UntilAlert();
        game.Play("key escape");

        Assert.Equal((UserCancelled, 100, true), (game.Await(offer), Coins, ScreenLock.IsLock));
        ScreenLock.Unlock();
        // Tuple elements are evaluated from left to right, so the coins are read after Accept has
        // finished. The gift turned down before is still there to be taken.
        Assert.Equal((Success, 150, false), (Accept(), Coins, ScreenLock.IsLock));
        Assert.Equal(Empty, game.Await(GiftwellHelper.ShowDefaultReceiveItemsPopup()));
    }

    [Theory]
    [InlineData("net lose /Receive", false)]
    [InlineData("net lose /Receive", true)]
    [InlineData("net garble /Receive", false)]
    [InlineData("net stall /Receive", true)]
    [InlineData("net delay 20 /Receive", false)]
    public void A_claim_is_repeated_until_it_is_answered(string trouble, bool killed)
    {
        game.Play("server gift me coin 50", trouble);
        // Without a readable answer in time the claim counts as failed and nothing is paid yet,
        // even if the server may have carried it out.
        Assert.Equal((ReceiveItemFail, 100), (Accept(), Coins));

        // Nobody presses anything here: the open claim is repeated by the game itself, in the same
        // run or after a kill.
        game.Play("net ok", killed ? "kill" : "", "wait 4");
        Assert.Equal(150, Coins);
        // Once answered, the claim must be forgotten. Another start may neither pay it again nor
        // show an offer.
        game.Play("kill", "wait 4", "alert", "expect no alert");
        Assert.Equal(150, Coins);
        game.ForgiveGarbled();
    }

    [Theory]
    [InlineData("net delay 5 /Receive")]
    [InlineData("net stall /Receive")]
    public void A_kill_while_the_claim_is_under_way_loses_nothing_and_offers_nothing_again(string trouble)
    {
        game.Play("server gift me coin 50", trouble, "restart");
        UntilAlert();
        // The kill comes one second after the acceptance, while the answer is still outstanding.
        // No alert is answered afterwards, so the coins can only come from the claim that was
        // kept.
        game.Play("alert OK", "wait 1", "net ok", "kill");
        game.UntilFirstPage();

        Assert.Equal(150, Coins);
    }

    [Fact]
    public void A_second_offer_during_a_slow_claim_does_not_pay_again()
    {
        game.Play("server gift me coin 50", "net delay 3 /Receive");
        var first = GiftwellHelper.ShowDefaultReceiveItemsPopup();
        UntilAlert();
        game.Play("alert OK", "wait .5");
        // Runs inside the 3 seconds by which the first claim is delayed. What it returns is left
        // open; only the sum counts.
        game.Await(GiftwellHelper.ShowDefaultReceiveItemsPopup(), 20);
        game.Await(first, 20);
        Assert.Equal(150, Coins);
    }

    [Fact]
    public void A_gift_that_an_older_copy_of_the_servers_data_offers_again_is_not_paid_twice()
    {
        game.Play("server gift me coin 50");
        Accept();
        // Makes the server offer the gift again as if it had never been taken, so the refusal has
        // to come from what the device remembers.
        game.Server.Data.Run("UPDATE gifts SET taken_by = NULL");

        Assert.Equal((Empty, 150), (game.Await(GiftwellHelper.ShowDefaultReceiveItemsPopup()), Coins));
    }

    [Fact]
    public void A_claim_that_the_server_refuses_grants_nothing_and_is_over()
    {
        game.Play("server gift me coin 50");
        game.Fake("/ReceiveMultipleItems", """{"result":"failure","reason":"item not found"}""");

        Assert.Equal((ReceiveItemFail, 100), (Accept(), Coins));
        // A refusal is an answer as well, so no claim may be left to be repeated at later starts.
        Assert.False(Preferences.Has(GiftClaim.Key));
    }

    [Fact]
    public void A_product_is_granted_by_its_count_and_what_cannot_be_granted_stays_on_the_server()
    {
        // Keeps the inventory but sells a single product, a purse of 20 coins, so the expected
        // amounts depend only on this test.
        TillMasterInstance.Instance!.scriptable = new TillMasterScriptable
        {
            inventoryItems = TillMasterInstance.Instance.inventoryItems,
            shopItems = [new ShopItem { id = "purse", rewards = [new() { itemId = "coin", count = 20 }] }],
        };
        // Two purses give 40 coins, from 100 to 140. The unknown product, the unknown item and the
        // count of 1001 cannot be granted; each is reported as an error and stays in the queue.
        foreach (string gift in new[] { "'shop', 'purse', 2", "'shop', 'none', 1", "'inventory', 'unicorn', 1", "'shop', 'purse', 1001" })
            game.Server.Data.Run($"INSERT INTO gifts VALUES (hex(randomblob(12)), $1, {gift}, '', NULL)", OrrinHelper.UserId);

        Assert.Equal((Success, 140), (Accept(), Coins));
        Assert.Equal(3, game.TakeErrors().Count);

        var left = game.Await(GiftwellHelper.LoadItems())!;
        Assert.Equal(["none", "unicorn", "purse"], left.Select(gift => gift.itemId));
        // A single gift can still be taken off the server directly, which leaves two of the three.
        Assert.True(game.Await(GiftwellHelper.ReceiveItem(left[0])));
        Assert.Equal(2, game.Await(GiftwellHelper.LoadItems())!.Length);
    }

    [Theory]
    [InlineData("""{"result":"failure","items":[]}""", LoadItemFail, 0)]
    [InlineData("""{"result":"success"}""", LoadItemFail, 0)]
    [InlineData("""{"result":"success","items":[null]}""", Empty, 0)]
    [InlineData("""{"result":"success","items":[{"_id":"a","type":"Shop","itemId":"coin","itemCount":1}]}""", Empty, 1)]
    [InlineData("""{"result":"success","items":[{"_id":"a","type":"inventory","itemId":"coin","itemCount":-9}]}""", Empty, 1)]
    public void A_queue_that_is_of_no_use_shows_no_alert(string reply, DefaultReceiveItemsResult outcome, int errors)
    {
        game.Fake("/LoadItems", reply);

        // Awaited without pressing anything, so an alert would hold it up. A null gift is passed
        // over silently, while one with an unknown type or a negative count is reported once.
        Assert.Equal(outcome, game.Await(GiftwellHelper.ShowDefaultReceiveItemsPopup()));
        Assert.Equal(errors, game.TakeErrors().Count);
    }

    [Fact]
    public void The_offer_waits_for_its_turn_behind_another_alert()
    {
        game.Play("server gift me coin 50");
        // Shown first, so the offer has to queue behind it. Its button has another name, which
        // makes sure that each alert is answered in turn.
        Platform.SystemAlert("Another", "It came first.", "Fine", callback: _ => { });
        var offer = GiftwellHelper.ShowDefaultReceiveItemsPopup();

        game.Play("wait 1", "alert Fine", "wait .4", "alert OK");

        Assert.Equal(Success, game.Await(offer));
    }

    private void UntilAlert() => game.Until(() => Alerts.Top != null);

    /// <summary>
    /// Needs a gift in the queue, or no alert appears to wait for. The 20 seconds leave time for a
    /// claim without an answer to be given up.
    /// </summary>
    private DefaultReceiveItemsResult Accept()
    {
        var offer = GiftwellHelper.ShowDefaultReceiveItemsPopup();
        UntilAlert();
        game.Play("alert OK");
        return game.Await(offer, 20);
    }
}
