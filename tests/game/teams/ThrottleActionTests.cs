/*
 * Checks how a throttled action merges calls into one delivery of the newest value. The
 * constructor registers the recording listener first, so it runs before those that a test adds.
 * Time passes only when a test steps or waits.
 */
using Q7RPlatform.Covey;

namespace Lexiglade.Tests.Teams;

/// <summary>How bursts of changes reach the team screens.</summary>
public sealed class ThrottleActionTests : IDisposable
{
    private readonly Game game = Game.Start(app: new App());
    private readonly ThrottleAction<int> action = new(.11f);
    private readonly List<int> told = [];

    public ThrottleActionTests() => action.AddListener(told.Add);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 7)]
    [InlineData(2, 6)]
    [InlineData(10, 1)]
    public void A_burst_is_told_once_and_the_sooner_the_longer_it_is_whatever_the_time_scale(int calls, int frames)
    {
        // A stopped clock shows that the delay does not depend on scaled time.
        Run.Clock.Scale = 0;
        for (int value = 1; value <= calls; value++)
            action.ThrottleInvoke(value);

        // For ten calls this steps 0 frames, which proves that even a long burst is not delivered
        // inside the call itself.
        game.Step(frames - 1);
        Assert.Empty(told);
        game.Step();
        Assert.Equal([calls], told);
        game.Wait(1);
        Assert.Equal([calls], told);
    }

    [Fact]
    public void Telling_at_once_leaves_the_pending_delivery()
    {
        action.ThrottleInvoke(1);
        action.InvokeImmediately(2);
        game.Wait(1);

        // The pending delivery still comes, but carries 2, the newest value, instead of 1.
        Assert.Equal([2, 2], told);
    }

    [Fact]
    public void A_listener_that_calls_again_or_fails_neither_loops_nor_stops_the_rest()
    {
        // This call is made during a delivery and must be dropped, or 9 would reach the list and
        // start an endless round.
        action.AddListener(_ => action.ThrottleInvoke(9));
        action.AddListener(_ => throw new InvalidOperationException());
        action.AddListener(value => told.Add(-value));

        foreach (int value in new[] { 1, 2 })
        {
            action.ThrottleInvoke(value);
            game.Wait(1);
        }

        Assert.Equal([1, -1, 2, -2], told);
        Assert.Equal(2, game.TakeErrors().Count);
    }
}
