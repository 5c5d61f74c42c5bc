/*
 * Tests the hub AnalyticsHelper, which names and cleans the values of events and hands them to its
 * senders, together with sessions, level events, backups and text helpers. The game is prepared
 * but not running when a test begins, so conditions of the start can still be set. Start then runs
 * it, discards the events of the start and removes three senders, after which a test logs
 * something and compares what game.Events took. Taking empties the list, so a second check sees
 * only what came later.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case inherits events, preferences or
    /// senders through this field.
    /// </summary>
    private readonly Game game = Game.Prepare();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The action is handed to the host before the start, since platform and preferences are read
    /// while starting. Senders are removed by their type alone, which is why a fresh Scribbler can
    /// stand for the one that is registered. Each must have been there, or the assertion fails.
    /// </summary>
    private void Start(Action? inEveryRun = null)
    {
        game.Host.BeforeStart = inEveryRun;
        game.Host.Start();
        game.Until(() => Platform.IsInitialized);
        game.Events.Take();

        // These tests are about the hub alone.
        foreach (var type in new[] { ANALYTICS_TYPE.APPSFLYER, ANALYTICS_TYPE.FIREBASE, ANALYTICS_TYPE.JAVELIN })
            Assert.True(AnalyticsHelper.RemoveSender(new Scribbler(type, [])));
    }

    /// <summary>
    /// Takes the whole list and keeps the matching lines, so the others are lost for later checks.
    /// </summary>
    private string[] Events(string start) => [.. game.Events.Take().Where(line => line.StartsWith(start, StringComparison.Ordinal))];

    [Fact]
    public void Values_are_named_in_order_and_written_alike_in_every_culture()
    {
        Start();
        var culture = CultureInfo.CurrentCulture;
        // German writes 2.5 with a comma, so a value formatted by the current culture would show
        // up here.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        AnalyticsHelper.LogEvent("values", 1, 2.5f, "x", null, true);
        AnalyticsHelper.LogEvent("zero", 0);
        CultureInfo.CurrentCulture = culture;
        Assert.Equal(["values v1=1 v2=2.5 v3=x v4= v5=True", "zero v1=0"], game.Events.Take());
    }

    [Fact]
    public void Names_are_cleaned_after_a_complaint_and_a_clash_sends_nothing()
    {
        Start();
        // A cleaned name goes to the end: "a-b" was added first but comes out as "a_b" after "c".
        // Its null value is written as empty.
        Assert.True(AnalyticsHelper.LogEvent("level up-1", ANALYTICS_TYPE.ALL, new EventParameters().Add("a-b", null).Add("c", 1.5)));
        // Once cleaned, both names would be "a_b". Below, SetValues makes a "v1" that is already
        // there. Neither event is sent, and each of the three calls leaves one error.
        Assert.False(AnalyticsHelper.LogEvent("clash", ANALYTICS_TYPE.ALL, new EventParameters().Add("a-b", "").Add("a_b", "")));
        AnalyticsHelper.LogEvent("twice", ANALYTICS_TYPE.ALL, new EventParameters().Add("v1", "").SetValues(1));
        Assert.Equal(["level_up_1 c=1.5 a_b="], game.Events.Take());
        Assert.Equal(3, game.TakeErrors().Count);
    }

    [Fact]
    public void Each_sender_of_the_mask_gets_a_copy_of_its_own_and_a_failing_one_stops_no_other()
    {
        Start();
        var got = new List<string>();
        foreach (var type in new[] { ANALYTICS_TYPE.APPSFLYER, ANALYTICS_TYPE.FIREBASE, ANALYTICS_TYPE.JAVELIN })
            Assert.True(AnalyticsHelper.AddSender(new Scribbler(type, got)));

        // A type can have one sender only, so the second of the same type is refused.
        Assert.False(AnalyticsHelper.AddSender(new Scribbler(ANALYTICS_TYPE.FIREBASE, [])));
        var parameters = new EventParameters().Add("a", "b").SetValues(null);
        // The default mask reaches FIREBASE and JAVELIN but not APPSFLYER. FIREBASE throws, and
        // JAVELIN must still get the event, without the "scribble" that FIREBASE wrote into its
        // copy.
        AnalyticsHelper.LogEvent("usual", Analytics.Constants.DEFAULT_ANALYTICS_TYPE, parameters);
        AnalyticsHelper.LogEvent("attributed", ANALYTICS_TYPE.APPSFLYER);
        Assert.Equal(["FIREBASE usual {\"a\":\"b\"}", "JAVELIN usual {\"a\":\"b\"}", "APPSFLYER attributed {}"], got);
        // SetValues(null) has added no name, and the writing of the senders has not come back to
        // the caller's parameters.
        Assert.Equal(["a"], parameters.dict.Keys);
        Assert.Contains("sender.AnalyticsType_failed", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void Where_consent_is_needed_nothing_flows_until_the_terms_are_agreed()
    {
        game.Play("phone DE", "consent ask", "until ConsentWorld");
        // Ends the asking without an agreement, so the app becomes ready while the terms are still
        // open. Events are then refused and user properties stay empty.
        CXConsentBehaviour.Instance.FinishConsent();
        game.Until(() => Platform.IsInitialized);
        game.Events.Take();
        Assert.False(AnalyticsHelper.LogEvent("early"));
        Assert.Equal("", game.Events.GetUserProperty("vid"));

        // Setting each answer logs an event and a user property. The terms come first, because
        // nothing flows without them.
        Platform.IsTOSAgreed = true;
        Platform.IsTargetingAdsAgreed = false;
        Assert.Equal(["TOS_Agreed v1=1", "Targeting_Ads_Agreed v1=0"], game.Events.Take());
        Assert.Equal(("True", "False"), (game.Events.GetUserProperty("agreed_tos"), game.Events.GetUserProperty("agreed_ad_targeting")));
    }

    [Fact]
    public void The_start_names_the_player_and_a_later_prefix_the_version_again()
    {
        Start();
        Profile.SetPrefix(".TEST");
        Assert.Equal([Profile.VID, Profile.InstallTimeStr, "1.0.0.TEST"], new[] { "vid", "it", "v" }.Select(game.Events.GetUserProperty));
    }

    [Fact]
    public void A_plug_in_that_does_not_start_is_reported()
    {
        // Does not use Start, because the failure must be set before the start and its report
        // would be discarded there.
        game.Host.BeforeStart = () => Phone.PlugInStarts = false;
        game.Play("wait 2");
        Assert.Equal(["TS_AsycTaskNotExist v1= v2="], Events("TS_"));
    }

    [Fact]
    public void Events_of_other_threads_wait_for_the_return_from_the_background()
    {
        Start();
        // The second event is logged only if the first was accepted. Both are held until "resume"
        // and then come in their order.
        Workers.Run(() => AnalyticsHelper.LogEvent("worker", "one") && AnalyticsHelper.LogEvent("worker", "two"));
        game.Play("wait 1", "pause");
        Assert.Empty(Events("worker"));
        game.Play("resume");
        Assert.Equal(["worker v1=one", "worker v1=two"], Events("worker"));
    }

    [Fact]
    public void A_session_ends_once_and_its_time_is_counted_once()
    {
        Start();
        // Only 100 and 50 seconds count, since the 500 lie in the background: 150 in all. The
        // restart after the second pause must not end that session again, so there are two events.
        game.Play("wait 100", "pause", "wait 500", "resume", "wait 50", "pause", "restart");
        Assert.Equal(2, Events("session ").Length);
        Assert.Equal(150, Preferences.Get("AccumSessionTime", 0f), .2);
        Assert.Equal((2, 2), (Profile.AccumSessionCount, Profile.DailySessionCount));

        game.Play("wait 7", "restart");
        // A restart without a pause ends the session too. Its 7 seconds join the 150, which gives
        // about 157 as the second value.
        Assert.Matches(@"^session v1=[67][.\d]* v2=15[67][.\d]* v3=\S+ v4=\S+ v5=60$", Assert.Single(Events("session ")));
    }

    [Theory]
    [InlineData(3, true, "enter_level3 v1=1|level_start level_name=A|cleared_level3 v1=1|level_end level_name=A")]
    [InlineData(2, false, "enter_level2 v1=1|level_start level_name=A|level_end level_name=A")]
    [InlineData(6, true, "level_start level_name=A|level_end level_name=A")]
    public void Only_the_first_five_levels_have_events_of_their_own(int level, bool cleared, string events)
    {
        Start();
        // Level 3 gets an enter and a cleared event, level 2 without success only the enter, and
        // level 6 neither. The end takes the level's name from the start.
        Assert.True(AnalyticsHelper.StartStageEvent("A", level) && AnalyticsHelper.EndStageEvent(cleared, level: level));
        Assert.Equal(events, string.Join('|', game.Events.Take()));
    }

    [Fact]
    public void A_second_start_and_an_end_without_a_start_are_refused()
    {
        Start();
        // The elements run in order: an end with nothing begun, a start, and a start while one is
        // running. The refused start sends no event, yet the later end bears its name, B.
        bool[] answers = [AnalyticsHelper.EndStageEvent(true), AnalyticsHelper.StartStageEvent("A"), AnalyticsHelper.StartStageEvent("B")];
        AnalyticsHelper.EndStageEvent(true);
        Assert.Equal([false, true, false], answers);
        Assert.Equal(["level_start level_name=A", "level_end level_name=B"], game.Events.Take());
        Assert.Equal(2, game.TakeErrors().Count);
    }

    [Fact]
    public void Items_and_account_deletions_come_ready_made()
    {
        Start();
        AnalyticsHelper.LogItemUse("coin", 75, 25, "Play", .01f);
        AnalyticsHelper.LogItemBuy("magic", 1, 3, "Shop", 2);
        AnalyticsHelper.LogAccountDeleteSucceed("secret");
        // The reason has 200 letters and is spread over three values of 64, so the last 8 are
        // dropped. The text given with a success does not appear in its event at all.
        AnalyticsHelper.LogAccountDeleteFailed(new string('a', 64) + new string('b', 64) + new string('c', 72));
        Assert.Equal(
        [
            "spend_virtual_currency virtual_currency_name=coin value=75",
            "TillMaster_Use v1=coin v2=75 v3=25 v4=initial v5=Play v6=0.01",
            "TillMaster_Buy v1=magic v2=1 v3=3 v4=initial v5=Shop v6=2",
            "account_deletion v1=success v2= v3= v4=",
            $"account_deletion v1=fail v2={new string('a', 64)} v3={new string('b', 64)} v4={new string('c', 64)}",
        ], game.Events.Take());
    }

    [Fact]
    public void On_apples_platform_the_events_of_a_quitting_game_come_at_the_next_start()
    {
        Start(() => Phone.Platform = RuntimePlatform.IOS);
        // Logs while the game is closing. On this platform the event is kept in the preferences,
        // so nothing is taken below until the next run.
        Run.MayQuit += () => !AnalyticsHelper.LogEvent(
            "last", ANALYTICS_TYPE.ALL, new EventParameters().Add("n", 1.5).SetValues("2026-01-02T03:04:05", 7));
        Assert.True(game.Host.Run.Close());
        Assert.Empty(game.Events.Take());

        game.Kill();
        var resent = game.Events.Take();
        // The kept event comes before the session event, with its types intact: the text that
        // looks like a date is unchanged, and 1.5 and 7 are still numbers.
        Assert.Equal("last n=1.5 v1=2026-01-02T03:04:05 v2=7", resent[0]);
        Assert.StartsWith("session ", resent[1]);
        Assert.False(Preferences.Has(BackupHandler.BACKUP_LOGS_OBJECT_KEY));
    }

    [Fact]
    public void A_backup_that_cannot_be_read_is_told_and_deleted()
    {
        // Broken JSON is in place before the start reads it. It must be reported once and deleted,
        // so that the next start does not meet it again.
        Start(() => Preferences.Set(BackupHandler.BACKUP_LOGS_OBJECT_KEY, "[{"));
        Assert.Contains("LoadBackupLogs_Failed", Assert.Single(game.TakeErrors()));
        Assert.False(Preferences.Has(BackupHandler.BACKUP_LOGS_OBJECT_KEY));
    }

    /// <summary>
    /// A name that is already there keeps its place and gets the new value, others are added after
    /// it, and the fragment stays last. In the second row, where "b" has no value, the old query is
    /// dropped whole.
    /// </summary>
    [Theory]
    [InlineData("https://a.test/p?a=1", "https://a.test/p?a=2&c=3")]
    [InlineData("https://a.test/p?z=1&b", "https://a.test/p?a=2&c=3")]
    [InlineData("https://a.test/p?c=1#end", "https://a.test/p?c=3&a=2#end")]
    public void Values_are_set_in_the_query_of_an_address(string before, string after) =>
        Assert.Equal(after, AnalyticsUtils.AddDict2Uri(before, new Dictionary<string, string> { ["a"] = "2", ["c"] = "3" }));

    /// <summary>
    /// The limit counts the marks too: nine letters become five and three underscores, which makes
    /// 8. Null becomes an empty text.
    /// </summary>
    [Theory]
    [InlineData("abcdefgh", "abcdefgh")]
    [InlineData("abcdefghi", "abcde___")]
    [InlineData(null, "")]
    public void Only_a_text_that_is_too_long_is_cut(string? text, string cut) => Assert.Equal(cut, AnalyticsUtils.TruncateText(text, 8));

    /// <summary>Writes into the parameters that it gets; the hosted one then fails.</summary>
    private sealed class Scribbler(ANALYTICS_TYPE type, List<string> got) : IAnalyticsSender
    {
        public ANALYTICS_TYPE AnalyticsType => type;

        public string GetUserProperty(string key) => "";
        public void SetUserProperty(string key, string? value) { }

        public void SendLog(string eventName, EventParameters eventParameters)
        {
            // Records the parameters before writing into them, so a "scribble" in the list could
            // only come from another sender.
            got.Add($"{type} {eventName} {eventParameters.ToJson()}");
            eventParameters.Add("scribble", 1);
            if (type == ANALYTICS_TYPE.FIREBASE)
                throw new InvalidAnalyticsSenderException("oops");
        }
    }
}
