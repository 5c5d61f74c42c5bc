/*
 * Plays the hosted services around a start of the game: analytics, push messages, consent and the
 * social kit. Commands such as "hosted down" choose how the services behave, and Calls records
 * what reached them. Most of the tests restart the game to tell work done at each start from work
 * done once or once a day.
 */
using Lexiglade.Device;
using Q7RPlatform;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Lexiglade.Tests;

public sealed class HostedStartTests
{
    [Theory]
    [InlineData("ok", "property first=1,queued,late")]
    [InlineData("down", "")]
    [InlineData("fail", "")]
    public void Work_waits_for_the_check_behind_the_user_properties_and_is_dropped_when_that_fails(string mode, string done)
    {
        // Prepare leaves the start to the script, so the work below can be handed in before the
        // check has finished.
        using var game = Game.Prepare();
        game.Play($"hosted {mode}", "start");
        FirebaseInitializer.InvokeWithInitSafety(() => Calls.Note("hosted", "queued"));
        FirebaseInitializer.SetUserPropertyWithInitSafety("first", "1");
        game.Until(() => FirebaseInitializer.FinishedCheckFirebase);
        FirebaseInitializer.InvokeWithInitSafety(() => Calls.Note("hosted", "late"));

        // The property was set after the first work was queued but must arrive before it. When the
        // check ends badly, the queued work is dropped, and so is work handed in afterwards.
        Assert.Equal(done, string.Join(',', Calls.Of("hosted").Where(call => call is "queued" or "late" or "property first=1")));
    }

    [Fact]
    public void The_operators_push_reaches_the_running_game_and_only_once()
    {
        using var game = Game.StartReturning();
        game.Play($"server push {FirebaseInitializer.FirebaseDeviceToken} News \"A new chapter\"", "wait 2");
        Assert.Equal(("News", "A new chapter"), (Alerts.Top?.Title, Alerts.Top?.Message));

        // A restart with time to settle shows that the message already answered is not delivered
        // again.
        game.Play("alert OK", "wait 1", "restart", "wait 5");
        Assert.Null(Alerts.Top);
    }

    /// <summary>
    /// The first run sends the token on 10 March. A restart that evening sends nothing, one after
    /// midnight sends once even when the hosted services are down, and another server gets it on
    /// the same day.
    /// </summary>
    [Theory]
    [InlineData("2026-03-10T23:00", "ok", ServerAddress.Home, 0)]
    [InlineData("2026-03-11T00:10", "ok", ServerAddress.Home, 1)]
    [InlineData("2026-03-11T00:10", "down", ServerAddress.Home, 1)]
    [InlineData("2026-03-10T23:00", "ok", "https://friends.test", 1)]
    public void The_push_token_is_sent_once_a_day_and_when_it_is_new_to_the_server(string again, string mode, string server, int sent)
    {
        using var game = Game.StartReturning(at: "2026-03-10T12:00");
        game.Wait(3);
        // The tuple is evaluated from left to right, so the second call goes back to the home
        // server at the same hour and must send nothing, as that server already has the token.
        Assert.Equal((sent, 0), (SentAfterRestart(server), SentAfterRestart(ServerAddress.Home)));

        int SentAfterRestart(string address)
        {
            // Events of the earlier run are taken out first, so only those after the restart are
            // counted.
            game.Events.Take();
            game.Play($"hosted {mode}");
            game.Outside.Arguments = address == ServerAddress.Home ? [] : [ServerAddress.Option, address];
            game.Restart(again);
            game.Wait(3);
            return game.Events.Take().Count(line => line.StartsWith("devicetoken", StringComparison.Ordinal));
        }
    }

    /// <summary>
    /// Android asks for the notification permission at run time from API level 33 on.
    /// </summary>
    [Theory]
    [InlineData(32, false)]
    [InlineData(33, true)]
    public void Newer_phones_are_asked_for_notifications(int level, bool isAsked)
    {
        const string Permission = "android.permission.POST_NOTIFICATIONS";
        // The level and the unasked permission must be in place before the start, because the
        // asking happens during it.
        using var game = Game.StartReturning(before: () =>
        {
            Phone.ApiLevel = level;
            Permissions.Set(Permission, Permissions.NotAsked);
        });
        Assert.Equal((isAsked, isAsked), (Permissions.Get(Permission) == Permissions.Granted, Preferences.Has("checked_noti_permission")));
    }

    [Theory]
    [InlineData("DE", UmpStatusType.Rejected, 1, 4)]
    [InlineData("US", UmpStatusType.NotRequired, 0, 0)]
    public void The_analytics_follow_the_consents_only_where_those_are_asked(string country, UmpStatusType form, int offs, int denied)
    {
        using var game = Game.StartReturning(before: () => (Phone.Country, Platform.IsTOSAgreed) = (country, true));
        Platform.IsTargetingAdsAgreed = false;
        // The consent form's answer is raised by hand, after ads were refused. In Germany this
        // turns collection off once and denies four consents; in the US nothing is sent.
        UmpHelper.OnChangeConsent!(new UmpResult(form, ""));

        string[] calls = Calls.Of("hosted");
        Assert.Equal((offs, denied), (calls.Count(call => call == "collection off"), calls.Count(call => call.EndsWith("=denied"))));
    }

    [Fact]
    public void The_social_kit_is_activated_at_each_start_and_limited_at_the_first_only()
    {
        using var game = Game.StartReturning();
        Assert.Contains("options LDU 0 0", Calls.Of("social"));
        game.Restart();
        game.UntilFirstPage();
        // The record begins anew with the restart: the options noted before are gone, and exactly
        // one activation is found.
        Assert.DoesNotContain("options LDU 0 0", Calls.Of("social"));
        Assert.Single(Calls.Of("social"), "activate");
    }
}
