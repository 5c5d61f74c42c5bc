/*
 * Runs the scene director against a game with ads, to see how an ad that is due changes the
 * entering and leaving of scenes and popups. The constructor lays out the stage, enters scene A,
 * waits for the fade and empties the record of calls. A test then makes zones due, asks for a
 * change and closes the ad card, which lets the held change go on. What the members were told, and
 * in which order, is the main evidence.
 */
using Corvella.Promotion;
using Lexiglade.Store;
using Lexiglade.Tests.Ads;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using static Corvella.Promotion.InterstitialZone;
using static Lexiglade.Tests.DirectorStage;
using static Lexiglade.Tests.FrameStage;
using static Lexiglade.Tests.TellingPopup;

namespace Lexiglade.Tests;

/// <summary>The scene director over the real game, whose ads are running.</summary>
public sealed class DirectorAdTests : IDisposable
{
    private readonly Game game = AdStage.Start();

    public DirectorAdTests()
    {
        LayOut(Scenes.Current!);
        Scene.ChangeTo("A");
        game.Wait(.6);
        game.Idle(1000);
        Told();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("B", WHEN.IN, false)]
    [InlineData("A", WHEN.OUT, false)]
    [InlineData("B", WHEN.IN, true)]
    public void An_ad_that_is_due_takes_the_place_of_the_fade_except_for_a_payer(string zone, WHEN when, bool hasPaid)
    {
        Due(zone, when);
        IAPHelper.IsRich = hasPaid;
        Scene.ChangeTo("B");
        game.Step(3);
        // Three steps are too few for a fade. With an ad the director is already in B and
        // unlocked, while for a payer it is still in A and locked by the fade.
        Assert.Equal((hasPaid ? "A" : "B", hasPaid), (Scene.CurrentScene()!.Name, Scene.IsLocked));
        game.Wait(1.5);
        Assert.Equal(!hasPaid, SceneObject.FindAnywhere("AdCard") != null);
    }

    [Fact]
    public void A_popup_waits_for_its_ads_and_then_does_not_slide()
    {
        Due("Slow", WHEN.IN);
        Due("Slow", WHEN.OUT);
        Scene.ShowPopup("Slow", 1, Result("Slow"));
        game.Wait(1.5);
        Assert.Equal("", Told());
        game.CloseCard();
        // No time passes between closing the card and this check, so both hooks must have run at
        // once, without the slide that would delay the second.
        Assert.Equal("Slow enters 1, Slow entered", Told());

        game.Wait(5);
        Assert.True(Scene.ClosePopup("Slow", 2));
        game.Wait(1.5);
        Assert.Equal("", Told());
        game.CloseCard();
        Assert.Equal(("Slow leaves, Slow left, Slow=2", Vector3.Zero), (Told(), Named("Slow/cam/Body").LocalPosition));
    }

    [Fact]
    public void A_popup_that_once_slid_out_is_in_its_place_when_it_opens_after_an_ad()
    {
        // The animation sits on "Slow" itself and its canvas on the child "cam". The veil is also
        // kept in a local, to check later that it is shown again.
        var veil = Named("Slow").Get<PopupAnimation>()!.BG = Named("Slow/cam").Child("Veil");
        Scene.ShowPopup("Slow");
        game.Wait(1);
        // Sliding out leaves the body off its place. The entry after an ad skips the slide, so it
        // has to put the body back and show the veil itself.
        Scene.ClosePopup("Slow");
        game.Wait(1);
        Due("Slow", WHEN.IN);
        Scene.ShowPopup("Slow");
        game.CloseCard();
        Assert.Equal((Vector3.Zero, true), (Named("Slow/cam/Body").LocalPosition, veil.IsShown));
    }

    [Theory]
    [InlineData(false, "P=no", "")]
    [InlineData(true, "P=no, Q enters, Q entered", "A")]
    public void A_popup_that_is_closed_during_its_entry_ad_is_not_shown_after_it(bool hasFollower, string told, string curtains)
    {
        Due("P", WHEN.IN);
        Scene.ShowPopup("P", null, Result("P"));
        if (hasFollower)
            Scene.QueuePopup("Q");

        // P gets its result at once but none of its hooks, since it never opened. A queued Q must
        // still follow, and its curtain then lies on A.
        Assert.True(Scene.ClosePopup("P", "no"));
        game.CloseCard();
        Assert.Equal((told, curtains, false), (Told(), Curtains(), Named("PopupWnd/P").Active));
    }

    [Fact]
    public void A_popup_stays_above_one_that_opens_later_because_of_its_ad()
    {
        Due("P", WHEN.IN);
        Scene.ShowPopup("P");
        Scene.ShowPopup("Q");
        game.CloseCard();
        // Q has no ad and enters first. When P arrives it goes beneath, so the curtains lie on A
        // and P and the middle of the screen belongs to Q.
        Assert.Equal(("Q enters, Q entered, P enters, P entered", "AP"), (Told(), Curtains()));
        Assert.True(Input.HitAt(View.ScreenSize / 2)!.IsWithin(Named("PopupWnd/Q")));
    }

    [Fact]
    public void An_engine_scene_that_is_entered_through_an_ad_does_not_stay_black()
    {
        Due("B", WHEN.IN);
        Scenes.Define("Next", LayOut);
        Scene.ChangeEngineScene("Next", "B");
        game.CloseCard();
        Assert.Equal(("Next/GameScene/B", 0), (Scene.CurrentScene()!.Path, GUISceneFader.Instance.fadeColor.A));
    }

    private static void Due(string zone, WHEN when) => AdManager.Config!.zoneList!.Add(new InterstitialZone { Name = zone, When = when });
}
