/*
 * Checks that what a server or the store has ticked off is still there after a sudden loss of
 * power. Each test brings the game to the point where the other side considers the matter closed,
 * plays a blackout, and compares the coins or the account in the next run. An exact balance covers
 * both mistakes: too few coins mean a loss, too many a second payment.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Store;

namespace Lexiglade.Tests.Shell;

/// <summary>Items that were reported to a server or the store stay with the player, also when the disk loses all later changes.</summary>
public class PowerCutTests
{
    private static int Coins => Wallet.GetItemCount("coin");

    [Fact]
    public void A_purchase_that_the_store_counts_as_delivered_survives()
    {
        using var game = Game.StartReturning(coins: 100);
        game.Until(() => TillMaster.IsInitialized);
        CommonFunc.Purchase("1000coins", "Popup", _ => { });
        game.Play("until StoreSheet", "wait .5", "tap StoreSheet/Buy");
        // The blackout follows in the very moment when the store has nothing unconfirmed and 100 +
        // 1000 coins are there, so no later save can help.
        game.Until(() => !PracticeStore.Unconfirmed.Any() && Coins == 1100);

        game.Play("blackout");
        game.UntilFirstPage();
        Assert.Equal(1100, Coins);
    }

    [Fact]
    public void A_gift_that_the_server_counts_as_received_survives()
    {
        using var game = Game.StartReturning(coins: 100);
        game.Play("server gift me coin 50", "restart", "until SystemAlert", "wait .5", "alert OK");
        game.UntilFirstPage();
        Assert.Equal(150, Coins);

        game.Play("blackout");
        game.UntilFirstPage();
        Assert.Equal(150, Coins);
    }

    [Fact]
    public void The_last_players_account_does_not_come_back_under_the_next_players_name()
    {
        using var game = Game.StartReturning().SignInAndGoOn();
        // The first player's account is surely on disk from here on, and could come back if the
        // change of player were not written as well.
        game.Await(Preferences.TrySaveToDisk());
        game.Play("tap Setting", "wait .3", "tap SignOut", "wait .3", "tap LogOut", "wait 2.5", "tap OK", "wait 1");
        game.SignInFromHome("wren").Play("until SyncResultPopup", "wait .3");
        string? wren = OrrinHelper.UserId;

        game.Play("blackout");
        game.UntilFirstPage();
        // The id and the name are compared together, as a mixture of two players would be wrong
        // too.
        Assert.Equal((wren, "wren"), (OrrinHelper.UserId, SignIn.Current?.Name));
    }

    /// <summary>
    /// The two rows bring the 50 coins by different ways, each with the request path that is made
    /// to fail after it was paid.
    /// </summary>
    [Theory]
    [InlineData("gift me coin 50", "/Receive")]
    [InlineData("message me Thanks coin 50", "/profile")]
    public void A_gift_that_comes_back_from_the_cloud_is_not_paid_again(string command, string path)
    {
        using var game = Game.StartReturning(coins: 100);
        game.SignInAndGoOn().Play($"server {command}", "restart", "until SystemAlert", "wait .5", "alert OK", "wait 2");

        game.Play($"net fail 500 {path}", "blackout");
        // Taking the server's progress brings back a state from the cloud, which must not lead to
        // the gift being paid again.
        game.Choose("Server");
        Assert.Equal(150, Coins);

        // With the network back, requests that failed can go through; half a minute later there is
        // neither a new offer nor a second 50.
        game.Play("net ok", "pause", "resume", "wait 30");
        Assert.Equal((null, 150), (Alerts.Top, Coins));
    }
}
