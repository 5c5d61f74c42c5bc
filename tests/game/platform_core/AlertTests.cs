/*
 * Tests the alert window: how it is answered, what it keeps from the game below, and who gets the
 * next turn. Each test starts a bare platform, opens alerts through Platform or NativeInterface,
 * and answers them by tap, key or the alert command of game.Play. Callbacks add their answer to
 * answers, so its length also shows that each one came once. An alert with a callback holds a
 * single slot: a further one with a callback is refused and logged, while AskAsync waits until the
 * slot is free.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class AlertTests
{
    private readonly List<bool> answers = [];

    /// <summary>
    /// Enter means yes and escape means no. Escape answers false even where the alert has no
    /// negative button.
    /// </summary>
    [Theory]
    [InlineData("cancel", "tap Alert/Yes", true)]
    [InlineData("cancel", "tap Alert/No", false)]
    [InlineData("cancel", "key enter", true)]
    [InlineData("cancel", "key escape", false)]
    [InlineData("cancel", "alert Cancel", false)]
    [InlineData(null, "alert OK", true)]
    [InlineData(null, "key escape", false)]
    public void An_alert_answers_once_and_is_gone_with_its_recover_point(string? negative, string move, bool answer)
    {
        using var game = BarePlatform.Start();
        var context = BarePlatform.Boot();
        // Game time stands still here, so the alert must open, answer and close without it.
        Run.Clock.Scale = 0;
        Platform.SystemAlert("restore", "Restore your purchases?", "ok", negative, answers.Add);
        game.Wait(.5);
        Assert.StartsWith("restore\nRestore your purchases?\nbutton: ok", game.Play("alert"));
        // The recover point names the alert while it is up and must be null again once it has been
        // answered.
        Assert.Equal("alert", context.recoverPoint);

        game.Play(move, "wait .5");
        Assert.Equal([answer], answers);
        Assert.Null(context.recoverPoint);
        Assert.Empty(SceneObject.FindAll<AlertScreen>());
    }

    [Fact]
    public void The_game_below_sees_neither_pointer_nor_keys_until_the_alert_has_gone()
    {
        using var game = BarePlatform.Start();
        var below = SceneObject.Create("Below").Add<Poller>();
        NativeInterface.ShowAlert("Notice", "One", "ok", answers.Add);
        game.Play("wait .2", "swipe -300 500 300 500", "tap Alert/Yes", "wait .2");
        NativeInterface.ShowAlert("Notice", "Two", "ok", answers.Add);
        // The key that closes the alert must not reach the game either, neither as a press nor as
        // a release.
        game.Play("key escape", "wait .2");
        Assert.Equal([true, false], answers);
        Assert.Equal((false, false), (below.SawPointer, below.SawBack));

        // The same input without an alert does arrive, which proves that the poller would have
        // noticed it before.
        game.Play("swipe -300 500 300 500", "key escape");
        Assert.Equal((true, true), (below.SawPointer, below.SawBack));
    }

    [Fact]
    public void A_link_opens_and_leaves_the_alert_up()
    {
        using var game = BarePlatform.Start();
        string[] links = ["https://example.org/terms", "https://example.org/privacy"];
        NativeInterface.ShowAlertWithLinks("Notice", "Please read.", "OK", ["Terms", "Privacy"], links, answers.Add);

        game.Play("wait .2", "tap Link[1]", "wait .2");
        Assert.Equal([links[1]], game.Outside.OpenedLinks);
        Assert.True(NativeInterface.IsAlertOpen);
        // Opening a link is no answer, so the callback has not run and the alert still waits for
        // its button.
        Assert.Empty(answers);
    }

    [Fact]
    public void A_second_alert_is_refused_unless_its_caller_waits_for_its_turn()
    {
        using var game = BarePlatform.Start();
        // The slot is still taken while the callback runs, so the alert opened from inside it is
        // refused like the one below. That makes the two log lines counted at the end.
        NativeInterface.ShowAlert("First", "text", "ok", _ => NativeInterface.ShowAlert("From the callback", "text", "ok", answers.Add));
        NativeInterface.ShowAlert("Refused", "text", "ok", answers.Add);
        var patient = NativeInterface.AskAsync("Patient", "text", "yes", "no");

        Assert.StartsWith("First", game.Play("wait .2", "alert"));
        Assert.StartsWith("Patient", game.Play("alert ok", "wait .4", "alert"));
        Assert.Equal("no alert", game.Play("alert yes", "wait .2", "alert"));
        Assert.True(game.Await(patient));
        Assert.Empty(answers);
        Assert.Equal(2, game.TakeLog().Count(line => line.Text == "alertCallBack is not null!! 2nd call is ignored.."));
    }

    [Fact]
    public void Neither_an_alert_without_a_callback_nor_a_callback_that_fails_blocks_the_next()
    {
        using var game = BarePlatform.Start();
        // Without a callback this alert takes no slot, so the next one opens above it at once.
        Platform.SystemAlert("Below", "text", "ok");
        Platform.SystemAlert("Above", "text", "ok", callback: _ => throw new InvalidOperationException("broken"));

        // The upper alert closes although its callback throws, and the lower one shows again.
        Assert.Equal("Below", game.Play("wait .2", "tap Alert/Yes", "wait .2", "text Alert/Title"));
        Assert.Contains("broken", Assert.Single(game.TakeErrors()));
        game.Play("key enter", "wait .2");
        Assert.False(NativeInterface.IsAlertOpen);
    }

    [Fact]
    public void Who_has_awaited_an_answer_may_open_the_next_alert_at_once()
    {
        using var game = BarePlatform.Start();
        AskAndThank().Forget();
        // No wait stands between the two commands: the slot is free again before the awaiting code
        // goes on, unlike inside a callback.
        Assert.StartsWith("Thank you", game.Play("alert yes", "alert"));

        static async Task AskAndThank()
        {
            if (await NativeInterface.AskAsync("Question", "text", "yes", "no"))
                Platform.SystemAlert("Thank you", "text", "ok");
        }
    }

    [Fact]
    public void An_alert_that_lacks_its_texts_is_asserted_and_still_answers()
    {
        using var game = BarePlatform.Start();
        // The missing texts are reported as errors, but the alert opens all the same and its
        // button still answers.
        NativeInterface.SystemAlert(null!, null!, "ok", null, answers.Add);
        Assert.All(game.TakeErrors(), error => Assert.Contains("instance_is_null_or_empty", error));

        game.Play("wait .2", "tap Alert/Yes", "wait .2");
        Assert.Equal([true], answers);
    }

    [Fact]
    public void Callers_that_wait_get_their_turns_one_by_one_and_let_the_window_sleep_meanwhile()
    {
        using var game = BarePlatform.Start();
        var asked = Enumerable.Range(0, 3).Select(i => NativeInterface.AskAsync($"Question {i}", "text", "yes", "no")).ToList();
        game.Wait(1);
        // An open alert with two callers queued behind it must not ask for a new frame all the
        // time.
        Assert.True(Run.Current.IdleFor > 0);

        game.Play("alert yes", "wait .4", "alert no", "wait .4", "alert yes", "wait .4");
        Assert.Equal([true, false, true], asked.Select(answer => game.Await(answer)));
    }

    [Fact]
    public void The_answer_comes_in_a_later_frame()
    {
        using var game = BarePlatform.Start();
        Platform.SystemAlert("Notice", "text", "ok", callback: answers.Add);
        // The press only records the answer. The callback runs with the next frame, so the code
        // that presses never finds itself inside the callback.
        Alerts.Press("ok");
        Assert.Empty(answers);

        game.Step();
        Assert.Equal([true], answers);
    }

    private sealed class Poller : Component
    {
        public bool SawPointer { get; private set; }
        public bool SawBack { get; private set; }

        protected override void OnUpdate()
        {
            // Once true, a flag stays true, so input seen in any frame is still known when the
            // test looks.
            SawPointer |= Input.PointerDown || Input.PointerHeld || Input.PointerUp || Input.Touch != null;
            SawBack |= Input.BackPressed || Input.BackReleased;
        }
    }
}
