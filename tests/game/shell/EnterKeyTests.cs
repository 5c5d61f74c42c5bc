/*
 * Tests what the Enter key does in popups, on the page of the teams and after a cleared level. It
 * may press a main button only where that does no harm, such as closing a notice, and never where
 * it would buy, sign in or quit. The tests send the key through the game's script or as raw
 * events, and then look at which popup is left.
 */
using Lexiglade.Accounts;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class EnterKeyTests
{
    /// <summary>
    /// The same popup can differ by its parameter: SyncNetworkPopup closes with 0, but with a
    /// sign-in type its button would sign in, so Enter must leave it open.
    /// </summary>
    [Theory]
    [InlineData("SyncNetworkPopup", 0, true)]
    [InlineData("SyncNetworkPopup", LoginBridge.TYPE.FACEBOOK, false)] // it would sign in
    [InlineData("DisconnectedPopup", null, true)]
    [InlineData("WeekendHelpPopup", 0, true)]
    [InlineData("DailyMissionPopup", null, true)]
    [InlineData("AllClearPopup", null, true)]
    [InlineData("QuitPopup", null, false)]
    [InlineData("StoreUpdatePopup", null, false)]
    [InlineData("SyncSignOutPopup", null, false)]
    [InlineData("WeekendIntroducePopup", null, false)]
    [InlineData("PurchasePopup", "StarterBundle", false)]
    [InlineData("FreeBoosterPopup", null, false)]
    [InlineData("DailyPuzzlePopup", null, false)]
    public void Enter_closes_only_popups_whose_main_button_does_no_harm(string name, object? param, bool closes)
    {
        using var game = Game.StartReturning(level: 25);
        game.Play("wait 1");
        TZLPopupManager.Show(name, null, param);
        game.Play("wait .5", "key enter", "wait .5", "alert", "expect no alert");
        Assert.Equal(closes ? null : name, TZLPopupManager.CurrentPopup?.Name);
    }

    [Fact]
    public void Enter_leads_from_a_cleared_level_to_the_next()
    {
        using var game = Game.StartReturning();
        game.Play("open 0 1", "solve", "until Next", "wait .5", "key enter", "gone ClearPopup", "wait 2", "level", "expect chapter 0, level 2");
    }

    [Fact]
    public void Enter_closes_the_welcome_of_the_teams_only_on_their_tab()
    {
        // Without its key the tutorial counts as not yet seen and appears again.
        using var game = Game.StartReturning(level: 25, before: () => Preferences.Delete(CoveyPage.TutorialKey));
        game.Play("until CoveyTutorialPopup", "wait .5", "tap CoveyTutorialPopup/Icon", "until GotIt", "wait 1");
        // On the main tab Enter must not reach the hidden welcome, so GotIt is still there on
        // return; only then does Enter close it.
        game.Play("tap Tabs/Main", "wait 1", "key enter", "tap Tabs/Covey", "wait 1", "text GotIt", "key enter", "gone GotIt 0");
    }

    [Fact]
    public void A_key_that_is_held_from_before_presses_nothing()
    {
        using var game = Game.StartReturning();
        NativeInterface.ShowAlert("Notice", "Text", "OK", null);
        game.Step(2);
        game.Host.Send(InputEvent.KeyDown(Key.Enter));
        game.Play("alert", "expect no alert");

        TZLPopupManager.Show(nameof(DisconnectedPopup), null);
        game.Wait(.5);
        // The key that closed the alert was never released, so its repeat must not close the popup
        // that opened since. Only a release and a new press may do that.
        game.Host.Send(InputEvent.KeyDown(Key.Enter, isRepeat: true));
        game.Wait(.5);
        Assert.Equal(nameof(DisconnectedPopup), TZLPopupManager.CurrentPopup?.Name);

        game.Host.Send(InputEvent.KeyUp(Key.Enter));
        game.Play("key enter", "gone DisconnectedPopup");
    }
}
