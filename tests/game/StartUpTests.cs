using System.Collections.Concurrent;
using Lexiglade.Shell;

namespace Lexiglade.Tests;

/// <summary>In a window, unlike in all other tests, the game's first load stages run on another thread than its frames.</summary>
public class StartUpTests
{
    [Fact]
    public void The_thread_that_opens_the_first_scene_is_the_main_thread_from_then_on()
    {
        using var game = Game.Prepare();
        var app = new LexigladeApp();
        var lines = new ConcurrentQueue<LogLine>();
        var run = new Run(new RunSetup { DataFolder = game.Host.DataFolder, Outside = game.Outside, Console = lines.Enqueue });
        var loader = new Thread(() => run.StartSubsystems(app));
        loader.Start();
        loader.Join();

        run.StartScene(app);
        run.Frame(HeadlessHost.FrameSeconds);
        Assert.True(Debugger.IsMainThread);

        Workers.Finish();
        run.Close();
        Assert.DoesNotContain(lines, line => line.Kind is LogKind.Error or LogKind.Exception);
    }
}
