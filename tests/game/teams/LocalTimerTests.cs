/*
 * Checks how a team countdown is formatted, stored and displayed. The format test calls
 * LocalTimerManager directly, while the storage tests start a game because timers live in its
 * Preferences as JSON. The last test registers a timer with TimerManager and lets a
 * TimerTextUpdater write it into a Text while game time is advanced by hand, so TimerManager must
 * be initialised before the updater is added.
 */
using System.Globalization;
using Q7RPlatform.Covey.UI;
using TimeUtility;

namespace Lexiglade.Tests.Teams;

/// <summary>The teams' countdowns: stored, written and shown.</summary>
public sealed class LocalTimerTests
{
    /// <summary>
    /// Heart uses the hours within the day, so one day and 30 minutes gives "30:00" and the day is
    /// dropped. Reward shows its two largest units, leaves a trailing space when the smaller one is
    /// zero or the unit is hours after days, and cuts fractions: 45.5 seconds gives 45.
    /// </summary>
    [Theory]
    [InlineData(TimerFormat.Default, "2.03:04:05", "2D 03:04:05")]
    [InlineData((TimerFormat)9, "23:59:59", "23:59:59")]
    [InlineData(TimerFormat.Event, "1.03:04:05", "1D 03h")]
    [InlineData(TimerFormat.Bundle, "03:04:05", "03:04:05")]
    [InlineData(TimerFormat.Heart, "00:59:30", "59:30")]
    [InlineData(TimerFormat.Heart, "01:00:05", "01:00:05")]
    [InlineData(TimerFormat.Heart, "1.00:30:00", "30:00")]
    [InlineData(TimerFormat.Reward, "2.00:00:00", "2 Days")]
    [InlineData(TimerFormat.Reward, "1.03:20:00", "1d 3h ")]
    [InlineData(TimerFormat.Reward, "05:07:00", "5h 07m")]
    [InlineData(TimerFormat.Reward, "05:00:00", "5h ")]
    [InlineData(TimerFormat.Reward, "00:00:45.5", "00:00:45")]
    public void A_rest_is_written_in_its_format(TimerFormat format, string span, string text) =>
        Assert.Equal(text, LocalTimerManager.ToString(TimeSpan.Parse(span, CultureInfo.InvariantCulture), format));

    [Fact]
    public void A_timer_outlasts_a_kill_and_starts_at_the_local_time()
    {
        using var game = Game.Start("2024-08-05T09:30+02:00", app: new App());
        var (source, end) = (new TimerDatasource(), new DateTime(2024, 8, 6));

        source.SaveTimer(6, new DateTime(2020, 1, 1), end);
        game.Kill();

        // The start passed in, 2020, is ignored: the stored start is the game's local clock,
        // 09:30, without its offset.
        Assert.Equal(
            """{"startTimeString":"2024/08/05 09:30:00","destTimeString":"2024/08/06 00:00:00"}""", Preferences.Get("TIMER_KEY_6", ""));
        // Reading gives back only the end; the start comes out as DateTime.MinValue although one
        // is stored.
        Assert.Equal((true, DateTime.MinValue, end), (source.GetTimer(6, out var start, out var stored), start, stored));
        source.ClearTimer(6);
        Assert.False(source.GetTimer(6, out _, out _));
    }

    /// <summary>
    /// A date with dashes in place of slashes is rejected silently, while broken JSON also logs one
    /// error.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("""{"startTimeString":"2024/08/05 09:30:00","destTimeString":"2024-08-06 00:00:00"}""", 0)]
    [InlineData("[1", 1)]
    public void A_damaged_timer_is_none(string stored, int errors)
    {
        using var game = Game.Start(app: new App());
        Preferences.Set("timer", stored);

        Assert.Equal((false, errors), (LocalTimerManager.TryGetTimer("timer", out _), game.TakeErrors().Count));
    }

    [Theory]
    [InlineData(0, "Finished!", "Finished!")]
    [InlineData(3.5, "00:00:03", "00:00:01")]
    public void A_text_counts_down_and_tells_the_end_once(double seconds, string first, string later)
    {
        using var game = Game.Start(app: new App());
        TimerManager.Instance.Initialize(new TimerDatasource());
        // With 0 seconds no timer is registered, and a missing timer must read as finished.
        if (seconds > 0)
            TimerManager.Instance.AddTimerSecond(TimerTypeImpl.TeamRequestHeartCooltime, seconds);
        var (text, ends) = (SceneObject.Create("Rest").Add<Text>(), 0);
        var updater = new TimerTextUpdater("TeamRequestHeartCooltime", text);
        // Listening starts before the updater joins the object, so an end announced at once is
        // counted too.
        updater.onTimerEnd.AddListener(() => ends++);

        text.Owner.Add(updater);
        Assert.Equal(first, text.Value);
        // 3.5 - 2 leaves 1.5 seconds, shown as 00:00:01; three more pass the end.
        game.Wait(2);
        Assert.Equal(later, text.Value);
        game.Wait(3);
        Assert.Equal(("Finished!", 1), (text.Value, ends));
    }
}
