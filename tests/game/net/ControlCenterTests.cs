/*
 * Plays server messages, gifts, pushes, flag words and links through a running game and checks
 * what the player sees, what is paid and what survives a kill. A typical test queues something
 * with a `server` command, then uses pause and resume to make the game ask its server again.
 * Alerts.Top, Wallet and Profile are static and show the state of the game that runs at that
 * moment, so assertions after a kill read the restarted one.
 */
using Lexiglade.Device;
using Lexiglade.Store;
using Q7RModule.ConfigurationSystem;
using Q7RPlatform.Core;
using Q7RPlatform.DeepLink;

namespace Lexiglade.Tests;

public sealed class ControlCenterTests
{
    private static int Coins => Wallet.GetItemCount("coin");

    [Fact]
    public void A_message_comes_until_it_is_confirmed_and_is_paid_once_even_when_the_game_is_killed()
    {
        using var game = Game.StartReturning(coins: 100);
        game.Play($"server message {Profile.VID} \"Sorry & thanks\" coin 40", "pause", "resume", "wait 1");
        Assert.Equal("Sorry & thanks\nCoin x 40", Alerts.Top?.Message);

        // The first kill comes before OK, so the message has to come back. The second comes a
        // moment after OK, when the 40 coins must already be stored and the message must not
        // return.
        game.Kill();
        game.Until(() => Alerts.Top != null);
        game.Play("until MainTab/Play", "alert OK", "wait 0.1", "text CoinBar/Coins", "expect 140", "kill", "wait 5");
        Assert.Equal((140, null), (Coins, Alerts.Top));
    }

    [Fact]
    public void Messages_that_come_together_are_shown_one_after_the_other_and_each_is_paid_once()
    {
        using var game = Game.StartReturning(coins: 100);
        game.Play($"server message {Profile.VID} One magic 3", $"server message {Profile.VID} Two GainLevel 12");
        game.Play($"server message {Profile.VID} Three shop:starterbundle 1", "pause", "resume", "wait 1");
        // Asking the server again while the first alert is open must not queue its messages twice.
        // After OK there is a short gap: no alert yet at 0.25 seconds, the next one at 0.4.
        game.Play("alert", "expect Wand x 3", "pause", "resume", "wait 1", "alert OK", "wait 0.25", "alert", "expect no alert");
        game.Play("wait 0.15", "alert", "expect Skip to level 12");
        game.Play("pause", "resume", "wait 1", "alert OK", "wait 0.4", "alert", "expect Starter Bundle x 1", "alert OK", "wait 1");
        game.Play("alert", "expect no alert", "text MainTab/Play", "expect LEVEL 12", "pause", "resume", "wait 1", "alert", "expect no alert");

        // The first message brings 3 of the 4 wands. Had it been paid twice, the count would be 7.
        Assert.Equal((600, 4), (Coins, Wallet.GetItemCount("magic")));
    }

    /// <summary>
    /// The level is left untouched, covered by the settings, or solved with its closing popup open;
    /// the way home must work from all three.
    /// </summary>
    [Theory]
    [InlineData("wait 1")]
    [InlineData("tap Setting", "wait 1")]
    [InlineData("solve", "until ClearPopup")]
    public void Levels_that_are_a_gift_lead_home_from_an_open_level(params string[] moves)
    {
        using var game = Game.StartReturning();
        game.Play(["open 1 1", .. moves, $"server message {Profile.VID} Skip GainLevel 12", "pause", "resume", "wait 1", "alert OK"]);
        game.Play("until MainTab/Play", "wait 1", "text MainTab/Play", "expect LEVEL 12", "tap MainTab/Play");
    }

    [Fact]
    public void Pushes_that_come_in_a_drag_are_shown_after_it_one_by_one_also_across_a_kill()
    {
        using var game = Game.StartReturning();
        // A press without a release keeps the drag going, and the three pushes have to wait for
        // its end.
        game.Play("wait 1", "press 0 0", "server push me One a", "server push me Two b", "server push me Three c", "wait 1");
        // The second push is on screen but not confirmed when the game is killed, and it does not
        // come back. Being shown is enough for a push, while a server message returns until OK is
        // pressed.
        game.Play("alert", "expect no alert", "release", "wait .5", "alert", "expect One", "alert OK", "wait 1", "alert", "expect Two", "kill", "wait 5");
        game.Play("alert", "expect Three", "alert OK", "wait 1", "alert", "expect no alert");
    }

    [Fact]
    public void A_push_that_arrives_in_the_frame_of_the_click_on_another_alert_outlasts_a_kill()
    {
        using var game = Game.StartReturning();
        game.Wait(1);
        // This alert only occupies the screen so that the push has to queue behind it; nobody
        // waits for its answer.
        NativeInterface.AskAsync("Other", "text", "OK").Forget();
        game.Play("server push me News hello");
        // The click runs in the early step of a frame, so that it can fall together with the
        // arrival of the push.
        Run.EarlyStep += Click;

        // At the kill the old alert is gone and the new one not yet up. The push has to be stored
        // by then, or it would be lost between the two.
        game.Play("wait .1", "alert", "expect no alert", "kill", "wait 5", "alert", "expect News");

        void Click()
        {
            // The handler removes itself first, so OK is pressed in one frame only and does not
            // close the push that follows.
            Run.EarlyStep -= Click;
            Alerts.Press("OK");
        }
    }

    [Theory]
    [InlineData("US", Profile.ENABLE_CHEAT | 1024)]
    [InlineData("DE", 1024)]
    public void The_flag_word_is_the_servers_except_where_consent_is_needed(string country, int expected)
    {
        // Consent is given in both cases, so the country alone decides whether the cheat bit is
        // dropped. Both values have to be in place before the game starts.
        using var game = Game.StartReturning(before: () => (Phone.Country, Platform.IsTOSAgreed) = (country, true));
        game.Play($"server flags {Profile.VID} {Profile.ENABLE_CHEAT | 1024}", "pause", "resume", "wait 1");
        Assert.Equal(expected, Profile.UserLv);
    }

    [Fact]
    public void Where_consent_is_needed_gifts_and_pushes_arrive_and_messages_do_not()
    {
        using var game = Game.StartReturning(coins: 100);
        game.Play("phone DE", "server message me Unseen", "server gift me coin 50", "restart");
        // Only the gift shows up, and it lifts the coins from 100 to 150. The five seconds after
        // it give the message time to appear if it were going to.
        game.Play("until SystemAlert 20", "alert", "expect Coin : 50", "alert OK", "wait 5", "alert", "expect no alert");
        // The text holds a plus, a comma and a percent escape and must arrive unchanged, which
        // shows that a push from the server is not URL-decoded on its way.
        game.Play("server push me News \"1+1, 20%21\"", "pause", "resume", "wait 1", "alert", "expect 1+1, 20%21", "alert OK", "wait 1");
        Assert.Equal((150, null), (Coins, Alerts.Top));
    }

    /// <summary>
    /// An amount of 0 is shown but pays nothing and logs an error; an unreadable amount or an
    /// unknown item logs an error and shows nothing. The second row uses the name of the stored
    /// wallet as its id, which must not overwrite the wallet.
    /// </summary>
    [Theory]
    [InlineData("item=answer amount=2", "Hello you\n", 100, false)]
    [InlineData("item=gamemoney amount=7 idx=wallet_inventory", "Coin x 7", 107, false)]
    [InlineData("item=gamemoney amount=0", "Coin x 0", 100, true)]
    [InlineData("item=gamemoney amount=many", null, 100, true)]
    [InlineData("item=nothing amount=1", null, 100, true)]
    public void A_push_is_shown_and_granted_like_a_message_and_its_id_names_no_other_entry(string data, string? shown, int coins, bool errs)
    {
        using var game = Game.StartReturning(coins: 100);
        game.Play($"push title=News desc=Hello+you {data}");
        Assert.Equal(shown == null, Alerts.Top == null);
        if (shown != null)
            game.Play("alert", $"expect {shown.Trim()}", "alert OK", "wait 0.1");

        Assert.Equal(errs, game.TakeErrors().Count > 0);
        // The coins are counted after a restart, so the sum comes from the store and a second
        // payment at the start would show.
        game.Play("kill", "wait 3");
        Assert.Equal(coins, Coins);
    }

    /// <summary>
    /// 134219776 is 2048 plus the bit 134217728. Where testers' bits are not allowed that bit is
    /// dropped and 2048 still counts. An unreadable number or a scheme that merely begins like the
    /// game's own leaves 1024.
    /// </summary>
    [Theory]
    [InlineData("lexiglade-cxedu://gift?UserLv=2048", false, 2048)]
    [InlineData("lexiglade-cxedu://gift?UserLv=134219776", false, 2048)]
    [InlineData("lexiglade-cxedu://gift?UserLv=134219776", true, 134219776)]
    [InlineData("lexiglade-cxedu://gift?UserLv=many", true, 1024)]
    [InlineData("lexiglade-cxedu-other://gift?UserLv=2048", true, 1024)]
    public void A_link_sets_the_flag_word_but_the_testers_bits_only_where_that_is_allowed(string link, bool allowed, int expected)
    {
        using var game = Game.Prepare();
        // The permission has to be set before the start, because the link is handled while the
        // game starts.
        game.Host.BeforeStart = () => Configuration.Set("allowDeepLinkUserLv", allowed);
        game.Play($"link {link}", "start");
        Assert.Equal(expected, Preferences.Get("Profile.userLv", 1024));
    }

    [Fact]
    public void A_link_hands_over_its_host_and_its_decoded_parameters()
    {
        using var game = Game.Start();
        // Both values of x are joined with a comma, "bare" has no equals sign and is left out, and
        // %20 as well as + become spaces.
        game.Outside.LaunchLink = "lexiglade-cxedu://gift?x=a%20b&bare&y=1+2&x=c";
        string? heard = null;
        Assert.True(DeepLinkReceiver.CallIfActivated((host, query) => heard = $"{host} {string.Join(' ', query)}"));
        Assert.Equal("gift [x, a b,c] [y, 1 2]", heard);
    }

    /// <summary>
    /// The app's name becomes the scheme of the address. A name that is itself an address with a
    /// path must open nothing, or a caller could start a program on the device.
    /// </summary>
    [Theory]
    [InlineData("otherapp", "otherapp-cxedu://?k=a+b")]
    [InlineData("file:///usr/bin/poweroff?", null)]
    public void Only_an_app_of_the_studio_is_opened_by_its_own_address(string app, string? opened)
    {
        using var game = Game.Start();
        DeepLinkCaller.OpenApp(app, new Dictionary<string, string> { ["k"] = "a b" });
        Assert.Equal(opened, game.Outside.OpenedLinks.SingleOrDefault());
    }

    /// <summary>
    /// A garbled reply is logged as one error; a stalled one leaves no error within the four
    /// seconds the test waits.
    /// </summary>
    [Theory]
    [InlineData(Lexiglade.Play.NetTrouble.Garble, 1)]
    [InlineData(Lexiglade.Play.NetTrouble.Stall, 0)]
    public void After_a_bad_reply_nothing_has_changed_and_the_next_return_asks_again(Lexiglade.Play.NetTrouble trouble, int errors)
    {
        using var game = Game.StartReturning();
        // The trouble is limited to the profile request, so the rest of the return works normally.
        game.Net.Set(trouble, "/profile");
        game.Play($"server flags {Profile.VID} 2048", "pause", "resume", "wait 4");
        Assert.Equal((1024, errors), (Profile.UserLv, game.TakeErrors().Count));

        game.Play("net ok", "pause", "resume", "wait 1");
        Assert.Equal(2048, Profile.UserLv);
    }
}
