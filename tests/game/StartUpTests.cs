/*
 * Checks three unusual starts: a loading thread that ends before the scene opens, an unreadable
 * resource, and unreadable level data. The tests with damaged data replace the resource before the
 * first Play, so that the start meets it. A damaged resource costs one logged error, while damaged
 * levels end the run after an alert.
 */
using System.Collections.Concurrent;
using Lexiglade.Shell;

namespace Lexiglade.Tests;

/// <summary>Starts that are unlike those of all other tests: on two threads, as in a window, and over damaged files.</summary>
public class StartUpTests
{
    [Fact]
    public void The_thread_that_opens_the_first_scene_is_the_main_thread_from_then_on()
    {
        using var game = Game.Prepare();
        var app = new LexigladeApp();
        var lines = new ConcurrentQueue<LogLine>();
        var run = new Run(new RunSetup { DataFolder = game.Host.DataFolder, Outside = game.Outside, Console = lines.Enqueue });
        // Join below lets this thread end before the scene starts, so the two stages run on
        // different threads but not at once.
        var loader = new Thread(() => run.StartSubsystems(app));
        loader.Start();
        loader.Join();

        run.StartScene(app);
        run.Frame(HeadlessHost.FrameSeconds);
        Assert.True(Debugger.IsMainThread);

        Workers.Finish();
        run.Close();
        // Read after Finish and Close, so that errors logged during these count too.
        Assert.DoesNotContain(lines, line => line.Kind is LogKind.Error or LogKind.Exception);
    }

    [Theory]
    [InlineData("AtlasManagerPref.json")]
    [InlineData("CXSoundSettings.json")]
    public void A_damaged_resource_is_named_and_the_game_goes_on(string resource)
    {
        using var game = Game.Prepare();
        game.Host.ResourceOverrides[resource] = "{ oops"u8.ToArray();
        game.Play("until PlayPage");
        Assert.Single(game.TakeErrors(), line => line.Contains(resource));
    }

    [Fact]
    public void Without_its_levels_the_game_says_so_and_closes()
    {
        using var game = Game.Prepare();
        // The same broken text as above, but here the run has to end once Quit is tapped.
        game.Host.ResourceOverrides["Data.Root.MASTER.bin"] = "{ oops"u8.ToArray();
        game.Play("until SystemAlert", "alert", "expect damaged", "alert Quit", "wait 1");
        Assert.True(game.Host.Run.HasEnded);
        Assert.Contains(game.TakeErrors(), line => line.Contains("damaged"));
    }
}
