/*
 * Tests the timers that run on server time: what their listeners hear, how their start and end are
 * stored, and how the time left is written. The constructor hands a dictionary-backed store to the
 * shared TimerManager, and the tests then read that store directly to see what was saved. Listen
 * registers a handler that adds the event's name to heard, so the order of events can be compared
 * as a list.
 */
using System.Globalization;
using Lexiglade.Net;
using TimeUtility;

namespace Lexiglade.Tests.Net;

/// <summary>The timers that run on the server's clock, and their listeners.</summary>
public sealed class ServerTimerTests : IDisposable
{
    private readonly Game game = Game.Start(app: new App());
    /// <summary>
    /// The 6 is the key under which the timer is found in the store.
    /// </summary>
    private readonly TimerType cooldown = new(6, "Cooldown");
    private readonly Store store = [];
    private readonly List<string> heard = [];

    public ServerTimerTests() => Timers.Initialize(store);

    private static TimerManager Timers => TimerManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Listeners_hear_the_setting_each_tick_and_one_end_for_each_run()
    {
        foreach (var kind in Enum.GetValues<TimerEventType>())
            Listen(kind);
        game.Wait(.5);
        // The second run shows that a finished timer can be set again and tells its end anew,
        // once, although the wait is longer than the timer.
        for (int run = 0; run < 2; run++)
        {
            heard.Clear();
            Timers.AddTimerSecond(cooldown, 1);
            game.Wait(3);
            Assert.Equal(["TimerAdded", "TimerRunning", "TimerRunning", "TimerRunning", "TimerEnd"], heard);
        }

        Assert.False(Timers.IsRunning(cooldown));
        Assert.Empty(store);
    }

    [Fact]
    public void A_running_timer_keeps_its_start_when_its_end_is_moved()
    {
        var start = ServerTime.Instance.GetServerTime();
        Timers.AddTimer(cooldown, 2);
        game.Wait(5);
        Timers.AddTimerSecond(cooldown, 30);
        // The end is extended from the old end and not from the present moment: 2 minutes plus 30
        // seconds make 150 seconds after the start, although 5 seconds have passed.
        Assert.Equal((start, start.AddSeconds(150)), store[6]);

        game.TakeLog();
        Timers.AddTimer(cooldown, start.AddSeconds(150));
        Timers.AddTimer(cooldown, start.AddSeconds(60));
        Assert.StartsWith("AddTimer Cooldown savedTime(", Assert.Single(game.TakeLog()).Text);
        Assert.Equal((start, start.AddSeconds(60), true), (store[6].Start, Timers.GetEndTime(cooldown), Timers.IsRunning(cooldown)));
    }

    [Fact]
    public void Listeners_may_come_go_and_fail_while_they_are_told()
    {
        Timers.AddTimerSecond(cooldown, 2);
        // This listener is removed before the timer ends, so it must not add a second TimerEnd.
        Timers.RemoveListener(cooldown, Listen(TimerEventType.TimerEnd));
        // Both need a value beforehand because the handler below captures them before second is
        // assigned.
        int first = 0, second = 0;
        first = Timers.AddListener(cooldown, TimerEventType.TimerRunning, (_, _) =>
        {
            Timers.RemoveListener(cooldown, first);
            Timers.RemoveListener(cooldown, second);
            Listen(TimerEventType.TimerEnd);
            throw new InvalidOperationException("A broken label.");
        });
        second = Listen(TimerEventType.TimerRunning);
        game.Wait(4);
        // The second listener is still told in the round that removes it, even though the first
        // one throws, and never again after that. The one TimerEnd comes from the listener added
        // during that round.
        Assert.Equal(["TimerRunning", "TimerEnd"], heard);
        Assert.Contains("A broken label.", Assert.Single(game.TakeErrors()));
    }

    /// <summary>
    /// Days are rounded up, so 3 days and 4 hours read as 4. With a blank end text an overdue time
    /// is written as a clock in which each part carries its own sign.
    /// </summary>
    [Theory]
    [InlineData("02:05:09", "Over", "02:05:09")]
    [InlineData("3.04:00:00", "Over", "4 days")]
    [InlineData("00:00:00", "Over", "Over")]
    [InlineData("-00:01:05", " ", "00:-01:-05")]
    public void The_time_left_reads_as_days_a_clock_or_the_end(string left, string end, string text) =>
        Assert.Equal(text, TimeSpan.Parse(left, CultureInfo.InvariantCulture).ToRemainTimeText("{0} days", end));

    private int Listen(TimerEventType kind) => Timers.AddListener(cooldown, kind, (_, _) => heard.Add($"{kind}"));

    private sealed class Store : Dictionary<int, (DateTime Start, DateTime End)>, ITimerDataSource
    {
        /// <summary>
        /// A missing key gives default times, so the returned bool is what tells whether a timer is
        /// stored.
        /// </summary>
        public bool GetTimer(int key, out DateTime startTime, out DateTime endTime)
        {
            (startTime, endTime) = this.GetValueOrDefault(key);
            return ContainsKey(key);
        }

        public void SaveTimer(int key, DateTime startTime, DateTime endTime) => this[key] = (startTime, endTime);
        public void ClearTimer(int key) => Remove(key);
    }
}
