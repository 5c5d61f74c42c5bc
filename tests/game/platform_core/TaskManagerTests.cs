/*
 * Checks when and where delayed work runs: after a number of frames, after seconds of game time,
 * on the main thread, or at a fixed step rate. Work given to TaskManager is carried by a scene
 * object named TaskRunner, which exists once the first work is posted. The tests step the game by
 * hand and then look at what ran.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class TaskManagerTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void An_action_comes_after_its_frames(int frames)
    {
        using var game = BarePlatform.Start();
        // Null means that it never ran, which 0 could not say, as frame 0 is a valid answer.
        int? ranIn = null;
        TaskManager.DoNextFrame(() => ranIn = Run.Clock.Frame, frames);
        game.Step(5);
        Assert.Equal(frames, ranIn);
    }

    [Fact]
    public void Seconds_are_those_of_game_time()
    {
        using var game = BarePlatform.Start();
        bool ran = false;
        TaskManager.DoSecondsAfter(() => ran = true, 1);
        Run.Clock.Scale = 0;
        // Two seconds pass for the host but none for the game, so the action must wait for the
        // scale to return.
        game.Wait(2);
        Assert.False(ran);

        Run.Clock.Scale = 1;
        game.Wait(1);
        Assert.True(ran);
    }

    [Fact]
    public void A_worker_may_be_the_first_to_post_and_a_failure_ends_only_its_own_action()
    {
        using var game = BarePlatform.Start();
        List<(int, bool OnMainThread)> ran = [];
        Workers.Run(() =>
        {
            TaskManager.ExecuteOnMainThread(() => ran.Add((1, Run.OnMainThread)));
            TaskManager.ExecuteOnMainThread(() => throw new InvalidOperationException("second"));
            TaskManager.ExecuteOnMainThread(() => ran.Add((3, Run.OnMainThread)));
        });
        game.Step();
        // Posted from the main thread and checked without another step, so it has to run within
        // the call.
        TaskManager.ExecuteOnMainThread(() => ran.Add((4, Run.OnMainThread)));

        Assert.Equal([(1, true), (3, true), (4, true)], ran);
        Assert.Contains("LoopTask.Update Exception: System.InvalidOperationException: second", Assert.Single(game.TakeErrors()));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(120)]
    public void A_managed_routine_takes_fifty_steps_a_second_at_any_frame_rate_and_none_while_paused(int rate)
    {
        using var game = BarePlatform.Start();
        var loop = SceneObject.Create("Loop").Add<LoopTask>();
        int steps = 0;
        loop.StartCoroutineManaged(Count());
        // Covers 1.01 seconds in all: enough for the fiftieth step despite rounding, too little
        // for a fifty-first at 1.02. At 10 frames a second one frame has to make about five steps,
        // at 120 many make none.
        game.Host.Step(frames: rate, seconds: 1.01 / rate);
        loop.paused = true;
        game.Wait(1);
        Assert.Equal(50, steps);

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.NextFrame;
            }
        }
    }

    [Fact]
    public void A_runner_that_someone_destroyed_says_so()
    {
        using var game = BarePlatform.Start();
        TaskManager.DoNextFrame(() => { });
        // The runner is not made again after this, so later work is dropped with an error.
        SceneObject.FindAnywhere("TaskRunner")!.Destroy();

        TaskManager.DoNextFrame(() => Assert.Fail("It ran."), frames: 0);
        Assert.Contains("Run Failed", Assert.Single(game.TakeErrors()));
    }
}
