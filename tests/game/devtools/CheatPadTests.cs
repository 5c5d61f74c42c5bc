/*
 * Drives the cheat pad through a running game: who may open it, which gesture opens it, and how
 * its tabs, cheat buttons and solver settings behave. Tests send text commands with game.Play and
 * then look at the pad's singleton, at scene objects or at the commands' answers. Most start from
 * Tester, whose game allows cheats by a start option; the first test starts a plain player's game
 * and lets the server's flags decide.
 */
using Lexiglade.Devtools;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;
using static Lexiglade.Tests.Devtools.Testing;

namespace Lexiglade.Tests.Devtools;

public sealed class CheatPadTests
{
    /// <summary>
    /// The 0.6 lies above the .55 that the gesture test below finds long enough for a right press.
    /// </summary>
    private const string Open = "right 0 0 0.6";

    private static CheatPadManager Pad => CheatPadManager.Instance;

    [Fact]
    public void A_player_has_neither_pad_nor_editor_until_the_server_allows_cheats()
    {
        using var game = Game.StartReturning();
        game.Play(Open);
        Assert.Null(Pad.CheatPadObject);
        Assert.Null(SceneObject.FindAnywhere("EditorPage", includeInactive: true));

        // Both flag values contain 1024, so ENABLE_CHEAT is the one difference between them. The
        // pause and resume come before the gesture because the running game has to take in the new
        // flags first.
        game.Play($"server flags {Profile.VID} {Profile.ENABLE_CHEAT | 1024}", "pause", "resume", "wait 1", Open);
        Assert.True(Pad.IsActive);

        // The pad is closed before the flags change, so a false IsActive at the end speaks of the
        // new gesture and not of the old pad.
        game.Play("tap CheatPad/Sheet/Close", $"server flags {Profile.VID} 1024", "pause", "resume", "wait 1", Open);
        Assert.False(Pad.IsActive);
    }

    [Fact]
    public void The_option_holds_against_the_server_and_is_not_stored()
    {
        using var game = Tester();
        game.Play($"server flags {Profile.VID} 1024", "pause", "resume", "wait 1");
        Assert.True(Profile.IsEnableCheat && Profile.IsLogRemote);

        // With the arguments gone and the game offline, a flag that is still set after the restart
        // could only come from stored data.
        game.Outside.Arguments = [];
        game.Play("offline", "restart");
        game.UntilFirstPage();
        Assert.False(Profile.IsEnableCheat || Profile.IsLogRemote);
    }

    [Theory]
    [InlineData(0, .45, false)]
    [InlineData(0, .55, true)]
    [InlineData(2, 2, false)]
    [InlineData(3, .4, false)]
    [InlineData(3, .55, true)]
    public void A_gesture_opens_it_once_when_held_long_enough(int fingers, double seconds, bool opens)
    {
        using var game = Tester();
        var corner = new Vector2(5, 640);
        // The first finger is the ordinary press and the others get the numbers from 1 up, so 3
        // fingers send Press, FingerDown 1 and FingerDown 2.
        game.Host.Send(fingers == 0 ? [InputEvent.RightPress(corner)]
            : [InputEvent.Press(corner), .. Enumerable.Range(1, fingers - 1).Select(finger => InputEvent.FingerDown(finger, corner))]);
        game.Wait(seconds);
        Assert.Equal(opens, Pad.IsActive);

        if (!opens)
            return;

        // No release is ever sent. The pad is closed while the gesture is still held, and a
        // further second of holding must not open it again.
        game.Play("wait 0.2", "key escape", "wait 1");
        Assert.False(Pad.IsActive);
        Assert.Null(Tessel.TZLPopupManager.CurrentPopup);
    }

    [Fact]
    public void Registered_cheats_are_buttons_and_a_reused_one_runs_no_old_cheat()
    {
        using var game = Tester();
        var (first, second) = (new Cheats(), new Cheats());
        CheatManager.Instance.AddCheatButtons(first);
        // Registering the same object twice must not double its buttons or their effect, so one
        // tap on each still gives one entry each.
        CheatManager.Instance.AddCheatButtons(first);
        game.Play(Open, "tap Content/Coins", "tap Skip", "tap Tabs/Solver");
        Assert.Equal(["coins", "skip"], first.Done);

        // The cheats are exchanged while the Solver tab is showing. Both objects offer the same
        // captions, so a button still tied to the first object would show up as a third entry in
        // first.Done.
        CheatManager.Instance.RemoveCheatButtons(first);
        CheatManager.Instance.AddCheatButtons(second);
        game.Play("tap Tabs/Cheat", "tap Tabs/Cheat", "key escape", Open, "tap Skip");
        Assert.Equal(2, first.Done.Count);
        Assert.Equal(["skip"], second.Done);
    }

    [Fact]
    public void Tabs_come_and_go_by_their_keys()
    {
        using var game = Tester();
        game.Play(Open);
        Pad.RemoveCheatPadView("");
        game.Step();
        Assert.DoesNotContain("Sheet/Tabs", game.Play("buttons"));

        // Both views ask to be on and the later one wins: Solve is gone and Start can be tapped.
        // Once "theirs" is removed by its key, the view under "mine" shows again. No solver
        // handler is set here, so tapping Solve ends in an alert.
        Pad.AddCheatPadView(new SolverViewCreator(), "mine", isOn: true);
        Pad.AddCheatPadView(new PlayRecordViewCreator(), "theirs", isOn: true);
        game.Play("gone Solve", "tap Start");
        Pad.RemoveCheatPadView("theirs");
        game.Play("gone Start", "tap Solve", "alert", "expect Require ISolverHandler");
    }

    [Fact]
    public void The_deletion_wizard_has_its_own_tab_while_it_is_open()
    {
        using var game = Tester();
        AccountDeletionRootPopup.CheatPadHandler = new OwnTab();
        var agreed = AccountDeletionHelper.Show();
        // The first escape closes the pad alone, which leaves the wizard below it open and its
        // task unfinished. The second escape reaches the wizard, and the task then ends with
        // false.
        game.Play("wait .4", Open, "tap Tabs/Wizard", "key escape");
        Assert.False(agreed.IsCompleted);

        game.Play("key escape");
        Assert.False(game.Await(agreed));
        game.Play(Open, "buttons", "expect Tabs/Cheat", "buttons", "expect not Tabs/Wizard");
    }

    [Fact]
    public void The_solver_tab_keeps_its_settings_and_counts_its_jobs()
    {
        using var game = Tester();
        game.Play(Open, "tap Tabs/Solver", "text Levels", "expect 1--1", "tap Views/SolverView/Label", "type hard", "tap RandomMode");
        var slider = SceneObject.FindAnywhere("MoveMultiplier")!.Get<CheatPadSliderField>()!;
        // Both values lie midway between two tenths and go to the even one: 1.25 down to 1.2 and
        // 1.35 up to 1.4.
        foreach (var (moved, shown) in new[] { (1.25f, "x1.2"), (1.35f, "x1.4") })
        {
            slider.Value = moved;
            Assert.Equal(shown, game.Play("text MoveMultiplierValue"));
        }

        game.Play("tap Solve", "alert OK", "restart");
        game.UntilFirstPage().Play(Open, "tap Tabs/Solver", "wait 0.1");
        // The one tap on Solve has moved the number after # on to 2, although it ended in an
        // alert. Number, label, multiplier and toggle must all outlive the restart.
        Assert.Equal("20260310#2&hard@", game.Play("text SolverView/SheetName"));
        Assert.Equal("x1.4", game.Play("text MoveMultiplierValue"));
        Assert.True(SceneObject.FindAnywhere("RandomMode")!.Get<Toggle>()!.IsOn);
    }

    /// <summary>
    /// Serves as handler and view creator at once. Adding and removing must use the same key, or
    /// the tab would stay after the wizard closes. With isOn false the pad does not open on this
    /// tab, so the test has to tap it.
    /// </summary>
    private sealed class OwnTab : CheatPadHandler, ICheatPadViewCreator
    {
        public string GetTabTitle() => "Wizard";
        public string GetPrefabName() => nameof(PlayRecordView);
        public void AddCheatPadView() => Pad.AddCheatPadView(this, "wizard", isOn: false);
        public void RemoveCheatPadView() => Pad.RemoveCheatPadView("wizard");
    }

    /// <summary>
    /// Notes which cheat ran on which object, so a tap that reaches the wrong object shows in the
    /// wrong list.
    /// </summary>
    private sealed class Cheats
    {
        public List<string> Done { get; } = [];

        [Cheat("Coins")]
        public void Coins() => Done.Add("coins");

        [Cheat("Skip")]
        public void Skip() => Done.Add("skip");
    }
}
