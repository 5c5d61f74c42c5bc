/*
 * Checks the life of a run as a whole: its stages of loading, pausing, quitting, ending, and what
 * leftovers of one run may do to the next. Run, Preferences and Tweens are static but act on a
 * current run, which starting or stepping a host selects. So each test that needs a run makes its
 * own host, and the order in which hosts are started and stepped matters.
 */
using System.IO.Pipes;

namespace Lexiglade.Engine.Tests;

public sealed class RunTests
{
    private readonly List<string> diary = [];

    [Fact]
    public void The_load_stages_come_in_order_around_the_first_scene()
    {
        using var host = new HeadlessHost(new Staged(diary)).Start();
        // The probe's two lines stand between "before" and "after", which shows that the first
        // scene is built between these stages.
        Assert.Equal(["subsystems", "assemblies", "splash", "before", "First created", "First enabled", "after"], diary);
    }

    [Fact]
    public void Nothing_of_an_ended_run_writes_into_the_next()
    {
        using var host = new HeadlessHost().Start();
        using var go = new ManualResetEventSlim();
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        host.Outside.Peer = (_, _) => reply.Task;
        using var client = new HttpMessageInvoker(Run.Outside.Http, disposeHandler: false);

        static async Task Write(Task after, string key)
        {
            await after;
            Preferences.Set(key, 1);
            Preferences.Save();
        }

        Write(client.SendAsync(new HttpRequestMessage(), CancellationToken.None), "request").Forget();
        Write(Wait.Seconds(1).AsTask(CancellationToken.None), "delay").Forget();
        // The third kind of leftover beside a request and a delay: a thread begun in the first run
        // and held back until that run has ended.
        var worker = new Thread(() =>
        {
            go.Wait();
            Write(Task.CompletedTask, "worker").Forget();
            Run.Post(() => diary.Add("posted"));
        });
        worker.Start();

        host.Restart();
        // Only now, with the second run already going, do the old request and the old thread go
        // on. Answered before the restart, they would have written legitimately and the test would
        // prove nothing.
        reply.SetResult(new HttpResponseMessage());
        go.Set();
        worker.Join();
        host.Wait(5);
        Assert.Empty(Preferences.Keys);
        // The keys are checked again after a kill, since a late Save could have reached the file
        // without showing in memory.
        host.Kill();
        Assert.Empty(Preferences.Keys);
        Assert.Empty(diary);
    }

    [Fact]
    public void Two_runs_live_side_by_side()
    {
        using var one = new HeadlessHost().Start();
        Tweens.After(.1, () => Preferences.Set("name", "one"));
        using var two = new HeadlessHost().Start();
        Tweens.After(.1, () => Preferences.Set("name", "two"));

        // Stepping the first host makes its run current again, so the reads and its own delayed
        // call use its preferences; stepping the second switches back.
        one.Wait(1);
        Assert.Equal("one", Preferences.Get("name", ""));
        two.Step();
        Assert.False(Preferences.Has("name"));
    }

    [Fact]
    public void Ten_minutes_minimised_are_one_pause_and_no_leap()
    {
        using var host = new HeadlessHost().Start();
        var thing = SceneObject.Create("thing");
        thing.Add(new Probe { Diary = diary });
        thing.TweenX(100, 1).Ease(Ease.Linear);
        // The source is never completed, so only the limit of 30 seconds can end this task.
        var answer = new TaskCompletionSource().Task.Within(30);
        var realWait = Wait.RealSeconds(60).AsTask(CancellationToken.None);
        host.Wait(.5);
        diary.Clear();

        host.Run.Pause(true);
        // Pausing twice in a row must reach the component once, as must resuming.
        host.Run.Pause(true);
        // Ten minutes pass in steps of one second. They count for RealSeconds, but neither for the
        // tween nor for the limit of Within.
        host.Step(600, seconds: 1);
        host.Run.Pause(false);
        host.Run.Pause(false);
        host.Step();
        Assert.Equal(["thing paused", "thing resumed", "thing update"], diary);
        // Half a second brought the tween to 50, and one frame after the pause adds about 1.7. A
        // leap over the paused time would have put it at 100.
        Assert.InRange(thing.LocalPosition.X, 50, 53);
        Assert.True(realWait.IsCompleted);
        Assert.False(answer.IsCompleted);

        host.Wait(30);
        Assert.True(answer.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_quit_handler_can_keep_the_program_open()
    {
        using var host = new HeadlessHost().Start();
        bool agree = false;
        Run.MayQuit += () => agree;
        Run.Quit();
        // Quit is only a request that a following step decides on. After a refusal it is dropped,
        // so it has to be made again below.
        host.Step(2);
        Assert.False(host.Run.HasEnded);

        agree = true;
        Run.Quit();
        host.Step();
        Assert.True(host.Run.HasEnded);
    }

    [Fact]
    public void What_a_hook_writes_is_printed_but_not_hooked_again()
    {
        using var host = new HeadlessHost().Start();
        // A hook that throws must not keep the next one from its line.
        Log.Hook += _ => throw new InvalidOperationException("oops");
        Log.Hook += line =>
        {
            diary.Add($"{line.Kind} {line.Text} {line.Stack.Contains(nameof(What_a_hook_writes_is_printed_but_not_hooked_again))}");
            // Handing this line to the hooks again would call this hook without end. It is printed
            // only, as is the error of the first hook, so the diary holds one line and the log
            // three.
            Log.Info("echo");
        };
        Log.Warning("hello");
        Assert.Equal(["Warning hello True"], diary);
        Assert.Equal(["hello", "InvalidOperationException: oops", "echo"], host.LogLines.Select(line => line.Text));
    }

    [Fact]
    public void A_line_for_a_closed_terminal_throws_nothing()
    {
        using var terminal = new AnonymousPipeServerStream();
        // This closes the reading end, so each write to the pipe fails, as it does when a terminal
        // is gone.
        terminal.DisposeLocalCopyOfClientHandle();
        var before = Console.Error;
        // Console.Error belongs to the whole process, so the finally block has to put it back for
        // other tests. AutoFlush makes the failure happen during the call and not at some later
        // flush.
        Console.SetError(new StreamWriter(terminal) { AutoFlush = true });
        try
        {
            Log.PrintToTerminal(new LogLine(LogKind.Warning, "hello"));
        }
        finally
        {
            Console.SetError(before);
        }
    }

    /// <summary>
    /// The third path enters a folder before it climbs out, so looking only at how a path begins
    /// would not catch it.
    /// </summary>
    [Theory]
    [InlineData("Nothing/here.txt")]
    [InlineData("../Lexiglade.Engine.dll")]
    [InlineData("Art/../../Lexiglade.Engine.dll")]
    public void A_missing_resource_and_a_path_out_of_the_folder_are_none_and_quiet(string path)
    {
        using var host = new HeadlessHost().Start();
        Assert.Null(Resources.Bytes(path));
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void What_only_sways_rests_within_ten_seconds_and_wakes_softly()
    {
        using var host = new HeadlessHost().Start();
        host.Wait(10);
        double time = Ambient.Time;
        host.Wait(1);
        // Strength has reached zero and Ambient.Time stands still for a further second.
        Assert.Equal((0, time), (Ambient.Strength, Ambient.Time));

        Ambient.Wake();
        host.Step();
        // One frame after waking, the sway has begun but has at most a fifth of its strength, so
        // nothing jumps.
        Assert.InRange(Ambient.Strength, .001, .2);
    }

    private sealed class Staged(List<string> diary) : App
    {
        public override string FirstScene => "First";

        public override void RegisterSubsystems() => diary.Add("subsystems");
        public override void AfterAssembliesLoaded() => diary.Add("assemblies");
        public override void BeforeSplashScreen() => diary.Add("splash");
        public override void AfterSceneLoad() => diary.Add("after");

        /// <summary>
        /// Runs just before the first scene is built, so the scene that FirstScene names must be
        /// defined by the end of this.
        /// </summary>
        public override void BeforeSceneLoad()
        {
            diary.Add("before");
            Scenes.Define("First", scene => scene.Add(new Probe { Diary = diary }));
        }
    }
}
