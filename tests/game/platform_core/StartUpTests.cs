/*
 * Checks the start-up that Platform.InitAsync runs: consent, the back-end hook, the registered
 * modules, then the completion subscribers. A test registers its hooks and modules first, as
 * InitAsync may do the whole work before it returns. The modules and hooks append words to a list,
 * so the list shows both what ran and in which order.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class StartUpTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the list starts empty.
    /// </summary>
    private readonly List<string> done = [];

    /// <summary>
    /// The reported progress is multiplied by six to give readable numbers. Germany asks for a
    /// second consent, which adds one word and the repeated 1.5 and 2.
    /// </summary>
    [Theory]
    [InlineData("US", "TOS_Agreed back-end one two complete", new[] { 1, 1.25f, 1.5f, 2, 3, 3.5f, 4, 5, 5.5f })]
    [InlineData("DE", "TOS_Agreed Targeting_Ads_Agreed back-end one two complete",
        new[] { 1, 1.25f, 1.5f, 1.5f, 2, 2, 3, 3.5f, 4, 5, 5.5f })]
    public void Quick_steps_run_in_their_order_inside_the_call(string country, string order, float[] sixths)
    {
        using var game = BarePlatform.Start(before: () => Phone.Country = country);
        Platform.OnCompleteInitialize += progress =>
        {
            done.Add("complete");
            return progress.Finish();
        };
        // Adding null to an event changes nothing in C#, and the start-up must cope with it.
        Platform.OnCompleteInitialize += null;
        Module.AddModuleContext(new Context(() => done.Add("one")));
        Module.AddModuleContext(new Context(() => done.Add("two")));
        Platform.InitBAAS += () => done.Add("back-end");
        Platform.OnChangeConsentAgree += (kind, _) => done.Add($"{kind}");
        Platform.OnChangeConsentAgree += (_, _) => { };

        List<float> reported = [];
        Platform.InitAsync(new ProgressReporter(value => reported.Add(MathF.Round(value * 6, 3)))).Forget();

        // No frame was stepped, so with quick steps the call itself has to finish everything.
        Assert.True(Platform.IsInitialized);
        Assert.Equal(order, string.Join(' ', done));
        Assert.Equal(sixths, reported);
    }

    [Theory]
    [InlineData(.007, 0)]
    [InlineData(.02, 1)]
    public void After_a_slow_module_a_frame_passes(double seconds, int frameOfNext)
    {
        using var game = BarePlatform.Start();
        int? frame = null;
        // Moves the host's clock instead of sleeping, so the module seems slow. After 7 ms the
        // next module still runs in frame 0, after 20 ms in frame 1.
        Module.AddModuleContext(new Context(() => game.Host.Time.Advance(seconds)));
        Module.AddModuleContext(new Context(() => frame = Run.Clock.Frame));

        Platform.InitAsync().Forget();
        game.Until(() => Platform.IsInitialized);
        Assert.Equal(frameOfNext, frame);
    }

    [Fact]
    public void Each_completion_subscriber_is_awaited_before_the_next()
    {
        using var game = BarePlatform.Start();
        double? secondAt = null;
        // Invoking a combined delegate hands back only the last task, so the subscribers have to
        // be called and awaited one at a time.
        Platform.OnCompleteInitialize += _ => Wait.Seconds(1).AsTask();
        Platform.OnCompleteInitialize += _ => Task.FromResult(secondAt = Run.Clock.Time);

        Platform.InitAsync().Forget();
        game.Until(() => Platform.IsInitialized);
        // The one-second wait is over in the frame after the second is full, hence the extra
        // frame.
        Assert.Equal(1 + HeadlessHost.FrameSeconds, secondAt!.Value, tolerance: 1e-3);
    }

    [Fact]
    public void A_module_that_fails_ends_the_start_up()
    {
        using var game = BarePlatform.Start();
        Module.AddModuleContext(new Context(() => throw new InvalidOperationException("broken")));
        Module.AddModuleContext(new Context(() => done.Add("later")));

        // The task has failed by the time the call returns. Its Exception is an
        // AggregateException, so the module's own error is the inner one.
        Assert.Equal("broken", Platform.InitAsync().Exception?.InnerException?.Message);
        Assert.Empty(done);
        Assert.False(Platform.IsInitialized);
    }

    [Fact]
    public void The_game_comes_up_as_a_phone_of_the_store_without_a_warning()
    {
        using var game = Game.Start();
        game.Until(() => Platform.IsInitialized);

        Assert.True(ApplicationUtil.IsRuntimeGoogleStore);
        Assert.Equal("lexiglade", PlatformContext.AppID);
        // Any warning or error in the log of a full game start fails the test, whichever part
        // wrote it.
        Assert.All(game.TakeLog(), line => Assert.Equal(LogKind.Plain, line.Kind));
    }

    private sealed class Context(Action initialize) : IModuleContext
    {
        public void Initialize() => initialize();
    }
}
