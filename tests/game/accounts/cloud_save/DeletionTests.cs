/*
 * Walks through account deletion as a player does: from the settings through two notices to the
 * typed confirmation, and on to the result. Ask and Agree hold the moves for the first two stages,
 * and a test adds the typing and the last tap. The tests check that each stage can be left, that a
 * refused deletion changes neither device nor cloud, and that a successful one leaves nothing for
 * the next start to find.
 */
using Lexiglade.Accounts;
using Lexiglade.Server;
using Q7RModule.Core;
using Q7RModule.CXConsent;

namespace Lexiglade.Tests.Accounts;

public class DeletionTests
{
    private static readonly string[] Ask = ["tap Setting", "wait .3", "tap \"Delete Account\"", "wait .4"];
    /// <summary>
    /// Both switches have to be on before Continue can be tapped. The moves flip them, so they work
    /// only when both are off.
    /// </summary>
    private static readonly string[] Agree = ["tap DataNotice/Switch", "tap SubscribeNotice/Switch", "tap Continue", "wait .4"];

    /// <summary>
    /// The online row is refused as well, because nobody has signed in and there is no account to
    /// delete.
    /// </summary>
    [Theory]
    [InlineData("offline", "Please check your network")]
    [InlineData("online", "Please sign in to your account")]
    public void Without_network_or_sign_in_the_settings_give_way_to_a_notice(string network, string text)
    {
        using var game = Game.StartReturning();
        game.Play([network, .. Ask, "gone SettingPopup", "text DisconnectedPopup", $"expect {text}"]);

        Assert.Empty(AccountDeletionHelper.CancelablePopups);
    }

    [Fact]
    public void Each_step_wakes_its_button_only_when_it_is_answered_and_can_be_left()
    {
        using var game = Game.StartReturning();
        var agreed = AccountDeletionHelper.Show();
        game.Play("wait .4", "tap DataNotice");
        Assert.False(IsAwake("Continue"));
        // The second tap turns the switch off again. Without it the first move of Agree would
        // switch it off and Continue would stay asleep.
        game.Play("tap DataNotice");
        game.Play(Agree);

        // The field drops the digit, the accented letter and the hyphen, so "DE1LEé-TE" becomes
        // DELETE. Small letters don't count, and neither does a longer word. Ctrl+A lets each word
        // replace the one before.
        foreach (var (typed, awake) in new[] { ("delete", false), ("DE1LEé-TE", true), ("DELETES", false) })
        {
            game.Play("key ctrl+a", $"type {typed}");
            Assert.Equal(awake, IsAwake("Delete"));
        }

        // Enter on a wrong word leaves the caret in the field.
        game.Play("key enter", "key backspace");
        // Backspace turns DELETES into DELETE, which can only happen if the caret is still in the
        // field.
        Assert.True(IsAwake("Delete"));

        // Going back keeps both switches on, so Continue can be tapped again at once.
        game.Play("tap AccountDeletionConfirm/Form/Panel/Close", "tap Continue", "wait .4", "type DELETE");
        Assert.True(IsAwake("Delete"));

        // The first Escape takes the caret out of the field.
        game.Play("key escape", "key escape", "gone AccountDeletionConfirm", "key escape");
        Assert.Equal((false, false, 0), (game.Await(agreed), ScreenLock.IsLock, AccountDeletionHelper.CancelablePopups.Count));
        game.AssertFreeAtHome();
    }

    [Fact]
    public void A_refused_deletion_keeps_everything()
    {
        using var game = Game.StartReturning(level: 9).SignInAndGoOn();
        // Only the deletion request is made to fail, so the sign-in and the sync before it are
        // real.
        game.Play(["net fail 500 DeleteId", .. Ask, .. Agree, "type DELETE", "tap Delete"]);
        game.Play("until AccountDeletionFail", "wait .4", "tap OK");
        Assert.Equal(("SettingPopup", false), (Cloud.Popup, ScreenLock.IsLock));

        game.Restart();
        game.UntilFirstPage();
        Assert.Equal(((9, 150), (9, 150)), (game.Progress, game.CloudCopy));
    }

    /// <summary>
    /// The account requests fail during the whole start. Once the network is back, the deletion
    /// must work in the same run, without another restart.
    /// </summary>
    [Fact]
    public void A_run_that_began_without_the_server_can_delete_the_account_once_it_is_back()
    {
        using var game = Game.StartReturning().SignInAndGoOn();
        game.Play("net fail 500 /account/", "restart", "until MainPage", "wait 7", "net ok");
        game.Play([.. Ask, "until DataNotice/Switch", "wait .4", .. Agree, "type DELETE", "tap Delete", "until AccountDeletionComplete"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // killed before the last word
    public void A_deletion_ends_the_game_and_the_next_start_is_a_first_one(bool pressesOk)
    {
        using var game = Game.StartReturning(level: 9, coins: 900).SignInAndGoOn();
        // Read now, because the next start gets a new account and the old id is needed to look
        // into the server's saves.
        string account = OrrinHelper.UserId!;
        game.Play([.. Ask, .. Agree, "type DELETE", "tap Delete", "until AccountDeletionComplete", "wait .4"]);
        game.Play("events", "expect account_deletion v1=success");
        if (pressesOk)
            game.Play("tap OK");

        // OK on the last popup ends the game. In the other row it still runs and is killed, and
        // the deletion must be just as complete.
        Assert.Equal(!pressesOk, game.Host.IsRunning);
        game.Kill();
        game.UntilFirstPage();

        Assert.Equal(((1, 150), false), (game.Progress, OrrinHelper.IsSocialLoggedIn));
        Assert.Null(Lexiglade.Device.SignIn.Current);
        Assert.NotEqual(account, OrrinHelper.UserId);
        Assert.Empty(game.Server.Get<Saves>().SetsOf(account));
    }

    /// <summary>
    /// Single also fails when no button, or more than one, has the name, so a popup that has not
    /// opened is not mistaken for a sleeping button.
    /// </summary>
    private static bool IsAwake(string button) => SceneObject.FindAll<Button>().Single(each => each.Name == button).Interactable;
}
