/*
 * Checks when routines on a scene object, and tasks that await the same kinds of wait, go on, stop
 * or fail. The helpers Then and After wait and then write a word with the current frame number
 * into the shared diary, so an expected list fixes the frame as well as the order. The host steps
 * sixty frames to the second, which is why half a second ends in frame 30.
 */
namespace Lexiglade.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    /// <summary>
    /// Fields are set from top to bottom, and the object below is created in the run that this one
    /// starts.
    /// </summary>
    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject thing = SceneObject.Create("thing");
    private readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    private void Note(string what) => diary.Add($"{what} {Run.Clock.Frame}");

    /// <summary>
    /// Being an iterator, it runs nothing until it is started as a routine. Without waits it then
    /// writes its line at once, in the frame of the start.
    /// </summary>
    private IEnumerator<Wait> Then(string what, params Wait[] waits)
    {
        foreach (var wait in waits)
            yield return wait;

        Note(what);
    }

    private async Task After(Wait wait, string what)
    {
        await wait;
        Note(what);
    }

    [Theory]
    [InlineData("posted")]
    [InlineData("update")]
    [InlineData("tween")]
    public void The_next_frame_and_no_seconds_never_end_in_the_same_frame(string where)
    {
        void Begin()
        {
            // Update calls this in each frame, so only frame 1 may start the waits.
            if (Run.Clock.Frame != 1)
                return;

            After(Wait.NextFrame, "task").Forget();
            thing.StartRoutine(Then("routine", Wait.NextFrame));
            // Zero seconds still last until the next frame, as NextFrame does, wherever in the
            // frame the wait began.
            thing.StartRoutine(Then("seconds", Wait.Seconds(0)));
            thing.StartRoutine(Then("end", Wait.EndOfFrame));
        }

        if (where == "posted")
            Run.Post(Begin);
        else if (where == "update")
            thing.Add(new Probe { Update = Begin });
        else
            Tweens.After(0, Begin);

        host.Step(3);
        Assert.Equal(["end 1", "routine 2", "seconds 2", "task 2"], diary);
    }

    [Fact]
    public void Conditions_that_already_hold_and_finished_tasks_cost_no_frame()
    {
        thing.StartRoutine(Then("through", [.. Enumerable.Repeat(Wait.Until(() => true), 13), Task.CompletedTask]));
        After(Wait.Until(() => true), "task").Forget();
        // No Step has been made, so thirteen true conditions and a finished task were passed
        // within the start itself.
        Assert.Equal(["through 0", "task 0"], diary);
    }

    [Fact]
    public void All_who_wait_for_one_end_go_on_in_its_frame()
    {
        var tween = thing.TweenX(1, .5);
        var first = thing.StartRoutine(Then("first", tween));
        thing.StartRoutine(Then("second", first));
        After(tween, "third").Forget();
        After(first, "fourth").Forget();
        host.Wait(1);
        // Two wait for the tween and two for the routine that waits for it, yet no link costs a
        // frame. The lines are sorted because their order within the frame is left open.
        Assert.Equal(["first 30", "fourth 30", "second 30", "third 30"], diary.Order());
    }

    [Fact]
    public void A_popup_that_hides_itself_finishes_its_step_and_stays_dead_while_its_tweens_run_on()
    {
        var next = SceneObject.Create("next");
        IEnumerator<Wait> Close()
        {
            try
            {
                yield return Wait.NextFrame;
                // Hiding the object ends its routines, but this one still runs to its next yield,
                // so the next popup opens first and then the finally block runs. "went on" is not
                // reached, and "other", due in frame 12, stays silent even after the object is
                // shown again.
                thing.Active = false;
                next.StartRoutine(Then("next opened"));
                yield return Wait.NextFrame;
                Note("went on");
            }
            finally
            {
                Note("cleaned up");
            }
        }

        thing.TweenX(5, .5);
        thing.StartRoutine(Then("other", Wait.Seconds(.2)));
        thing.StartRoutine(Close());
        host.Step(2);
        Assert.False(thing.StartRoutine(Then("while hidden")).IsRunning);
        thing.Active = true;
        host.Wait(1);
        Assert.Equal(["next opened 1", "cleaned up 1"], diary);
        // The tween was not stopped by the hiding and has reached its end.
        Assert.Equal(5, thing.LocalPosition.X);
    }

    [Fact]
    public void Inner_steps_end_with_the_routine_and_an_error_ends_only_its_own()
    {
        var stopped = thing.StartRoutine(Then("outer", Wait.For(Then("inner", Wait.Seconds(1)))));
        // Throws in frame 3, which gives the one logged line; the routines beside it go on.
        thing.StartRoutine(Then("broken", Wait.Until(() => Run.Clock.Frame > 2 ? throw new InvalidOperationException("oops") : false)));
        thing.StartRoutine(Then("outer lives", Wait.For(Then("inner lives", Wait.Seconds(1)))));
        host.Step(5);
        // Stopping the outer routine must end the inner one with it, or "inner" would appear at
        // frame 60.
        stopped.Stop();
        host.Wait(2);
        Assert.Equal(["inner lives 60", "outer lives 60"], diary);
        Assert.Single(host.LogLines);
    }

    [Fact]
    public void A_routine_that_its_own_condition_stops_lets_its_waiters_go()
    {
        // The assignment hides the object and yields false, so the condition stops its own routine
        // while it is being asked. The waiter must still be let go, in that same frame 1.
        var routine = thing.StartRoutine(Then("went on", Wait.NextFrame, Wait.Until(() => thing.Active = false)));
        After(routine, "waiter").Forget();
        host.Step(2);
        Assert.Equal(["waiter 1"], diary);
    }

    [Fact]
    public void Game_time_follows_the_scale_and_the_other_clocks_do_not()
    {
        // At half speed, half a second of game time takes a full second, so it ends in frame 60
        // and the unscaled one in frame 30.
        Run.Clock.Scale = .5f;
        After(Wait.Seconds(.5), "game").Forget();
        After(Wait.UnscaledSeconds(.5), "unscaled").Forget();
        host.Wait(2);
        Assert.Equal(["unscaled 30", "game 60"], diary);
    }

    [Fact]
    public void A_forgotten_task_logs_its_error_but_not_its_cancellation()
    {
        using var cancellation = new CancellationTokenSource();
        Wait.Seconds(1).AsTask(cancellation.Token).Forget();
        Workers.Run(() => throw new InvalidOperationException("oops")).Forget();
        cancellation.Cancel();
        host.Step();
        Assert.Contains("oops", Assert.Single(host.LogLines).Text);
    }

    [Fact]
    public void A_load_comes_back_on_the_main_thread_and_asking_early_reads_it_once()
    {
        int reads = 0;
        host.ResourceOverrides["Words/a.txt"] = "acorn"u8.ToArray();
        var load = Resources.Later(() => (Interlocked.Increment(ref reads), Resources.Text("Words/a.txt")));
        // Asks for the result before any Step, so it cannot depend on a frame to deliver it. The
        // count is checked again after the Step to show that the load did not run a second time.
        Assert.Equal((1, "acorn"), load.Result);

        async Task Read() => Note($"{await Resources.Later(() => Resources.Text("Words/a.txt"))} {Run.OnMainThread}");
        Read().Forget();
        host.Step();
        Assert.StartsWith("acorn True", Assert.Single(diary));
        Assert.Equal(1, reads);
    }
}
