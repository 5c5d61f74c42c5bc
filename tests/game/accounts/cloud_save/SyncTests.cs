/*
 * Plays several devices and accounts against one server and checks which copy of the progress
 * survives, and that goods bought or given are neither lost nor doubled. The first device is
 * signed in as robin; Second joins another at level 3 with 50 coins, and where the copies differ,
 * Choose or CloseChoice answers the question. Progress is what a device holds and CloudCopy what
 * the server holds, both as level and coins. Statics such as OrrinHelper, Preferences and
 * Root.Data show the device that was driven last, so a test drives or enters a device before it
 * touches them. Troubles set with net last until net ok, often across a kill.
 */
using System.Text;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Tallyboard.Template;
using Q7RPlatform.Transferra;

namespace Lexiglade.Tests.Accounts;

/// <summary>Two devices of one player, on the real server. The first is at level 9 with 300 coins, and has signed in.</summary>
public sealed class SyncTests : IDisposable
{
    /// <summary>
    /// Alone, the key of the single note that an earlier version kept. Followed by a space and a
    /// user id, the key of one account's list.
    /// </summary>
    private const string Note = "TRANSFERRA_SIGNED_OUT_LEDGER";
    /// <summary>
    /// Stops at the tap on LogOut, for tests in which a choice or a failure comes before the
    /// result. SignOut goes on through the result to the home page.
    /// </summary>
    private const string AskToSignOut = "tap Setting\nwait .3\ntap SignOut\nwait .3\ntap LogOut";
    private const string SignOut = $"{AskToSignOut}\nwait 2.5\ntap OK\nwait 1";

    /// <summary>
    /// xUnit makes a new instance for each test case, so each case gets a fresh device here and
    /// Dispose ends it.
    /// </summary>
    private readonly Game first = Game.StartReturning(level: 9, coins: 300).SignInAndGoOn();

    public void Dispose() => first.Dispose();

    [Fact]
    public void A_first_sign_in_uploads_all_and_later_starts_ask_nothing()
    {
        Assert.Equal((9, 300), first.CloudCopy);
        Assert.Null(Platform.RecoverPoint);
        first.Play("tree MainPage", "expect not DataSync");
        first.Earn(20);
        // Reading the requests also empties the record, so the upload of the 20 coins is not among
        // those checked below. The start itself may send one comparing request and, since the
        // copies agree, neither a load nor an upload.
        first.Play("requests", "kill");
        first.UntilFirstPage().AssertFreeAtHome();

        Assert.Equal((9, 320), first.CloudCopy);
        Assert.Equal(["POST /save/LoadDataIfNotEqual 200"], first.Net.TakeRequests().Where(line => line.Contains("/save/")));
    }

    /// <summary>
    /// Escape refuses the gift at the alert. The start must then go on to a free home page and not
    /// hold the player up for it.
    /// </summary>
    [Fact]
    public void Who_turns_a_gift_down_at_the_start_does_not_wait_for_it_at_home()
    {
        first.Play("server gift me coin 25", "restart", "until SystemAlert", "key escape");
        first.UntilFirstPage().Wait(1);
        first.AssertFreeAtHome();
    }

    [Theory]
    [InlineData("Server", 9, 300)]
    [InlineData("Local", 3, 50)]
    public void The_chosen_copy_ends_up_on_both_devices(string copy, int level, int coins)
    {
        var second = Second().SignInFromHome();
        second.Play("text ServerCard", "expect Level 9", "expect 300", "text LocalCard", "expect Level 3", "expect 50");
        second.Choose(copy);
        second.Play("text SyncResultPopup", "expect signed in!", "tap OK", "text MainPage", $"expect LEVEL {level}");
        // Shows that the device can upload again after the choice. With Local the coins go from 50
        // to 55 here, and to 56 once the first device has taken that copy and earned one more.
        second.Earn(5);
        Assert.Equal((level, coins + 5), second.CloudCopy);

        // The first device learns of the second's copy when it starts.
        first.Restart();
        first.Choose("Server");
        first.Wait(4);
        first.AssertFreeAtHome();
        first.Earn(1);

        Assert.Equal((level, coins + 6), first.Progress);
        // Both devices use one account, so the cloud copy read through the second is the one that
        // the first has just written.
        Assert.Equal(first.Progress, second.CloudCopy);
    }

    /// <summary>
    /// Local on the second device replaces the cloud's copy with (3, 50), so the first finds a
    /// difference at its start. Half a minute over the question must cost neither the choice nor
    /// the sign-in.
    /// </summary>
    [Fact]
    public void A_player_who_takes_their_time_over_a_choice_at_the_start_is_not_locked_out()
    {
        Second().SignInFromHome().Choose("Local");
        first.Restart();
        first.Play("until SyncChoicePopup", "wait 30");
        first.Choose("Local");

        first.AssertFreeAtHome();
        Assert.Equal((9, 300), first.CloudCopy);
        Assert.True(OrrinHelper.IsSocialLoggedIn);
    }

    /// <summary>
    /// In the first row the server answers with an error, in the second the reply is lost. Both
    /// leave the copies uncompared, so the player gets to a free home page, still signed in.
    /// </summary>
    [Theory]
    [InlineData("net fail 500 /save/Load")]
    [InlineData("net lose /save/Load")]
    public void A_start_that_cannot_load_the_copy_of_the_other_device_asks_later_and_stays_signed_in(string trouble)
    {
        Second().SignInFromHome().Choose("Local");
        first.Play(trouble, "restart");
        first.UntilFirstPage().Wait(9);
        first.AssertFreeAtHome();
        Assert.True(OrrinHelper.IsSocialLoggedIn);

        first.Play("net ok");
        // No restart and no tap here: once the server answers, the game repeats the sync by itself
        // and asks then.
        first.Play("until SyncChoicePopup 30");
        first.Choose("Server");
        Assert.Equal((true, (3, 50)), (OrrinHelper.IsSocialLoggedIn, first.Progress));
    }

    /// <summary>
    /// The wording depends on the device's past. Closing a choice does not count as a sign-out, so
    /// the second sign-in still asks which copy to keep; after a real sign-out the copy on the
    /// device may be somebody else's, and the question is which one is theirs.
    /// </summary>
    [Fact]
    public void Only_a_player_who_signs_in_where_another_has_signed_out_is_asked_which_copy_is_theirs()
    {
        var second = Second().SignInFromHome();
        second.CloseChoice();
        second.SignInFromHome().Play("until SyncChoicePopup", "text SyncChoicePopup", "expect want to keep");

        first.JoinReturning("third").SignInFromHome("wren").Play("until SyncResultPopup");
        first.Play(SignOut);
        first.SignInFromHome("wren").Play("until SyncChoicePopup", "text SyncChoicePopup", "expect yours");
    }

    /// <summary>
    /// The device keeps its own 50 coins and adds 5, the cloud keeps 300, and the player is not
    /// signed in.
    /// </summary>
    [Fact]
    public void Closing_the_choice_of_a_sign_in_changes_nothing_and_is_no_failure()
    {
        var second = Second().SignInFromHome();
        second.CloseChoice();
        second.Earn(5);

        second.AssertFreeAtHome();
        Assert.False(OrrinHelper.IsSocialLoggedIn);
        Assert.Equal(((3, 55), (9, 300)), (second.Progress, first.CloudCopy));
    }

    [Fact]
    public void A_choice_leaves_no_lock_that_something_else_had_begun()
    {
        Second().SignInFromHome().Choose("Local");
        first.Play("kill");
        first.CloseChoice();

        // A lock taken by something else before the sync begins, and released before the choice is
        // closed. Whichever ends first, the screen must be free at the end, so the choice may not
        // put back the lock it met.
        var gifts = ScreenLock.Hold();
        var sync = TransferraHelper.SyncUnnoticed();
        first.Wait(1);
        gifts!.Dispose();
        first.CloseChoice();
        first.Await(sync);
        first.AssertFreeAtHome();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the stamps agree, so after the first asking the server takes the copies for equal
    public void While_a_choice_is_open_nothing_is_uploaded_and_every_start_asks_again(bool secondPlays)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        if (secondPlays)
            second.Earn(40);

        var cloud = second.CloudCopy;
        List<UploadFailReason> refusals = [];
        // Makes the first device's statics current again, so that the handler below hears the
        // uploads of this device.
        first.Enter();
        TransferraHelper.OnFailUploadData += refusals.Add;
        first.Earn(1);
        // The second device has taken over the account, and the server refuses the first one's
        // upload because of that.
        Assert.Contains(UploadFailReason.SessionExpired, refusals);

        // Two starts ask and are put off, the third cannot load and so cannot ask. In none of them
        // may the coin earned afterwards reach the cloud.
        foreach (string trouble in (string[])["ok", "ok", "fail 500"])
        {
            first.Play($"net {trouble} /save/Load", "kill");
            first.UntilFirstPage();
            if (trouble == "ok")
                first.CloseChoice();

            first.Earn(1);
            Assert.Equal(cloud, first.CloudCopy);
        }

        first.Play("net ok", "kill");
        first.Choose("Local");
        first.Earn(1);
        // 300 coins, one before the loop, three in it and one now make 305: the refused coins
        // stayed on the device and go up once Local is chosen.
        Assert.Equal((9, 305), first.CloudCopy);
    }

    /// <summary>
    /// The choice of the cloud's copy fails at UpdateDeviceId. Until that step has succeeded the
    /// device goes on with its own copy, 50 + 5 = 55, and may not upload it, so the cloud stays at
    /// 300.
    /// </summary>
    [Theory]
    [InlineData("lose")]
    [InlineData("garble")]
    [InlineData("stall")]
    public void A_change_of_account_that_breaks_off_overwrites_nothing_and_can_be_finished(string trouble)
    {
        var second = Second().SignInFromHome();
        second.Play($"net {trouble} UpdateDeviceId");
        second.Choose("Server");
        second.Play("until SyncResultPopup 20", "text SyncResultPopup", "expect will be synced", "net ok");
        second.Earn(5);
        Assert.Equal(((3, 55), (9, 300)), (second.Progress, first.CloudCopy));

        second.Kill();
        // The next start asks again and can finish the change. The start after it finds equal
        // copies and asks nothing.
        second.Choose("Server");
        second.Kill();
        second.UntilFirstPage().AssertFreeAtHome();
        Assert.Equal((9, 300), second.Progress);
    }

    [Theory]
    [InlineData("fail 503", "until SyncResultPopup")]
    [InlineData("stall", "until SyncResultPopup")]
    [InlineData("lose", "until SyncResultPopup")]
    [InlineData("stall", "offline\nkill\nuntil MainPage\nonline")]
    public void Who_keeps_their_progress_is_signed_in_and_not_asked_again_even_if_its_upload_fails(string trouble, string next)
    {
        // Read before the second device joins, while the statics still show the first. At the end
        // it proves that the second has come to the same account.
        string? account = OrrinHelper.UserId;
        var second = Second().SignInFromHome();
        // Confirmed step by step, not with Choose, so that the trouble starts between the pick and
        // the confirmation and hits the replacing upload alone.
        second.Play("until SyncChoicePopup", "wait 1.5", "tap Local", "wait .6", $"net {trouble} /save/Replace", "tap Confirm", "wait .5");
        // In the last row the game is killed with the upload still hanging and started again
        // offline. The half minute leaves time for the repeated upload that brings (3, 50) to the
        // cloud.
        second.Play(next, "net ok", "wait .5", "key enter", "wait 30");

        second.AssertFreeAtHome();
        Assert.Equal((account, true, (3, 50)), (OrrinHelper.UserId, OrrinHelper.IsSocialLoggedIn, second.CloudCopy));
    }

    /// <summary>
    /// Both copies are equal here, so no question is due. The start may not hang on the cloud: the
    /// sync has to give up within 17 seconds, and the 5 coins earned after that go up as usual.
    /// </summary>
    [Theory]
    [InlineData("stall")]
    [InlineData("garble")]
    [InlineData("fail 503")]
    [InlineData("delay 5")]
    public void A_start_with_a_troubled_cloud_goes_on_with_the_devices_copy(string trouble)
    {
        first.Play($"net {trouble} /save/", "restart");
        first.UntilFirstPage().Until(() => !Director.IsSyncPending, seconds: 17);
        first.AssertFreeAtHome();
        first.Play("net ok");
        first.Earn(5);

        Assert.Equal(((9, 305), (9, 305)), (first.Progress, first.CloudCopy));
    }

    /// <summary>
    /// The gift is accepted before the choice and belongs to neither copy alone. The cloud's 340
    /// becomes 840 and the device's 300 becomes 800, each with the 500 added once.
    /// </summary>
    [Theory]
    [InlineData("Server", 840)]
    [InlineData("Local", 800)]
    public void A_gift_that_came_just_before_the_choice_is_kept_once_with_either_copy(string copy, int coins)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        first.Play("server gift me coin 500", "restart", "until SystemAlert", "alert OK");
        first.Choose(copy);

        Assert.Equal(((9, coins), (9, coins)), (first.Progress, first.CloudCopy));
    }

    [Fact]
    public void Coins_paid_back_after_a_kill_are_kept_once_with_the_clouds_copy()
    {
        first.Play("open weekend", "until NewWeekendFailPopup 150", "wait .4", "tap Continue", "wait 3");
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);

        // Cuts the paid continue short. The result is 300 + 40 = 340, so its price is neither
        // missing nor given back twice.
        first.Kill();
        first.Choose("Server");
        Assert.Equal((340, 340), (first.Progress.Coins, first.CloudCopy.Coins));

        // This continue is played until the next failure, so its price of 30 stays spent: 340 - 30
        // = 310.
        first.Play("open weekend", "until NewWeekendFailPopup 150", "wait .4", "tap Continue", "gone NewWeekendFailPopup", "until NewWeekendFailPopup 60");
        Assert.Equal((310, 310), (first.Progress.Coins, first.CloudCopy.Coins));
    }

    [Theory]
    [InlineData("key escape")]
    [InlineData("")] // killed over the choice
    public void A_gift_outlasts_a_choice_that_is_put_off_and_is_added_to_no_later_restore(string way)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        first.Play("server gift me coin 500", "server gift me GainLevel 20", "restart", "until SystemAlert", "alert OK");
        // After the choice is put off or killed, the next run has no account at all. The noted
        // gift has to last through that run as well, until a choice can be made.
        first.Play("until SyncChoicePopup", "wait 1.5", way, "wait .5", "net fail 500 /account/", "kill");
        first.UntilFirstPage().Play("wait 1", "net ok", "kill");
        first.Choose("Server");
        // Level 20 and 500 coins come on top of the cloud's copy: 340 + 500 = 840.
        Assert.Equal(((20, 840), (20, 840)), (first.Progress, first.CloudCopy));

        second.Kill();
        second.Choose("Server");
        second.Earn(1);
        first.Kill();
        first.Choose("Server");
        // The gift is in the cloud by now, so taking that copy once more gives 841. A note that
        // had not been cleared would make it 1341.
        Assert.Equal((20, 841), first.Progress);
    }

    /// <summary>
    /// The rows bring goods in by a message, by a purchase that the next start grants, and by a
    /// purchase made after the choice was put off. Each is added to the cloud's 340.
    /// </summary>
    [Theory]
    [InlineData("server message me Sorry coin 25\nrestart\nuntil SystemAlert\nalert OK", 25)]
    [InlineData("store silent\nBUY\nkill\nstore ok", 1000)] // paid for, and granted by the next start
    [InlineData("restart\nuntil SyncChoicePopup\nwait 1.5\nkey escape\nwait 1\nBUY\nrestart", 1000)]
    public void What_was_sent_or_bought_while_the_copies_differ_is_added_to_the_clouds_once(string way, int coins)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);

        Buy(first, way);
        first.Choose("Server");
        Assert.Equal((9, 340 + coins), first.Progress);

        // One more start finds the copies equal and asks nothing, so the addition was uploaded and
        // is not made a second time.
        first.Kill();
        first.UntilFirstPage().AssertFreeAtHome();
        Assert.Equal(((9, 340 + coins), (9, 340 + coins)), (first.Progress, first.CloudCopy));
    }

    /// <summary>
    /// Server gives 340 + 1000 and Local 300 + 1000, since the device's own copy already holds the
    /// goods and must not get them again.
    /// </summary>
    [Theory]
    [InlineData("net fail 503 /save/\nrestart\nuntil MainPage\nwait 2\nBUY\nnet ok\nkill", "Server", 1340)]
    [InlineData("BUY\nkill", "Server", 1340)] // both machines were left open
    [InlineData("net lose UpdateData\nBUY\nnet ok\nkill", "Server", 1340)]
    [InlineData("server gift me coin 1000\nrestart\nuntil SystemAlert\nalert OK", "Server", 1340)]
    [InlineData("BUY\nkill", "Local", 1300)]
    public void What_one_copy_had_bought_or_given_is_added_once_to_the_copy_that_is_chosen(string way, string copy, int coins)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);

        Buy(first, way);
        first.Choose(copy);
        Assert.Equal(((9, coins), (9, coins)), (first.Progress, first.CloudCopy));

        // Choosing in turn adds nothing more.
        foreach (var device in (Game[])[second, first, second])
        {
            device.Kill();
            device.Choose("Server");
            Assert.Equal((9, coins), device.Progress);
            device.Earn(1);
            // Each device finds the coin that the one before it has earned. After three turns the
            // total has grown by 3, and by no purchase.
            coins++;
        }
    }

    /// <summary>
    /// As a guest the second device comes to 50 + 1000 = 1050. The cloud's copy lacks the purchase
    /// and gets it, 300 + 1000; the device's copy has it and stays as it is.
    /// </summary>
    [Theory]
    [InlineData("Server", 1300)]
    [InlineData("Local", 1050)]
    public void A_guest_who_buys_and_then_signs_in_keeps_the_purchase(string copy, int coins)
    {
        var second = Second();
        Buy(second, "BUY");
        second.SignInFromHome().Choose(copy);

        Assert.Equal((coins, coins), (second.Progress.Coins, second.CloudCopy.Coins));
    }

    [Fact]
    public void A_purchase_stays_with_the_account_that_can_be_signed_in_to_again()
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        // One purchase before the sign-out and one after it. Wren gets the later one only, 50 +
        // 1000, as the earlier one is robin's.
        Buy(first, $"BUY\n{SignOut}\nBUY");
        first.SignInFromHome("wren").Choose("Server");
        Assert.Equal((3, 1050), first.Progress);

        first.Play("tap OK", "wait .3", SignOut);
        first.SignInFromHome().Choose("Server");
        // Both purchases count for robin: 300 + 1000 + 1000.
        Assert.Equal((9, 2300), first.Progress);
    }

    /// <summary>
    /// Each player's purchase fails to upload and stays noted on the device under their account.
    /// With Server, robin has 300 + 1000. With Local, the device's copy is wren's 50 + 1000, and
    /// robin's waiting 1000 comes on top.
    /// </summary>
    [Theory]
    [InlineData("Server", 1300)]
    [InlineData("Local", 2050)] // with the purchase of the player before
    public void A_purchase_whose_upload_failed_waits_on_the_device_for_its_account(string copy, int coins)
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        BuyAndChangePlayers(first, "wren");
        first.Choose("Server");
        // Wren sees nothing of robin's purchase, although it is still waiting on this device.
        Assert.Equal((3, 50), first.Progress);

        first.Play("tap OK", "wait .3");
        BuyAndChangePlayers(first, "robin");
        first.Choose(copy);
        Assert.Equal((coins, coins), (first.Progress.Coins, first.CloudCopy.Coins));

        first.Play("tap OK", "wait .3", SignOut);
        first.SignInFromHome("wren").Choose("Server");
        Assert.Equal(((3, 1050), (3, 1050)), (first.Progress, first.CloudCopy));
    }

    [Theory]
    [InlineData("wait 0")]
    [InlineData("restart\nuntil MainPage\nwait 2")] // the sync of the new run fails too
    public void Progress_whose_upload_failed_is_sent_before_the_next_player_replaces_it(string then)
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        first.Enter().Play("net fail 503 /save/");
        first.Earn(5);
        // The server returns only after the sign-out, so the 5 coins have to go up during the next
        // sign-in, before wren's copy replaces them on the device.
        first.Play(then, SignOut, "net ok");
        first.SignInFromHome("wren").Choose("Server");
        first.Play("tap OK", "wait .3", SignOut);

        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 305), first.Progress);
    }

    [Fact]
    public void Progress_is_sent_even_if_the_server_comes_back_only_while_the_next_player_types_the_password()
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        first.Enter().Play("net fail 503 /save/");
        first.Earn(5);
        // The sheet is opened by hand and not by SignInFromHome, so that the server can come back
        // between its opening and the entry of the name.
        first.Play(SignOut, "tap DataSync", "wait .3", "tap SyncDataPopup/Form/Panel/SignIn", "until SignInSheet", "wait .5");
        first.Play("net ok", "signin wren hazelnuts");
        first.Choose("Server");
        first.Play("tap OK", "wait .3", SignOut);

        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 305), first.Progress);
    }

    [Theory]
    [InlineData("robin")]
    [InlineData("ivy")] // a new name, so there is nothing to choose
    public void Kept_progress_that_never_arrived_is_sent_before_the_next_player_replaces_it(string name)
    {
        // Gives wren a cloud copy of level 4 with 70 coins, so that signing in as wren really
        // replaces what the second device holds.
        first.JoinReturning("third", level: 4, coins: 70).SignInFromHome("wren").Play("until SyncResultPopup");
        var second = Second();
        second.Play("net fail 503 /save/Replace");
        second.SignInFromHome(name);
        if (name == "robin")
            second.Choose("Local");

        // Saves work again only after the sign-out. The (3, 50) read at the end can therefore come
        // only from an upload made after it, before wren's copy was taken.
        second.Play("until SyncResultPopup", "wait .3", "tap OK", "wait .3", SignOut, "net ok");
        second.SignInFromHome("wren").Choose("Server");
        second.Play("tap OK", "wait .3", SignOut);

        second.SignInFromHome(name).Choose("Server");
        Assert.Equal((3, 50), second.Progress);
    }

    /// <summary>
    /// The first device is not restarted: its next upload meets the other device's claim, and this
    /// alone brings up the question.
    /// </summary>
    [Fact]
    public void Who_has_gone_on_at_another_device_is_asked_which_copy_to_keep_while_they_still_play_here()
    {
        Second().SignInFromHome().Choose("Server");
        first.Earn(5);
        first.Choose("Local");
        Assert.Equal((9, 305), first.CloudCopy);
    }

    /// <summary>
    /// The first device learns of the difference but cannot write that down, and the next start
    /// cannot load the cloud's copy to find out again. Even so, the coin earned then must not
    /// overwrite the 340 of the second device.
    /// </summary>
    [Fact]
    public void A_question_that_a_full_disk_has_forgotten_costs_the_cloud_nothing()
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        first.Earn(1);
        first.Play("disk full", "wait 20", "disk ok", "net fail 503 /save/Load", "kill");
        first.UntilFirstPage().Wait(2);
        first.Earn(1);
        Assert.Equal((9, 340), first.CloudCopy);
        Assert.Contains("cannot be written", Assert.Single(first.TakeErrors()));
    }

    /// <summary>
    /// After the sign-out, the other device's change concerns an account that the player here has
    /// left. The 20 seconds leave time for a wrong question to appear.
    /// </summary>
    [Fact]
    public void Who_plays_on_after_a_sign_out_is_not_asked_about_the_copies_of_that_account()
    {
        first.Play(SignOut);
        Second().SignInFromHome().Choose("Server");
        first.Earn(5);
        first.Wait(20);
        first.AssertFreeAtHome();
    }

    /// <summary>
    /// Here the upload that would lead to the question begins before the sign-out, and the question
    /// must not come up after it.
    /// </summary>
    [Fact]
    public void Who_signs_out_just_after_playing_on_is_not_asked_either()
    {
        Second().SignInFromHome().Choose("Server");
        first.Earn(5);
        first.Play(SignOut, "wait 20");
        first.AssertFreeAtHome();
    }

    [Fact]
    public void Who_has_played_on_elsewhere_before_they_take_the_cloud_s_copy_is_not_asked_again()
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Play("tap OK", "wait .3");
        first.Earn(5);
        first.Play("until SyncChoicePopup");
        // Changes the cloud to 301 while the first device's question is open. Choosing Server
        // takes that newer copy, and one more coin gives 302 without a second question.
        second.Earn(1);
        second.Wait(10);
        first.Choose("Server");
        first.Earn(1);
        first.Wait(10);
        first.AssertFreeAtHome();
        Assert.Equal((9, 302), first.CloudCopy);
    }

    [Fact]
    public void Who_has_put_off_the_choice_is_asked_again_when_they_sign_out()
    {
        Second().SignInFromHome().Choose("Server");
        first.Earn(5);
        first.CloseChoice();
        first.Earn(5);
        // Started from another page, after a put-off choice and 5 more coins. The sign-out asks
        // first and is completed only after the answer, with 300 + 5 + 5 = 310 in the cloud.
        first.Play("tap Tabs/Shop", "wait 1", AskToSignOut);
        first.Choose("Local");
        first.Play("until SyncResultPopup", "text SyncResultPopup", "expect signed out!");
        Assert.Equal((9, 310), first.CloudCopy);
    }

    [Fact]
    public void A_choice_at_the_sign_out_outlasts_a_lost_connection_and_the_next_player()
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        first.Earn(5);
        first.CloseChoice();
        first.Play(AskToSignOut, "until SyncChoicePopup", "net fail 503 /save/");
        // Chosen without a server, so the answer can only be noted. It has to be carried out
        // later, while wren is signing in on the same device.
        first.Choose("Local");
        first.Play("until SyncResultPopup 20", "net ok", "wait .5", "tap OK", "wait 1");
        first.SignInFromHome("wren").Play("until SyncResultPopup 20");
        // The second device is still robin, so the copy of that account can be read here while the
        // first belongs to wren.
        Assert.Equal((9, 305), second.CloudCopy);
    }

    /// <summary>
    /// Robin's purchase waits on the device while wren plays, then robin's return breaks off at
    /// UpdateDeviceId and the choice is closed twice, the second time at the sign-out. None of
    /// these steps may use up the note: 300 + 1000 remains at the end.
    /// </summary>
    [Fact]
    public void Signing_out_before_a_copy_was_chosen_loses_no_purchase()
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        BuyAndChangePlayers(first, "wren");
        first.Choose("Server");
        first.Play("tap OK", "wait .3", SignOut, "net fail 503 UpdateDeviceId");
        first.SignInFromHome().Choose("Server");
        first.Play("until SyncResultPopup 20", "net ok", "wait .5", "tap OK");
        first.CloseChoice();
        first.Play(AskToSignOut);
        first.CloseChoice();
        first.Play("until SyncResultPopup", "wait .3", "tap OK", "wait 1");

        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 1300), first.Progress);
    }

    [Theory]
    [InlineData("Server")]
    [InlineData("Local")]
    public void Of_what_comes_from_the_cloud_after_a_sign_out_the_next_player_gets_only_their_own_purchases(string copy)
    {
        // Sets up wren's cloud copy of (3, 50) and then moves the second device over to robin.
        var second = Second().SignInFromHome("wren");
        second.Play("until SyncResultPopup", "wait .3", "tap OK", "wait .3", SignOut);
        Buy(first, $"{SignOut}\nBUY"); // by the next player
        second.SignInFromHome().Choose("Server");
        Buy(second, "tap OK\nwait .3\nBUY");

        first.Kill();
        first.Choose(copy);
        // Either copy ends with the purchases of both devices, 300 + 1000 + 1000. The one from the
        // cloud counts as robin's alone, so wren gets only the one made here after the sign-out,
        // 50 + 1000.
        Assert.Equal((9, 2300), first.Progress);

        first.SignInFromHome("wren").Choose("Server");
        Assert.Equal((3, 1050), first.Progress);
    }

    [Fact]
    public void What_another_device_buys_during_the_choice_after_a_sign_out_is_not_given_to_the_next_player()
    {
        var second = Second().SignInFromHome("wren");
        second.Play("until SyncResultPopup", "wait .3", "tap OK", "wait .3", SignOut);
        second.SignInFromHome().Choose("Server");
        second.Earn(1);
        first.Play(SignOut, "kill", "until SyncChoicePopup");
        // The first device's question is already open when the second buys. Taking the cloud's
        // copy brings 300 + 1 + 1000 = 1301, yet wren, who signs in here next, must stay at 50.
        second.Kill();
        second.UntilFirstPage();
        Buy(second, "BUY");

        first.Choose("Server");
        Assert.Equal((9, 1301), first.Progress);

        first.SignInFromHome("wren").Choose("Server");
        Assert.Equal((3, 50), first.Progress);
    }

    /// <summary>
    /// Wren's account holds a purchase made on the second device. The first device's upload over it
    /// gets no reply, and the purchase may not stay behind on the device and be added to robin's
    /// 300.
    /// </summary>
    [Fact]
    public void A_sign_in_that_breaks_off_gives_no_purchase_to_the_next_player()
    {
        var second = Second().SignInFromHome("wren");
        Buy(second, "until SyncResultPopup\nwait .3\ntap OK\nwait .3\nBUY");
        first.Enter().Play(SignOut, "net lose Replace");
        first.SignInFromHome("wren").Choose("Local");
        first.Play("until SyncResultPopup 20", "net ok", "wait .5", "tap OK", "wait .3", SignOut);

        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 300), first.Progress);
    }

    [Fact]
    public void A_purchase_waits_for_its_account_even_if_the_server_has_removed_the_next_players()
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        BuyAndChangePlayers(first, "wren");
        first.Choose("Server");
        var accounts = first.Server.Get<Lexiglade.Server.Accounts>();
        // The session key is wren's at this point. It has to be read before the kill, since the
        // next start can no longer use that account.
        accounts.ShutOut(accounts.CallerOf(OrrinHelper.SessionKey)!);

        first.Kill();
        first.UntilFirstPage().Wait(1);
        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 1300), first.Progress);
    }

    /// <summary>
    /// Wren's name is already stored with the account. A guest who has a name of their own keeps it
    /// on signing in; on a device that was signed out, the old name belonged to the player before,
    /// so wren's replaces it.
    /// </summary>
    [Theory]
    [InlineData("Ada", "wait 0")] // a guest who had a name
    [InlineData("Wren", SignOut)]
    public void The_name_of_a_player_who_has_signed_out_is_not_given_to_the_next_one(string name, string signOut)
    {
        var second = Second().SignInFromHome("wren");
        second.Play("until SyncResultPopup");
        second.Await(TeamDBController.Instance.ChangeNameAsync("Wren"));
        second.Await(LeaderboardDataHelper.UploadPlayerData(3, 3));
        var third = signOut == SignOut ? first.Enter() : first.JoinReturning("third");
        third.Await(TeamDBController.Instance.ChangeNameAsync("Ada"));
        third.Play(signOut);
        third.SignInFromHome("wren").Choose("Server");

        Assert.Equal(name, PlayerName.Current);
    }

    [Fact]
    public void The_one_note_of_an_earlier_version_still_says_whose_a_purchase_is()
    {
        Second().SignInFromHome("wren").Play("until SyncResultPopup");
        Buy(first, $"BUY\n{SignOut}");
        // Turns the account's list into the older form: one key for the device, with the user id
        // in front of the list. The restart has to read the owner from it, or robin's purchase
        // would be added to wren's 50.
        string key = $"{Note} {OrrinHelper.UserId}", list = Preferences.Get(key, "");
        Preferences.Delete(key);
        Preferences.Set(Note, $"{OrrinHelper.UserId} {list}");
        first.Restart();
        first.UntilFirstPage().SignInFromHome("wren").Choose("Server");

        Assert.Equal((3, 50), first.Progress);
    }

    [Fact]
    public void A_purchase_outlives_that_the_next_player_of_the_computer_deletes_their_account()
    {
        BuyAndChangePlayers(first, "wren");
        first.Play("until SyncResultPopup", "wait .3", "tap OK", "wait .2");
        // Deleting wren's account sends the device back to the tutorial, which the script plays to
        // reach the home page. The note of robin's purchase has to survive that.
        first.Await(AccountDeletionExtension.ProcessDeleteAccount());
        first.Play("kill", "claimed", "kill", "until Tutorial/Bubble", "find fox", "find you", "until Next", "wait .4", "tap Next");
        first.Play("find purr", "key escape", "wait .4", "tap PlaySettingPopup/Strip/Home", "until MainTab/Play", "wait 1.2");

        first.SignInFromHome().Choose("Server");
        Assert.Equal((9, 1300), first.Progress);
    }

    [Theory]
    [InlineData("Server", "stall UpdateData", 1340)]
    [InlineData("Server", "lose UpdateData", 1340)]
    [InlineData("Local", "stall Replace", 1300)]
    [InlineData("Local", "lose Replace", 1300)]
    public void A_kill_between_a_choice_and_its_upload_neither_loses_nor_doubles_a_purchase(string copy, string trouble, int coins)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        // The trouble begins after the purchase and lasts beyond the choice, so the kill that
        // follows comes while the chosen copy has no confirmed upload.
        Buy(first, $"BUY\nnet {trouble}\nkill");
        first.Choose(copy);
        Assert.Equal((9, coins), first.Progress);

        first.Play("net ok", "kill");
        first.UntilFirstPage().Wait(1);
        // Whether the second start has to ask again depends on how far the first one got. Either
        // way the purchase must be in the total exactly once.
        if (Cloud.Popup != null)
            first.Choose(copy);

        first.AssertFreeAtHome();
        Assert.Equal(((9, coins), (9, coins)), (first.Progress, first.CloudCopy));
    }

    [Fact]
    public void A_cloud_copy_from_before_the_ledger_asks_nothing_and_receives_it()
    {
        Buy(first, "net fail 503 /save/\nBUY");
        // Leaves a cloud copy without any ledger. The start must not take the missing set for a
        // difference that needs a question; it uploads the device's purchase and its ledger.
        first.Server.Data.Run("DELETE FROM save_sets WHERE name = $1", DataSync.LedgerKey);
        first.Play("net ok", "kill");
        first.UntilFirstPage().AssertFreeAtHome();

        Assert.Equal((9, 1300), first.CloudCopy);
        Assert.Contains("1000coins", first.Server.Get<Lexiglade.Server.Saves>().SetsOf(OrrinHelper.UserId!)[DataSync.LedgerKey]);
    }

    [Fact]
    public void Goods_that_an_earlier_version_has_noted_are_not_lost()
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        first.Enter();
        const string Bought = """{"type":"shop","itemId":"1000coins","itemCount":1}""";
        // Two equal entries stand for two purchases, so both are added: 340 + 2000 = 2340. The
        // explicit save puts them on the disk before the kill.
        Preferences.Set("TRANSFERRA_EARLY_GIFTS", $"[{Bought},{Bought}]");
        Preferences.Save();
        first.Kill();
        first.Choose("Server");

        Assert.Equal((9, 2340), first.Progress);
    }

    /// <summary>
    /// The login ends while the player is in a puzzle, a popup or another tab. It may neither lock
    /// the screen nor open the question there; the question waits until the way back leads to the
    /// home page.
    /// </summary>
    [Theory]
    [InlineData("tap MainTab/Play\nuntil PlayPage", "key escape\nwait .5\ntap PlaySettingPopup/Strip/Home")]
    [InlineData("tap Setting\nuntil SettingPopup", "key escape")]
    [InlineData("tap Tabs/Covey", "tap Tabs/Main")]
    public void A_login_that_comes_late_leaves_the_player_alone_and_asks_on_the_bare_home_page(string away, string back)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Earn(40);
        first.Play("offline", "kill");
        first.UntilFirstPage().Wait(3);
        first.Play("online", "net delay 3", "tap Tabs/Tallyboard", "wait 1.5");
        first.Play("tap Tabs/Main", "wait .5", away);
        first.Wait(12);
        Assert.Equal((true, false), (OrrinHelper.IsReady, ScreenLock.IsAnyLock));
        Assert.NotEqual("SyncChoicePopup", Cloud.Popup);

        first.Play("net ok", back);
        first.Choose("Server");
        Assert.Equal((9, 340), first.Progress);
    }

    [Fact]
    public void The_leaderboard_shows_at_once_whom_a_sign_in_has_made_of_the_player()
    {
        var second = Second();
        Assert.Equal("3", OwnLevel());
        second.Play("tap Tabs/Main", "wait 1");
        second.SignInFromHome().Choose("Server");
        second.Play("tap OK", "wait 1");
        Assert.Equal("9", OwnLevel());

        // Opens the tab anew for each reading and takes the eighth line of its text, where the
        // player's own level stands.
        string OwnLevel() => second.Play("tap Tabs/Tallyboard", "wait 3", "text TallyboardTab").Split('\n')[7];
    }

    [Fact]
    public void A_gift_that_went_up_without_a_reply_is_not_added_again()
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        // The server stores the device's copy of 300 + 500 but its reply is lost. The next start
        // has to recognise that upload as its own; otherwise the gift would be added again, giving
        // 1301 and not 801.
        first.Play("server gift me coin 500", "net lose /save/Replace", "restart", "until SystemAlert", "alert OK");
        first.Choose("Local");
        first.Earn(1);
        first.Play("net ok", "kill");
        first.UntilFirstPage().AssertFreeAtHome();

        Assert.Equal(((9, 801), (9, 801)), (first.Progress, first.CloudCopy));
    }

    [Theory]
    [InlineData("net fail 503 /save/")]
    [InlineData("net fail 503 /account/\nrestart\nuntil MainPage")] // a whole run without the account
    public void What_changed_without_a_connection_goes_up_at_the_next_start(string trouble)
    {
        first.Play(trouble);
        first.Earn(5);
        // Raises the level to 12, so that level, coins and a solved daily puzzle are changed
        // offline together, and the second device can show that each of them went up.
        Director.Instance.GetOfferedLevel(12);
        Root.Data.daily[2].levels[8].SaveState(ProgressState.Cleared);
        first.Play("wait .2", "net ok", "restart");
        first.UntilFirstPage().AssertFreeAtHome();

        var second = Second().SignInFromHome();
        second.Choose("Server");
        Assert.Equal(((12, 305), ProgressState.Cleared), (second.Progress, Root.Data.daily[2].levels[8].record.state));
    }

    [Fact]
    public void A_sync_without_an_answer_is_repeated_unnoticed_once_the_server_answers_and_home_is_bare()
    {
        first.Play("net fail 503 /save/");
        first.Earn(5);
        first.Play("net stall /save/", "kill");
        first.UntilFirstPage().Wait(6);
        // The server answers again while the settings are open. A full minute brings no upload,
        // and the cloud keeps 300; only closing the popup makes home bare and lets the sync run.
        first.Play("locked 9", "wait 40", "locked .2", "tap Setting", "until SettingPopup", "net ok", "wait 60");
        Assert.Equal((9, 300), first.CloudCopy);

        first.Play("key escape", "wait 1");
        Assert.Equal((9, 305), first.CloudCopy);
        first.AssertFreeAtHome();
    }

    [Theory]
    [InlineData(1.5, "Local", 305)]
    [InlineData(3, "Server", 311)]
    public void A_slow_line_still_saves_and_loads_the_cloud_copy(double delay, string copy, int coins)
    {
        var second = Second().SignInFromHome();
        second.Choose("Server");
        second.Play("tap OK");
        second.Earn(11);
        first.Play("net fail 503 /save/");
        first.Earn(5);

        // The invariant format keeps the decimal point in 1.5. A culture that writes a comma would
        // break the script line.
        first.Play("net ok", FormattableString.Invariant($"net delay {delay}"), "restart", "locked 9", "until SyncChoicePopup 40");
        first.Choose(copy);
        first.Play("wait 5", "locked 6");
        Assert.Equal(((9, coins), (9, coins)), (first.Progress, first.CloudCopy));
        first.AssertFreeAtHome();
    }

    /// <summary>
    /// On the slow line a try runs out of time, yet keeps the steps it has finished. With 2 seconds
    /// of delay one try fails and the second succeeds, with 3 seconds the third does.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    public void On_a_slow_line_each_try_to_sign_in_goes_on_where_the_last_one_ended(double delay, int tries)
    {
        var second = Second();
        second.Play("locked 9", FormattableString.Invariant($"net delay {delay}"));
        second.SignInFromHome();
        for (int failed = 1; failed < tries; failed++)
            second.Play("wait 6", "tap OK", "until SignInSheet", "wait .5", "signin robin hazelnuts");

        second.Choose("Server");
        second.Play("until SyncResultPopup 6", "wait .5", "tap OK", "locked 6");
        Assert.Equal((9, 300), second.Progress);
    }

    [Theory]
    [InlineData("UpdateDeviceId")]
    [InlineData("Replace")]
    public void A_sync_that_loses_its_connection_is_no_error_and_the_next_start_finishes_it(string request)
    {
        first.Play("net lose UpdateData");
        first.Earn(5);

        // An earlier version did not know the stamps of its uploads.
        Preferences.Delete("TRANSFERRA_OWN_STAMPS");
        first.Play("net ok", $"net fail 503 {request}", "wait 4", "kill");
        first.UntilFirstPage().AssertFreeAtHome();
        Assert.True(TransferraHelper.IsConflictUndecided);

        first.Play("net ok", "kill");
        first.UntilFirstPage().AssertFreeAtHome();
        first.Earn(5);
        Assert.Equal((9, 310), first.CloudCopy);
    }

    [Fact]
    public void A_double_click_on_a_copy_confirms_nothing()
    {
        var second = Second().SignInFromHome();
        // The first press picks a copy and shows the confirmation. The second comes a quarter of a
        // second later at the same spot and must not count as an answer to it.
        second.Play("until SyncChoicePopup", "wait 1", "press 128 -166", "release", "wait .25", "press 128 -166", "release", "wait 1");

        Assert.Equal("SyncChoicePopup", Cloud.Popup);
        second.Play("text SyncChoicePopup", "expect Play on with this one?");
    }

    /// <summary>
    /// One upload arrives without a reply, and 20 more changes fail after it. The device must still
    /// know the cloud's stamp as its own, so the start uploads 300 + 5 + 20 = 325 without asking.
    /// </summary>
    [Fact]
    public void An_upload_whose_reply_was_lost_is_settled_at_the_next_start_without_a_question()
    {
        first.Play("net lose UpdateData");
        first.Earn(5);
        first.Play("net fail 503 /save/");
        for (int i = 0; i < 20; i++)
            first.Earn(1);

        first.Play("net ok", "kill");
        first.UntilFirstPage().AssertFreeAtHome();
        Assert.Equal((9, 325), first.CloudCopy);
    }

    [Fact]
    public void A_copied_data_folder_does_not_overwrite_what_the_original_has_uploaded_since()
    {
        var copy = first.Join("copy");
        copy.Host.Run.Close();
        // Both runs are closed before the files are copied, so that neither is writing to them.
        first.Enter().Host.Run.Close();
        foreach (string file in Directory.GetFiles(first.Host.DataFolder, "*", SearchOption.AllDirectories))
        {
            string target = file.Replace(first.Host.DataFolder, copy.Host.DataFolder);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }

        first.Kill();
        first.UntilFirstPage().Earn(5);
        copy.Kill();
        // The copied folder holds the state from before the original's last 5 coins, so it has to
        // ask and not upload its old 300.
        copy.Choose("Server");
        Assert.Equal((9, 305), copy.Progress);

        copy.Earn(1);
        first.Kill();
        first.Choose("Server");
        Assert.Equal((9, 306), first.Progress);
    }

    [Fact]
    public void A_copy_that_was_taken_on_another_server_does_not_overwrite_the_cloud_unasked()
    {
        StartOn(Second(), "--server", "https://friends.test").SignInFromHome("wren").Play("until SyncResultPopup");
        StartOn(first, "--server", "https://friends.test").SignInFromHome("wren").Choose("Server");
        Assert.Equal((3, 50), first.Progress);

        // Without arguments the device is back on the server it began with. It holds what it took
        // from the other one, (3, 50), and that must not go up over robin's copy unasked.
        StartOn(first).Choose("Server");
        Assert.Equal((9, 300), first.Progress);

        static Game StartOn(Game device, params string[] server)
        {
            device.Enter().Outside.Arguments = server;
            device.Kill();
            return device.UntilFirstPage();
        }
    }

    [Theory]
    [InlineData("net ok")]
    [InlineData("net fail 503 /save/Load")]
    public void What_is_left_of_a_damaged_store_does_not_overwrite_the_cloud_unasked(string net)
    {
        first.Host.Run.Close();
        string file = Path.Combine(first.Host.DataFolder, "preferences.db");
        string bytes = Encoding.Latin1.GetString(File.ReadAllBytes(file));
        // Latin-1 turns each byte into one character and back, so nothing but the coin value
        // changes, and the file keeps its length. The spare copy is deleted below, as the game
        // could otherwise recover from it.
        File.WriteAllBytes(file, Encoding.Latin1.GetBytes(bytes.Replace("\"coin\", 300", "\"coin\", 100")));
        File.Delete(file + ".copy");
        first.Kill();
        first.Play(net);
        first.UntilFirstPage().Play("alert", "expect Your saved game was damaged", "alert ok", "wait 6");
        Assert.Equal(0, first.Progress.Coins);
        // The damaged store starts at 0 coins. What is earned on it must stay off the cloud until
        // the player has chosen, even in the row where the cloud's copy cannot be loaded.
        first.Earn(1);
        Assert.Equal((9, 300), first.CloudCopy);

        first.Play("net ok", "kill");
        first.Choose("Server");
        Assert.Equal((9, 300), first.Progress);
    }

    /// <summary>
    /// The network changes while the popup is open, before LogOut is tapped. Offline the player
    /// stays signed in and the DataSync button stays hidden; a sign-out that worked brings it back.
    /// </summary>
    [Theory]
    [InlineData("online", "SyncResultPopup", "signed out!", false)]
    [InlineData("offline", "SyncNetworkPopup", "internet connection", true)]
    public void Signing_out_needs_the_network(string network, string popup, string text, bool staysIn)
    {
        first.Play("tap Setting", "wait .3", "tap SignOut", "wait .3", "text SyncSignOutPopup", "expect Signed in as robin", network);
        first.Play("tap LogOut", "wait 2.5", $"text {popup}", $"expect {text}", "tap OK");

        first.AssertFreeAtHome();
        Assert.Equal((staysIn, !staysIn), (OrrinHelper.IsSocialLoggedIn, Home.Part("DataSync").Active));
    }

    [Fact]
    public void An_expired_session_stops_the_game_until_the_player_quits()
    {
        // Neither escape nor a change of page may get round the popup. The lock is still held
        // after both, and Quit is what ends the run.
        first.Play("net expire /save/", "restart", "until SessionExpiredQuit", "wait 2", "key escape", "wait 1", "page PlayPage", "wait 2");
        Assert.True(ScreenLock.IsLock);
        first.TakeErrors();
        first.Play("tap SessionExpiredQuit/Form/Panel/Quit");

        Assert.False(first.Host.IsRunning);
    }

    [Fact]
    public void A_daily_puzzle_solved_just_after_New_Year_is_not_solved_in_the_new_year_on_another_device()
    {
        first.Restart("2026-12-31T23:59");
        // The puzzle is opened before midnight and solved after it, and has to count for the year
        // in which it was opened.
        first.UntilFirstPage().Play("open 11 30 daily", "now 2027-01-01T00:01", "solve", "wait 8");
        Assert.Equal(ProgressState.Cleared, NewYearsEve.record.state);

        var second = Second().SignInFromHome();
        second.Choose("Server");
        // On the second device it is already the new year, so the day of that year is shown, which
        // nobody has solved. Its restart in the old year then finds the day cleared.
        Assert.Equal(ProgressState.Locked, NewYearsEve.record.state);

        second.Restart("2026-12-31T23:59");
        second.UntilFirstPage();
        Assert.Equal(ProgressState.Cleared, NewYearsEve.record.state);
    }

    [Fact]
    public void A_device_whose_clock_is_in_another_year_costs_no_device_a_day_and_no_player_a_question()
    {
        first.Restart("2026-12-28T12:00");
        first.UntilFirstPage();
        Preferences.Set(WelcomeBackPopup.StateKey, "DONE");
        NewYearsEve.SaveState(ProgressState.Cleared);
        first.Restart();
        first.UntilFirstPage().Wait(1);

        var second = Second().SignInFromHome();
        second.Choose("Server");
        // This device runs in the next year and syncs there. It shows the day as locked, but must
        // not wipe the old year's solution, which the other two devices look up below.
        second.Play("now 2027-01-02T12:00", "claimed", "restart");
        second.UntilFirstPage().AssertFreeAtHome();
        Assert.Equal(ProgressState.Locked, NewYearsEve.record.state);

        var third = first.JoinReturning("third", level: 3).SignInFromHome();
        third.Choose("Server");
        foreach (var device in (Game[])[first, third])
        {
            device.Play("now 2026-12-28T13:00", "claimed", "restart");
            device.UntilFirstPage().AssertFreeAtHome();
            Assert.Equal(ProgressState.Cleared, NewYearsEve.record.state);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_copy_that_another_device_changes_during_the_choice_is_taken_as_it_is_then(bool isSameAccount)
    {
        var second = SecondBeforeAChoice(isSameAccount);
        first.Restart();
        first.UntilFirstPage().Wait(1);
        first.Earn(100);
        var latest = first.CloudCopy;
        // The first device adds 100 to 300. If the second was already on the account,
        // SecondBeforeAChoice has made it earn 10 before, which gives 410.
        Assert.Equal(isSameAccount ? 410 : 400, latest.Coins);

        second.Choose("Server");
        // The question was opened before those 100 coins. Choosing Server loads the copy again and
        // does not use the one that was shown.
        Assert.Equal((latest, latest), (second.Progress, second.CloudCopy));
    }

    [Fact]
    public void A_copy_that_another_device_changes_during_the_choice_is_not_overwritten_if_it_cannot_be_read_then()
    {
        var second = SecondBeforeAChoice(isSameAccount: true);
        first.Restart();
        first.UntilFirstPage().Wait(1);
        first.Earn(100);

        // The choice needs the newest copy and does not get it. The device then may not upload its
        // own, so the coin earned afterwards leaves the cloud at 410.
        second.Play("net lose /save/Load");
        second.Choose("Server");
        second.Play("net ok");
        second.Earn(1);
        Assert.Equal((9, 410), second.CloudCopy);
    }

    [Theory]
    [InlineData(false, 3, 1050)]
    [InlineData(true, 9, 1301)]
    public void What_another_device_buys_during_the_choice_is_added_to_the_device_s_copy(bool isSameAccount, int level, int coins)
    {
        var second = SecondBeforeAChoice(isSameAccount);
        first.Restart();
        first.UntilFirstPage();
        Buy(first, "BUY");

        second.Choose("Local");
        // Chosen twice, because the purchase has changed the cloud since the first question. A new
        // sign-in gives 50 + 1000 = 1050; on the shared account the device had 300 + 1, so 1301.
        second.Choose("Local");
        Assert.Equal(((level, coins), (level, coins)), (second.Progress, second.CloudCopy));
    }

    [Fact]
    public void A_day_that_one_device_has_solved_outlives_a_wrong_year_on_both_devices()
    {
        Game[] devices = [first, Second().SignInFromHome()];
        devices[1].Choose("Server");
        StartIn(first, "2026-12-28T12:00");
        NewYearsEve.SaveState(ProgressState.Cleared);
        StartIn(first, "2026-12-28T13:00");
        // Both devices first start in a year far ahead and sync there, then return. The solved day
        // has to survive the wrong year on each of them.
        foreach (string time in (string[])["2031-03-01T12:00", "2026-12-28T14:00"])
            Array.ForEach(devices, device => StartIn(device, time));

        foreach (var device in devices)
        {
            // The day is read from statics, so each device has to be made current before its own
            // record can be checked.
            device.Enter();
            Assert.Equal(ProgressState.Cleared, NewYearsEve.record.state);
        }

        static void StartIn(Game device, string time)
        {
            device.Play("prefs WELCOMEBACK_STATE = DONE", $"now {time}", "claimed", "restart");
            device.UntilFirstPage().AssertFreeAtHome();
        }
    }

    /// <summary>
    /// Both indexes count from zero: the twelfth month and its thirty-first day.
    /// </summary>
    private static Data.Level NewYearsEve => Root.Data.daily[11].levels[30];

    /// <summary>
    /// Puts the whole way through the shop in place of each BUY, so that a test can set troubles,
    /// kills and sign-outs around a purchase within one script.
    /// </summary>
    private static void Buy(Game game, string way) => game.Play(way.Replace(
        "BUY", "popup NewShopPopup\nwait 1\nwheel -20\nwait 1\ntap 1000coins\nuntil StoreSheet\nwait .5\ntap StoreSheet/Buy\nwait 3\nkey escape"));

    /// <summary>Buys something that does not reach the cloud, and changes to another player.</summary>
    private static void BuyAndChangePlayers(Game game, string next)
    {
        // Only UpdateData fails, so the sign-out and the sign-in still work. The trouble is lifted
        // after the next player has signed in, which keeps the purchase from going up before that.
        Buy(game, $"net fail 503 UpdateData\nBUY\n{SignOut}");
        game.SignInFromHome(next).Play("net ok");
    }

    /// <summary>Lets the second device ask which copy to keep, at its sign-in or at a later start.</summary>
    private Game SecondBeforeAChoice(bool isSameAccount)
    {
        var second = Second().SignInFromHome();
        if (isSameAccount)
        {
            // The second device takes the cloud's copy first. Then the first goes up to 310 and
            // the second to 301, so the restart finds two copies that have both moved on.
            second.Choose("Server");
            first.Restart();
            first.UntilFirstPage().Earn(10);
            second.Earn(1);
            second.Restart();
        }

        second.Play("until SyncChoicePopup");
        return second;
    }

    private Game Second(Action? before = null) => first.JoinReturning("second", level: 3, coins: 50, before: before);
}
