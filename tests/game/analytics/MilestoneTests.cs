/*
 * Tests counters that send an event when their value passes a threshold, together with the
 * conversion events that are sent for a limited time. The tests raise a counter through play, the
 * wallet, passing time or ActionEventManager, and then compare the names and values that were
 * sent. Milestones takes the events out of the record, so each call covers what happened since the
 * last. Counters keep their values in Preferences, which is why many tests kill the game and go on
 * in a new run.
 */
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Store;

namespace Lexiglade.Tests;

public sealed class MilestoneTests
{
    private const string ConfigKey = FirebaseActionEventConfigHelper.CONFIG_DATASET_KEY;

    private static string Milestones(Game game, string begin = "AEO_") =>
        string.Join(", ", game.Events.Take().Where(line => line.StartsWith(begin)).Select(line => line.Replace(" v1=", " ")));

    /// <summary>Lets real time pass with hardly any frames.</summary>
    private static void PlayFor(Game game, double seconds)
    {
        // One long step covers all but the last 1.1 seconds, which run as ordinary frames: 300
        // becomes 298.9 and 1.1.
        game.Host.Step(1, seconds - 1.1);
        game.Wait(1.1);
    }

    /// <summary>
    /// The game starts at noon UTC. The rows clear the level 20 and 25 hours later, on either side
    /// of the 24 hours in which the conversion is sent.
    /// </summary>
    [Theory]
    [InlineData("2026-03-11T08:00", "AEO_LEVEL_CV30 1, AEO_LEVEL 10, AEO_LEVEL_10 1")]
    [InlineData("2026-03-11T13:00", "AEO_LEVEL 10, AEO_LEVEL_10 1")]
    public void The_tenth_cleared_level_is_a_milestone_and_on_the_first_day_a_conversion(string at, string sent)
    {
        using var game = Game.StartReturning(level: 2, at: "2026-03-10T21:00+09:00", before: () => Preferences.Set("AEO_LEVEL_Value", 9));
        game.Play($"now {at}", "claimed", "open 0 1", "events", "solve", "wait 3");
        Assert.Equal(sent, Milestones(game, "AEO_LEVEL"));
        // The attribution service gets the threshold but not the running value, which goes to the
        // hosted analytics.
        game.Play("calls attribution", "expect event AEO_LEVEL_10 v1=1 ", "expect not event AEO_LEVEL v1");
        game.Play("calls hosted", "expect event AEO_LEVEL v1=10");

        game.Kill();
        game.UntilFirstPage();
        // Only the new value is sent: the count of 10 survived the restart, and the threshold of
        // 10 is not reported again.
        ActionEventManager.AddValue("AEO_LEVEL", 1);
        Assert.Equal("AEO_LEVEL 11", Milestones(game));
    }

    [Fact]
    public void A_leap_sends_every_threshold_and_a_counter_never_goes_down()
    {
        using var game = Game.StartReturning();
        // The repeated 3 and the lower 2 send nothing. The jump from 0 to 3 sends the thresholds
        // 1, 2 and 3 in turn.
        foreach (int value in new[] { 3, 3, 2 })
            ActionEventManager.SetValue("AEO_CONT", value);

        Assert.Equal("AEO_CONT_CV30 1, AEO_CONT 3, AEO_CONT_1 1, AEO_CONT_2 1, AEO_CONT_3 1", Milestones(game));
        ActionEventManager.AddValue("AEO_NONE", 1);
        Assert.Equal(["not contains ActionEvent Key : AEO_NONE"], game.TakeErrors());
    }

    [Fact]
    public void Coins_and_purchases_count_in_hundredths()
    {
        using var game = Game.StartReturning();
        foreach (int coins in new[] { 200, 200, 150, 50 })
            Wallet.Gain("coin", coins, "test");

        // The totals are 200, 400, 550 and 600. The total of 550 is the first to pass 500, and the
        // conversion goes out just before the value that triggers it.
        Assert.Equal("AEO_GETC 200, AEO_GETC 400, AEO_GETC_CV30 1, AEO_GETC 550, AEO_GETC_500 1, AEO_GETC 600", Milestones(game));
        ((PriceEvent)ActionEventManager.GetActionEvent("AEO_PURCHASE")!).AddPrice(.99f);
        Assert.Equal("AEO_PURCHASE_CV30 1, AEO_PURCHASE 99, AEO_PURCHASE_99 1", Milestones(game));
    }

    /// <summary>
    /// The values set are 5 and 6, with thresholds at 2, 4 and 6. With fits, 5 counts for the
    /// threshold below it and sends X_4; without it, just the exact 6 sends something. The D7 and
    /// D10 rows lie one minute before and exactly at the midnight that ends the period.
    /// </summary>
    [Theory]
    [InlineData(ActionEventType.LT, true, "2026-06-01T12:00", "X_4 1, X_6 1")]
    [InlineData(ActionEventType.LT, false, "2026-06-01T12:00", "X_6 1")]
    [InlineData(ActionEventType.D7, true, "2026-03-16T23:59", "X_4 1, X_6 1")]
    [InlineData(ActionEventType.D7, true, "2026-03-17T00:00", "")]
    [InlineData(ActionEventType.D10, false, "2026-03-19T23:59", "X_6 1")]
    [InlineData(ActionEventType.D10, false, "2026-03-20T00:00", "")]
    public void Other_kinds_of_counters_pick_their_thresholds_and_time_out(ActionEventType type, bool fits, string at, string sent)
    {
        using var game = Game.StartReturning();
        game.SetClock(at);
        var counter = new Custom(type, fits);
        counter.SetValue(5);
        counter.SetValue(6);
        Assert.Equal(sent, Milestones(game, "X_"));
    }

    [Fact]
    public void A_daily_counter_begins_anew_after_local_midnight_and_missed_days_count_once()
    {
        var (daily, resets) = (new Custom(ActionEventType.DAILY, false), 0);
        daily.OnResetValue += (_, _) => resets++;
        using var game = Game.StartReturning(at: "2026-03-10T03:00+09:00", before: () => ActionEventManager.SetActionEvent(daily));
        daily.SetValue(3);
        // Midnight in UTC has passed by now but local midnight has not, so the value must still
        // stand.
        game.Play("now 2026-03-10T23:59+09:00", "wait 10");
        Assert.Equal((3, 0), (daily.Value, resets));

        // Three local midnights are skipped in one jump, yet the reset is raised once and the new
        // period starts at the current day's midnight.
        game.Play("now 2026-03-13T00:01+09:00", "wait 21", "prefs PC_1_0_0_From", "expect 2026-03-13 00:00:00");
        Assert.Equal((0, 1), (daily.Value, resets));
    }

    [Fact]
    public void Play_time_adds_up_over_sessions_without_the_background()
    {
        using var game = Game.StartReturning();
        PlayFor(game, 300);
        game.Play("pause");
        game.Host.Step(1, 3600);
        game.Play("resume", "wait 1.1", "pause");
        game.Kill();
        // 300 and 285 seconds plus a little waiting stay just short of ten minutes. The hour in
        // the background would have carried the total far beyond that.
        PlayFor(game.UntilFirstPage(), 285);
        game.Play("events", "expect AEO_SKAN_9 ", "expect not AEO_SKAN_10", "expect not AEO_PTIME");

        PlayFor(game, 20);
        // Sorted, because the order between different counters does not matter here.
        Assert.Equal(
            ["AEO_PTIME 10", "AEO_PTIME_10 1", "AEO_PTIME_CV30 1", "AEO_SKAN_10 1"],
            Milestones(game).Split(", ").Order(StringComparer.Ordinal));
        PlayFor(game, 240);
        Assert.Equal("AEO_SKAN_11 1, AEO_SKAN_12 1, AEO_SKAN_13 1", Milestones(game));

        // The first day is over, so the AEO_SKAN steps stop while AEO_PTIME goes on. About 24
        // minutes in all are reported as 20.
        game.Play("now 2026-03-11T12:01");
        PlayFor(game, 600);
        Assert.Equal("AEO_PTIME 20, AEO_PTIME_20 1", Milestones(game));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_window_keeps_the_sessions_play_time_once(bool isMinimised)
    {
        using var game = Game.StartReturning();
        PlayFor(game, 300);
        if (isMinimised)
            game.Play("pause");

        game.Restart();
        // Pausing and closing can both save the session. Adding it twice would give about 600; the
        // ten seconds of room are for the start of the game.
        Assert.All([PlayTimeEvent.AccumulatedPlayTime, Preferences.Get("24SessionTime", 0f)], kept => Assert.InRange(kept, 300, 310));
    }

    /// <summary>
    /// The steps get longer: going from 10 to 20 takes 16 minutes, and from 20 to 30 takes 41. The
    /// added 59 seconds show that a begun minute is not rounded up.
    /// </summary>
    [Fact]
    public void The_first_days_steps_grow_by_a_tenth() => Assert.Equal(
        [0, 10, 11, 13, 20, 30, 40, 50, 60, 62, 62, 63],
        new[] { 0, 10, 11, 14, 26, 67, 172, 446, 1157, 1400, 1538, 1539 }
            .Select(minutes => FirstDayPlayTimeEvent.GetPlayConversionValue(minutes * 60 + 59)));

    [Fact]
    public void The_stand_alone_measure_begins_with_zero()
    {
        // With its counter already at 63, the regular AEO_SKAN event has nothing left to send, so
        // the events below come from Skan.
        using var game = Game.StartReturning(before: () => Preferences.Set("AEO_SKAN_Value", 63));
        Skan.Begin();
        PlayFor(game, 125);
        Assert.Equal("AEO_SKAN_0 1, AEO_SKAN_1 1, AEO_SKAN_2 1", Milestones(game));
        Assert.Equal(3, Preferences.Get("ConversionValue", 0));
    }

    [Fact]
    public void A_remote_boundary_outlasts_a_broken_text_and_a_failed_fetch()
    {
        using var game = Game.Prepare();
        game.Server.Settings.HostedValues[ConfigKey] = """[{"key":"AEO_LEVEL_CV30","cv30BoundaryValue":3}]""";
        Assert.Equal(3, BoundaryOfNextRun());

        // The broken text leaves this run without a boundary but does not replace the stored one,
        // which the later run falls back on when its fetch is lost.
        game.Server.Settings.HostedValues[ConfigKey] = "[{";
        Assert.Null(BoundaryOfNextRun());
        Assert.StartsWith("fail deserialize config : ", Assert.Single(game.TakeErrors()));

        game.Play("net lose /hosted/config");
        Assert.Equal(3, BoundaryOfNextRun());
        ActionEventManager.SetValue("AEO_LEVEL", 2);
        ActionEventManager.SetValue("AEO_LEVEL", 3);
        Assert.Equal("AEO_LEVEL 2, AEO_LEVEL_CV30 1, AEO_LEVEL 3", Milestones(game, "AEO_LEVEL"));

        int? BoundaryOfNextRun()
        {
            // The configuration is fetched at the start, so each look at it needs a new run and a
            // moment for the answer.
            game.Kill();
            game.Wait(1);
            return ActionEventManager.GetActionEvent("AEO_LEVEL_CV30")!.Config?.cv30BoundaryValue;
        }
    }

    [Theory]
    [InlineData("ok", true)]
    [InlineData("down", false)]
    public void The_hosted_analytics_get_early_events_once_they_are_ready_and_no_long_text(string hosted, bool arrives)
    {
        using var game = Game.Prepare();
        game.Play($"hosted {hosted}", "start");
        AnalyticsHelper.LogEvent("probe", ANALYTICS_TYPE.FIREBASE, new string('a', 100), new string('b', 150));
        Assert.Contains("up_to_100_characters", Assert.Single(game.TakeErrors()));
        // The service is not ready yet, so the event is held back and nothing has been passed on.
        Assert.Empty(Calls.Of(HostedAnalytics.Service));

        game.Wait(1);
        // Texts may have 100 characters. The first fits exactly and stays whole, while the second
        // is cut to 97 and marked with three underscores, which is the single error above.
        Assert.Equal(arrives, Calls.Of(HostedAnalytics.Service).Contains($"event probe v1={new('a', 100)} v2={new('b', 97)}___"));
    }

    /// <summary>
    /// A counter with thresholds 2, 4 and 6 whose kind and fitting each test chooses. Without
    /// interpolation, a leap to 5 does not report the 2 it passed.
    /// </summary>
    private sealed class Custom(ActionEventType type, bool fits) : LifetimeEvent("X", 2, 4, 6)
    {
        public override ActionEventType Type => type;
        public override bool UseInterpolation => false;
        public override bool UseFitToAllowedPostfix => fits;
    }
}
