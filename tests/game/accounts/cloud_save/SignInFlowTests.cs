/*
 * Drives the sign-in through scripted games and checks what the player is left with: a free home
 * page, a popup that says why, or a synced cloud copy. A test starts a game of its own, feeds it
 * script lines or calls DataSyncManager, OrrinHelper and TransferraHelper directly, and lets game
 * time pass before it asserts. Net, offline and sign-in troubles are set before the step they
 * should hit and lifted later in the same script. The last two tests skip the sheet: they hand the
 * sync a finished login and use OddConverter as a set of data that is late or broken.
 */
using Lexiglade.Accounts;
using Q7RModule.Core;
using Q7RPlatform.Transferra;

namespace Lexiglade.Tests.Accounts;

public class SignInFlowTests
{
    [Fact]
    public void A_guest_sends_nothing_to_the_cloud()
    {
        using var game = Game.StartReturning();
        game.Earn(5);

        Assert.DoesNotContain("/save/", game.Play("requests"));
    }

    [Fact]
    public void Cancelling_the_sheet_is_no_failure()
    {
        using var game = Game.StartReturning();
        game.Play("tap Setting", "wait .3", "tap SettingPopup/Form/Panel/Save", "wait .3", "tap SyncDataPopup/Form/Panel/SignIn");
        game.Play("until SignInSheet", "wait .5", "key escape", "gone SignInSheet", "wait .2");

        game.AssertFreeAtHome();
    }

    [Fact]
    public void The_sheet_opens_on_a_new_account_until_the_store_has_signed_in_once()
    {
        // Ends by reading the Go button, so the expect that follows is checked against its
        // caption: Create before the first sign-in, Sign in after one, even though the player has
        // signed out again.
        const string Open = "tap Setting\nwait .3\ntap SettingPopup/Form/Panel/Save\nwait .3\ntap SyncDataPopup/Form/Panel/SignIn\n"
            + "until SignInSheet\nwait .5\ntext SignInSheet/Go";
        const string SignOut = "tap Setting\nwait .3\ntap SignOut\nwait .3\ntap LogOut\nwait 2.5\ntap OK\nwait 1";
        using var game = Game.StartReturning();
        game.Play(Open, "expect Create", "key escape", "wait .5");
        game.SignInAndGoOn().Play(SignOut, Open, "expect Sign in");
    }

    [Fact]
    public void A_failed_sign_in_offers_another_try()
    {
        using var game = Game.StartReturning();
        game.Play("signin fail");
        game.SignInFromHome().Play("text SyncNetworkPopup", "expect Failed to sign in", "tap OK");
        // The sheet comes back after OK, and the second try fails as well. The sign-in is repaired
        // only while that second failure is still shown, so the third try is the one that
        // succeeds.
        game.Play("until SignInSheet", "wait .5", "signin robin hazelnuts", "wait 1", "text SyncNetworkPopup", "expect Failed to sign in");
        game.Play("signin ok", "tap OK", "signin robin hazelnuts");
        game.Play("until SyncResultPopup", "gone SyncNetworkPopup", "wait .3", "tap OK");

        game.AssertFreeAtHome();
        Assert.Equal((2, 150), game.CloudCopy);
    }

    /// <summary>
    /// In the last column, null means that the callback was not called by the time the popup was
    /// up, and false that it was told of the failure. In the third row the whole run began without
    /// an account.
    /// </summary>
    [Theory]
    [InlineData("offline", LoginBridge.TYPE.FACEBOOK, "your internet connection", false)]
    [InlineData("online", LoginBridge.TYPE.APPLE, "Failed to sign in", false)]
    [InlineData("net fail 500 /account/\nrestart\nuntil MainPage\nwait 7", LoginBridge.TYPE.FACEBOOK, "DISCONNECTED", null)]
    public void A_sign_in_that_cannot_begin_says_why(string trouble, LoginBridge.TYPE type, string text, bool? heard)
    {
        using var game = Game.StartReturning();
        game.Play(trouble);
        bool? outcome = null;
        // Called directly, since the type and the callback are what the rows vary and check.
        DataSyncManager.Instance.Login(type, callback: isIn => outcome = isIn);

        game.Until(() => Cloud.Popup != null);
        game.Play("wait .3", $"text {Cloud.Popup}", $"expect {text}");
        Assert.Equal((heard, false), (outcome, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // signed in before, so the login is followed by a sync
    public void A_run_that_began_without_the_server_can_sign_in_once_it_is_back(bool hasSynced)
    {
        using var game = Game.StartReturning();
        if (hasSynced)
        {
            game.SignInAndGoOn();
            DataSyncManager.Instance.SignOut();
            game.Wait(1);
        }

        // The run starts while account requests fail, and the server returns only afterwards, so
        // the sign-in itself has to make up for the login that the start missed.
        game.Play("net fail 500 /account/", "restart", "until MainPage", "wait 7", "net ok");
        game.SignInFromHome().Play("until SyncResultPopup", "wait .3", "tap OK");
        game.AssertFreeAtHome();
        Assert.Equal((2, 150), game.CloudCopy);
    }

    [Fact]
    public void A_sign_in_waits_for_a_login_that_another_tab_has_begun()
    {
        using var game = Game.StartReturning();
        game.Play("net fail 500 /account/", "restart", "until MainPage", "wait 7", "net ok", "net delay 3 /account/");
        // Not awaited: with three seconds of delay on account requests, this login is still under
        // way when SignIn is tapped below.
        OrrinHelper.RetryInitAsync().Forget();

        game.Play("tap DataSync", "wait .3", "tap SyncDataPopup/Form/Panel/SignIn", "until SignInSheet 5", "tap Cancel", "wait .5");
        game.AssertFreeAtHome();
    }

    [Fact]
    public void The_offer_of_a_second_try_signs_in_the_way_it_was_opened_with()
    {
        using var game = Game.StartReturning();
        // Opened directly with GOOGLE, so the type read at the end can only have come through the
        // popup.
        Tessel.TZLPopupManager.Show(nameof(SyncTryagainPopup), Home.Page, LoginBridge.TYPE.GOOGLE);
        game.Play("wait .3", "tap SyncTryagainPopup/Form/Panel/SignIn", "signin robin hazelnuts", "until SyncResultPopup");
        game.Play("wait .3", "tap OK");

        game.AssertFreeAtHome();
        Assert.Equal(LoginBridge.TYPE.GOOGLE, OrrinHelper.LoggedInType);
    }

    [Fact]
    public void A_login_that_failed_can_be_tried_again_and_syncs_then()
    {
        using var game = Game.StartReturning().SignInAndGoOn();
        game.Play("net fail 500 /account/", "restart");
        game.UntilFirstPage().Earn(5);
        game.Play("net ok", "requests");

        // Two retries overlap and the second alone is awaited. The single Login asserted below
        // shows that they share one request, and 150 + 5 = 155 that the coins earned without the
        // server were synced afterwards.
        OrrinHelper.RetryInitAsync().Forget();
        var login = OrrinHelper.RetryInitAsync();
        game.Until(() => login.IsCompleted);
        Assert.True(OrrinHelper.IsReady);
        game.Wait(7);

        game.AssertFreeAtHome();
        Assert.Equal(["Login"], game.Asked("account"));
        Assert.Equal((2, 155), game.CloudCopy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_invitation_waits_its_turn_and_comes_once(bool beganSignedIn)
    {
        using var game = Game.StartReturning();
        if (beganSignedIn)
        {
            game.SignInAndGoOn().Restart();
            game.UntilFirstPage();
            game.Wait(1);
            DataSyncManager.Instance.SignOut();
        }

        game.Wait(2);
        // With 2 stored, the first refresh opens nothing and the second opens the invitation.
        // After it is closed, no popup may come back.
        Preferences.Set("NeedInviteSync", 2);
        Home.Page.Refresh();
        Assert.Null(Cloud.Popup);

        Home.Page.Refresh();
        game.Play("wait .3", "tap SyncDataPopup/Form/Panel/Close");
        game.AssertFreeAtHome();
        Assert.Null(Cloud.Popup);
    }

    /// <summary>
    /// The sync is already waiting when the set becomes ready: after 2.5 seconds it still goes
    /// through, after 5.5 the five seconds are over and it has failed.
    /// </summary>
    [Theory]
    [InlineData(2.5, SyncResult.Success)]
    [InlineData(5.5, SyncResult.Fail)]
    public void A_sync_waits_five_seconds_for_a_set(double readyAfter, SyncResult result)
    {
        using var game = Game.StartReturning();
        var odd = new OddConverter();
        Cloud.AllowSync();
        TransferraHelper.AddDataConverter(odd);
        var sync = TransferraHelper.SyncWithInitLoginResult(LoginResult.Success, LoginBridge.TYPE.NONE);
        game.Wait(readyAfter);
        odd.IsReady = true;

        Assert.Equal((result, false), (game.Await(sync), ScreenLock.IsLock));
    }

    [Fact]
    public void A_converter_that_throws_fails_the_sync_and_frees_the_screen()
    {
        using var game = Game.StartReturning();
        Cloud.AllowSync();
        TransferraHelper.AddDataConverter(new OddConverter { IsReady = true, Throws = true });

        // The exception does not reach the caller. It turns into Fail and one recorded error,
        // which is taken here, and the screen lock has to be gone as well.
        Assert.Equal(SyncResult.Fail, game.Await(TransferraHelper.SyncWithInitLoginResult(LoginResult.Success, LoginBridge.TYPE.NONE)));
        Assert.Contains("broken set", Assert.Single(game.TakeErrors()));
        game.AssertFreeAtHome();
    }

    /// <summary>
    /// A set whose readiness and failure the test switches by hand, even while a sync is waiting
    /// for it. Write drops what it gets, so a sync changes nothing in the game through it.
    /// </summary>
    private sealed class OddConverter() : GameDataConverter<UserGameData>("odd")
    {
        public bool IsReady, Throws;

        public override bool IsReadyToSync => IsReady;

        protected override UserGameData Read() => Throws ? throw new InvalidOperationException("broken set") : new();
        protected override void Write(UserGameData data) { }
    }
}
