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
        TaskManager.ExecuteOnMainThread(() => ran.Add((4, Run.OnMainThread)));

        Assert.Equal([(1, true), (3, true), (4, true)], ran);
        Assert.Contains("LoopTask.Update Exception: System.InvalidOperationException: second", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_runner_that_someone_destroyed_says_so()
    {
        using var game = BarePlatform.Start();
        TaskManager.DoNextFrame(() => { });
        SceneObject.FindAnywhere("TaskRunner")!.Destroy();

        TaskManager.DoNextFrame(() => Assert.Fail("It ran."), frames: 0);
        Assert.Contains("Run Failed", Assert.Single(game.TakeErrors()));
    }
}
