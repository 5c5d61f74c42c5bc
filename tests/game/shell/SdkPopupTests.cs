/*
 * Drives the SDK's popup front (PopupUtility, PopupManager), its handler base and SimpleSound
 * through a simulated game, and checks what a player would see, press or hear. Each popup test but
 * one begins with Stage, which registers the templates, opens page A and empties the log that Told
 * reads. A test then opens popups, lets simulated time pass with Wait, Step or Until, and looks at
 * the top popup, at what a press would hit, or at the sounds and errors recorded. Reading those
 * records empties them, so the order of the reads matters.
 */
using Lexiglade.Gallery;
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.CXSound;
using Q7RModule.Quokka;
using Tessel;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

/// <summary>The game's side of the SDK's popups: its front, its base and its small sound player.</summary>
public sealed class SdkPopupTests
{
    /// <summary>
    /// The cast holds only while the popup on top derives from BasePopupHandler, so call this just
    /// after opening such a popup.
    /// </summary>
    private static BasePopupHandler Top => (BasePopupHandler)PopupUtility.CurrentPopup!;

    [Fact]
    public void The_popup_opened_last_takes_the_pointer_whatever_rule_numbers_it()
    {
        using var game = Stage();
        TZLPopupManager.Show("Dialog", null);
        // The names mix popups that get their number from different rules. Bare draws nothing that
        // a press could hit, so there the hit must be the blocker beneath it.
        foreach (string name in new[] { "P", "SamplePopup", "Numbered", "Q", "SecondPopup", "Bare" })
        {
            PopupManager.Show(name);
            game.Wait(.3);
            Assert.Contains(name == "Bare" ? "/UIBlocker" : $"/{name}/", Input.HitAt(new(5, 5))!.Path);
        }

        // With fewer beneath it, the next gets a lower number than one that is still open.
        PopupManager.CloseByName("P");
        PopupManager.CloseByName("Q");
        PopupManager.Show("ThirdPopup");
        game.Wait(.3);
        // Six were opened and two closed, so ThirdPopup is the fifth and gets 0. In the next test
        // the third popup gets -2000, which fits a step of 1000 for each open popup.
        Assert.Equal(0, Top.Canvas!.Order);
        Assert.Contains("/ThirdPopup/", Input.HitAt(new(5, 5))!.Path);
    }

    [Fact]
    public void The_base_numbers_sounds_blocks_and_remembers()
    {
        using var game = Stage();
        PopupManager.Show("P");
        PopupManager.Show("Q");
        // Takes the opening sounds of P and Q out of the record, so that the list compared below
        // starts with Bare.
        game.Play("sounds");
        PopupUtility.Show("Bare");
        var popup = Top;
        // Neither a press outside nor the escape key closes Bare here, because ClosesOutside is
        // still false and the key alone does not end it.
        game.Play("press 0 0", "release", "key escape", "wait 0.1");
        Assert.Same(popup, Top);
        var blocker = Input.HitAt(new(5, 5))!.Get<Canvas>()!;
        // The three numbers must stay neighbours: the blocker one below the canvas, to catch
        // presses meant for what lies beneath, and the sorting group one above it.
        Assert.Equal((-2000, -1999, -2001), (popup.Canvas!.Order, popup.Owner.Get<SortingGroup>()!.Order, blocker.Order));

        popup.OnClickClose();
        // One sound for opening, one for the close button and one for closing, in that order.
        Assert.Equal(["covey_popup", "button_click", "covey_popup"], Audio.TakePlayed());
        Assert.False(popup.Exists() || UIBlocker.HasBlocker(popup.Id) || blocker.Owner.IsShown);
        Assert.Equal(1, Preferences.Get("HAVE_EVER_SEEN_Bare_KEY", 0));
        Assert.True(BasePopupHandler.DidShowToday("Bare"));
        // Midnight from Tuesday to Wednesday ends the day but not the week, so only the weekly
        // mark still holds.
        game.SetClock("2026-03-11T00:00");
        Assert.Equal((false, true), (BasePopupHandler.DidShowToday("Bare"), BasePopupHandler.DidShowThisWeek("Bare")));
    }

    [Fact]
    public void A_press_on_the_blocker_closes_a_popup_that_allows_it_but_no_key_does_under_a_lock()
    {
        using var game = Stage();
        PopupUtility.Show("Bare");
        ((Bare)Top).ClosesOutside = true;
        // The handler is called directly, so it is the lock that must hold the popup open, not
        // some filter on keys before it.
        ScreenLock.Lock();
        Top.HandleEscapeKey();
        Assert.False(PopupUtility.IsNoPopup);
        ScreenLock.Unlock();
        game.Play("press 0 0", "release");
        Assert.True(PopupUtility.IsNoPopup);
        // The press that closes the popup must be used up by the blocker and not reach the button
        // of page A.
        Assert.DoesNotContain("pressed", Told());
    }

    [Fact]
    public void A_show_waits_for_a_change_and_a_popup_is_destroyed_only_once_it_is_out_and_unwanted()
    {
        using var game = Stage();
        PopupUtility.Show("Sliding");
        var sliding = Top;
        var result = PopupUtility.ShowAsync("Bare");
        // Sliding is still on its way in, so this close is dropped: Bare opens later all the same,
        // and its result is the true given below.
        PopupUtility.Close("ignored");
        Assert.False(PopupUtility.IsLocked);
        game.Until(() => Top != sliding);
        var bare = Top;
        // Bare is closed but its object is kept, which is why the queue can bring back the very
        // same one at the end of the test.
        PopupUtility.Close(true, destroy: false);
        Assert.Equal(true, game.Await(result));

        result = PopupUtility.QueueAsync("Bare");
        // Sliding is marked for destruction while it still has to slide out. It stays shown, and
        // the lock stays on, until the slide ends between .3 and .6 seconds later. Bare survives
        // because the queue still wants it.
        PopupUtility.DestroyAllPopups();
        PopupUtility.Close();
        game.Wait(.3);
        Assert.True(sliding.Owner.IsShown && PopupUtility.IsLocked);
        game.Wait(.3);
        Assert.False(sliding.Exists() || PopupUtility.IsLocked || result.IsCompleted);
        Assert.True(Top == bare && bare.Owner.IsShown);
    }

    [Fact]
    public void A_missing_template_fails_and_keeps_no_one_waiting()
    {
        using var game = Stage();
        Assert.Equal("req.asset == null", Assert.Throws<NullReferenceException>(() => game.Await(PopupUtility.ShowAsync("No"))).Message);
        // P opens through PopupManager in other tests, but it cannot be cast to what PopupUtility
        // needs. The failed try must leave no popup behind, as the count at the end shows.
        Assert.Throws<InvalidCastException>(() => game.Await(PopupUtility.QueueAsync("P")));
        // Without a task to carry the exception, the failure is logged as one error and the
        // callback is still called, with nothing as its result.
        PopupUtility.Queue("No", null, TellingPopup.Result("No"));
        Assert.Equal("No=", Told());
        Assert.Single(game.TakeErrors());
        Assert.Equal(0, PopupManager.GetPopupCount());
    }

    [Fact]
    public void A_change_of_scene_ends_every_popup_and_every_wait_even_in_the_middle_of_a_show()
    {
        using var game = Stage();
        // The first show has only begun and the others wait behind it, so the change of scene
        // meets both states, and each task must end with null.
        Task<object?>[] results =
        [
            PopupUtility.ShowAsync("Bare"), PopupUtility.ShowAsync("Sliding"),
            PopupUtility.QueueAsync("SamplePopup"), PopupUtility.ShowAsync("SecondPopup"),
        ];
        PopupUtility.OnSceneChange();
        PopupUtility.OnSceneChangeCompleted();
        Assert.All(results, result => Assert.Null(game.Await(result, .1)));
        // The page gets both the tap and the key, so no blocker or lock is left over from the
        // popups that were cut off.
        game.Play("wait 0.1", "tap Press", "key escape");
        Assert.Equal(("A pressed, A back", 0), (Told(), PopupManager.GetPopupCount()));
    }

    [Fact]
    public void The_wait_for_a_bare_screen_counts_anew_after_a_popup()
    {
        using var game = Stage();
        var bare = PopupUtility.WaitPopupClosed(2);
        PopupUtility.Show("Bare");
        game.Step(5);
        PopupUtility.Close();
        // Steps taken before or during the popup do not count. Three steps after the close are too
        // few and the fourth completes the wait.
        game.Step(3);
        Assert.False(bare.IsCompleted);
        game.Step();
        Assert.True(bare.IsCompleted);
    }

    [Fact]
    public void No_drag_turns_the_tabs_or_swipes_the_board_under_a_popup()
    {
        using var game = Game.StartNew();
        // This test needs the real pages and so does without Stage, which means it has to register
        // Bare itself.
        PopupTemplates.Define(new Template("Bare", root => root.Add<Bare>()));
        game.Play("open 1 2", "page MainPage", "wait 2");
        PopupUtility.Show("Bare");
        game.Play("swipe 200 0 -200 0", "key escape", "wait 0.5");
        Assert.Equal(("MainPage", null), (TZLPageManager.CurrentPage!.Name, TZLPopupManager.CurrentPopup));
        PopupUtility.Close();
        // The same swipe as above now turns the page, which proves that the popup was what held it
        // back.
        game.Play("swipe 200 0 -200 0", "wait 0.5");
        Assert.Equal("CoveyPage", TZLPageManager.CurrentPage!.Name);

        game.Play("open 1 2");
        PopupUtility.Show("Bare");
        Audio.TakePlayed();
        Assert.Equal("", game.Play("swipe -200 -200 200 -200", "key escape", "sounds"));
        PopupUtility.Close();
        Assert.Contains("play_select", game.Play("swipe -200 -200 200 -200", "sounds"));
    }

    [Fact]
    public void A_simple_sound_keeps_its_interval_and_obeys_the_switches()
    {
        using var game = Stage();
        game.Wait(.1);
        // Three calls, one frame apart: the first plays, the second falls within the interval and
        // is dropped, the third plays beside the first.
        SimpleSound.Play("coin_get");
        game.Step();
        SimpleSound.Play("coin_get");
        Assert.Single(SimpleSound.sfxAudios);
        game.Step();
        SimpleSound.Play("coin_get");
        Assert.Equal(2, SimpleSound.sfxAudios.Count(voice => voice.IsPlaying));

        game.Wait(3);
        CXSoundHelper.EnableSFX = false;
        SimpleSound.Play("btn_click");
        SimpleSound.PlayBGM("bgm");
        // Asking for the music that is already playing does not start it again, so bgm is recorded
        // once. btn_click is missing because effects are switched off, while music is not
        // affected.
        SimpleSound.PlayBGM("bgm");
        Assert.Equal(["coin_get", "coin_get", "bgm"], Audio.TakePlayed());
        // With a negative length the music still fades: it plays after .5 seconds and has stopped
        // by 1.1.
        SimpleSound.StopBGM(-1);
        game.Wait(.5);
        Assert.True(SimpleSound.bgmAudios[0].IsPlaying);
        game.Wait(.6);
        Assert.False(SimpleSound.bgmAudios[0].IsPlaying);

        // Names must match in full, and an unknown one is reported even while effects are off.
        SimpleSound.Play("btn");
        SimpleSound.Stop("btn_click");
        Assert.Equal(["해당 사운드를 찾을 수 없음: btn", "해당 사운드가 재생 중이 아님: btn_click"], game.TakeErrors());
    }

    private static Game Stage()
    {
        var game = Start();
        TellingPopup.Define();
        PopupTemplates.Define(
        [
            .. SamplePopup.Templates,
            new("Bare", root => root.Add<Bare>().Owner.Add<SortingGroup>()),
            new("Sliding", root => root.Add<Bare>().Owner.Add(new SlideAnimation { Root = root.Layer("Body") })),
            new("Numbered", root => root.Add<Numbered>().Owner.Veil()),
        ]);
        TZLPageManager.Change("A");
        game.Wait(.1);
        // Empties the log of what opening page A has told, so that each test reads only its own
        // lines.
        Told();
        return game;
    }

    private sealed class Bare : BasePopupHandler
    {
        public bool ClosesOutside { get; set; }
        public override bool HandleClickOutside => ClosesOutside;
    }

    /// <summary>Numbers its canvas upwards from 1000, as the popups of teams do.</summary>
    private sealed class Numbered : PopupHandler
    {
        /// <summary>
        /// Replaces the number given by the base with one from a different scale, which can lie far
        /// above those of later popups.
        /// </summary>
        public override void OnWillEnter(object? param) => Owner.Get<Canvas>()!.Order = PopupManager.GetPopupStackCount() * 1000;
    }
}
