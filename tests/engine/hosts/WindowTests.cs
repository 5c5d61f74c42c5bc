/*
 * Checks the decisions of the window host that need no real window: the choice of a place from a
 * saved text and the displays, the waits between frames, and the sorting of addresses. The pace
 * tests drive a `FramePace` by hand with a `ManualTime`: begin a frame, end it saying whether it
 * drew, then advance the time by what `Left` returns. No test really sleeps, so their results do
 * not depend on the speed of the machine.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>What the window host decides without a display: where the window lies, when a frame is due, which links open.</summary>
public class WindowTests
{
    private const double Frame = 1 / 60.0;

    /// <summary>
    /// The default is 9:16 and centred on the first display: (1920 - 513) / 2 gives 703. A place
    /// that still touches a display is moved or shrunk to fit, so 1800 becomes 1920 - 450 = 1470.
    /// Text that cannot be read as four numbers, or a place off all displays, gives the default.
    /// </summary>
    [Theory]
    [InlineData(null, "703 84 513 912")] // the first time: upright, in the middle
    [InlineData("100 80 900 700", "100 80 900 700")]
    [InlineData("-1200 80 450 800", "-1200 80 450 800")] // on the second display
    [InlineData("1800 900 450 800", "1470 280 450 800")] // nearly off the edge
    [InlineData("0 -50 4000 3000", "0 20 1920 1060")] // from a larger display; the title bar stays in reach
    [InlineData("2500 80 450 800", "703 84 513 912")] // on a display that is gone
    [InlineData("100 80 0 -5", "100 80 225 400")]
    [InlineData("100 80 90", "703 84 513 912")] // cut short
    [InlineData("1 1 99999999999 x", "703 84 513 912")]
    public void The_window_opens_where_it_was_but_always_on_a_display(string? saved, string opens)
    {
        using var host = new HeadlessHost();
        if (saved != null)
            File.WriteAllText(Path.Combine(host.DataFolder, "window.txt"), saved);

        var place = WindowPlace.Choose(WindowPlace.Read(host.DataFolder), [new(0, 0, 1920, 1080), new(-1280, 0, 1280, 1024)]);
        Assert.Equal(opens, FormattableString.Invariant($"{place.X} {place.Y} {place.Width} {place.Height}"));
    }

    [Fact]
    public void Late_wake_ups_do_not_slow_the_rate_and_a_hitch_is_not_made_up_for()
    {
        var time = new ManualTime(DateTimeOffset.UnixEpoch);
        var pace = new FramePace(time);
        for (int i = 0; i < 600; i++)
        {
            pace.BeginFrame();
            pace.EndFrame(drewSomething: true);
            // Each wake-up is a millisecond late. If that added up, 600 frames would take 10.6
            // seconds and not 10, so the next wait has to be shorter by the delay.
            time.Advance(pace.Left(idleFor: 5) + .001);
        }

        Assert.Equal(10, time.GetElapsedTime(0).TotalSeconds, tolerance: .01);

        // A second lost is about 60 beats. The next wait is again a whole frame, where catching up
        // would give a burst of frames without any wait.
        time.Advance(1);
        pace.BeginFrame();
        Assert.Equal(Frame, pace.Left(idleFor: 0), tolerance: 1e-4);
    }

    [Fact]
    public void Frames_ahead_of_their_beat_are_not_waited_for_afterwards()
    {
        var time = new ManualTime(DateTimeOffset.UnixEpoch);
        var pace = new FramePace(time);
        for (int i = 0; i < 30; i++)
        {
            pace.BeginFrame();
            pace.EndFrame(drewSomething: true);
            time.Advance(.001);
        }

        // Thirty frames took 30 ms but stand for half a second of beats. Without a limit, the pace
        // would now wait for the rest and the picture would freeze.
        Assert.InRange(pace.Left(idleFor: 0), 0, Frame);
    }

    [Theory]
    [InlineData(double.PositiveInfinity, FramePace.LongestSleep)]
    [InlineData(.1, .1)]
    [InlineData(0, Frame)]
    public void A_still_picture_sleeps_until_something_is_due_or_happens(double idleFor, double sleeps)
    {
        var time = new ManualTime(DateTimeOffset.UnixEpoch);
        var pace = new FramePace(time);
        // Several still frames in a row bring the pace to rest before its sleep is measured.
        for (int i = 0; i < 10; i++)
        {
            time.Advance(pace.Left(idleFor));
            pace.BeginFrame();
            pace.EndFrame(drewSomething: false);
        }

        Assert.Equal(sleeps, pace.Left(idleFor), tolerance: 1e-4);
        // Stirring ends the rest at once, so input does not have to wait for a long sleep to be
        // shown.
        pace.Stir();
        Assert.Equal(Frame, pace.Left(idleFor), tolerance: 1e-4);
    }

    /// <summary>
    /// A sleep of twelve frames still runs one, so it skips eleven. Only five of the nine passes
    /// count, because the pace does not rest from the first still frame on.
    /// </summary>
    [Theory]
    [InlineData(false, 5 * 11)] // five sleeps of twelve frames each
    [InlineData(true, 0)] // as long, but slow
    public void Only_time_at_rest_counts_as_skipped_frames(bool drawing, double skipped)
    {
        var time = new ManualTime(DateTimeOffset.UnixEpoch);
        var pace = new FramePace(time);
        for (int i = 0; i < 9; i++)
        {
            time.Advance(FramePace.LongestSleep);
            pace.BeginFrame();
            pace.EndFrame(drawing);
        }

        Assert.Equal(skipped, pace.SkippedFrames, tolerance: .01);
    }

    /// <summary>
    /// Null means that the address is refused. Paths, options and file links must not pass, since
    /// the system could open or start something local with them.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/help?about=a b", "https://example.org/help?about=a%20b")]
    [InlineData("mailto:help@example.org", "mailto:help@example.org")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("/usr/bin/xterm", null)]
    [InlineData(@"C:\Windows\notepad.exe", null)]
    [InlineData("--help", null)]
    [InlineData("", null)]
    public void Only_web_and_mail_links_reach_the_system(string address, string? opened) =>
        Assert.Equal(opened, DesktopOutside.SafeLink(address));

    [Theory]
    [InlineData("http://127.0.0.1:7420", true)]
    [InlineData("http://192.168.1.20:7420", false)]
    public void A_server_on_this_machine_needs_no_network(string address, bool isHere) =>
        Assert.Equal(isHere, new OwnServer(address).IsHere);
}
