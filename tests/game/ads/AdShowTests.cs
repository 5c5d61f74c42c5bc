/*
 * Follows single ads from the request to the result under a working, failing, stale or silent
 * network. A test starts a game, sets the trouble, asks for a card or a video and moves game time
 * on, while the returned list collects the results, so a list of exactly one proves a single
 * answer. LeaveSheet then brings the show to its end, and AssertAllIsFree checks that lock, sound
 * and recovery point are released and that another ad can follow; it has to come last, because it
 * empties the events and errors it reads.
 */
using Corvella.Promotion;
using Lexiglade.Device;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Promotion;
using static Lexiglade.Tests.Ads.AdStage;

namespace Lexiglade.Tests.Ads;

/// <summary>One ad from its lock to its end, whatever the network does. Its caller gets one result, and the next ad can follow.</summary>
public sealed class AdShowTests
{
    /// <summary>
    /// The result and the logged moments are separate. A plain close gives CLOSED but ends in
    /// "fail", and only a tap on the fox ends in "success". A silent network logs no ending, yet
    /// the caller still hears CLOSED.
    /// </summary>
    [Theory]
    [InlineData(AdTrouble.Ok, false, Interstitial.Result.CLOSED, "chance delay fail")]
    [InlineData(AdTrouble.Ok, true, Interstitial.Result.CLICKED, "chance delay success")]
    [InlineData(AdTrouble.Fail, false, Interstitial.Result.SHOW_FAILED, "chance fail")]
    [InlineData(AdTrouble.Stale, false, Interstitial.Result.NOT_LOADED, "chance")]
    [InlineData(AdTrouble.Silent, false, Interstitial.Result.CLOSED, "chance delay")]
    public void A_card_ends_once_and_leaves_nothing_behind(AdTrouble trouble, bool tapsFox, Interstitial.Result result, string moments)
    {
        using var game = Start();
        Trouble(trouble);
        var heard = AskCard();
        // At 0.9 seconds the screen is already locked though no sheet is open. By 1.4 seconds the
        // card is up where the network shows one, so the fox can be tapped.
        game.Wait(.9);
        Assert.Equal((true, null), (ScreenLock.IsLock, Sheets.Top));
        game.Wait(.5);
        if (tapsFox)
            game.Play("tap AdCard/Fox");

        LeaveSheet(game, trouble);
        Assert.Equal([result], heard);
        AssertAllIsFree(game, moments, complaints: trouble == AdTrouble.Stale ? 1 : 0);
    }

    /// <summary>
    /// Closing after 1 + 28.5 = 29.5 seconds cancels, while 1 + 29 = 30 pays even though the
    /// moments still end in "fail". A silent network pays too, after only a second of watching.
    /// </summary>
    [Theory]
    [InlineData(AdTrouble.Ok, 10.2, 0, Video.Result.COMPLETE_SHOW, "chance delay success")]
    [InlineData(AdTrouble.Ok, 1, 28.5, Video.Result.USER_CANCELED, "chance delay fail")]
    [InlineData(AdTrouble.Ok, 1, 29, Video.Result.COMPLETE_SHOW, "chance delay fail")] // half a minute counts as watched
    [InlineData(AdTrouble.Fail, 1, 0, Video.Result.SHOW_FAILED, "chance fail")]
    [InlineData(AdTrouble.Stale, 1, 0, Video.Result.SHOW_FAILED, "chance")]
    [InlineData(AdTrouble.Silent, 1, 0, Video.Result.COMPLETE_SHOW, "chance delay")]
    public void A_video_ends_once_and_counts_only_when_it_pays(
        AdTrouble trouble, double watched, double away, Video.Result result, string moments)
    {
        using var game = Start();
        Trouble(trouble);
        var heard = AskVideo();
        game.Wait(watched);
        game.Idle(away);
        LeaveSheet(game, trouble);
        Assert.Equal([result], heard);
        Assert.Equal(result == Video.Result.COMPLETE_SHOW ? 1 : 0, Manager.VideoInst!.videoLimitManager.TodayVideoExposureCount);
        // A silent network costs one logged error for a video, whereas for a card it costs none.
        AssertAllIsFree(game, moments, complaints: trouble is AdTrouble.Stale or AdTrouble.Silent ? 1 : 0);
    }

    [Fact]
    public void Minimising_the_window_neither_cuts_a_riddle_short_nor_pays_it()
    {
        using var game = Start();
        var heard = AskVideo();
        // Watching adds up to 1 + 5 = 6 seconds, too little to solve the riddle. With the 15
        // minimised seconds it would be 21, so the unsolved state shows that they do not count.
        // The empty list shows that the return did not end the show.
        game.Play("wait 1", "pause", "wait 15", "resume", "wait 5");
        Assert.Equal((0, false), (heard.Count, ((AdRiddle)Sheets.Top!).IsSolved));
        game.Play("key escape", "wait 3");
        Assert.Equal([Video.Result.USER_CANCELED], heard);
    }

    [Fact]
    public void A_second_show_is_refused_while_the_first_is_open_and_from_within_its_answer()
    {
        using var game = Start();
        List<Interstitial.Result>? fromAnswer = null;
        // The card is asked for inside the video's own answer, where a new show is still refused.
        // The list stays null until that answer comes, so the later spread also proves that the
        // callback ran.
        Manager.ShowVideo("FreeCoin", _ => fromAnswer = AskCard());
        var (card, video) = (AskCard(), AskVideo());
        game.WatchRiddle();
        game.Wait(2);
        Assert.Equal([Video.Result.NOT_POSSIBLE_TO_SHOW], video);
        Assert.Equal([Interstitial.Result.NOT_POSSIBLE_TO_SHOW, Interstitial.Result.NOT_POSSIBLE_TO_SHOW], [.. card, .. fromAnswer!]);
        Assert.Equal((1, false), (Manager.ImpressionCount, ScreenLock.IsLock));
    }

    /// <summary>
    /// Counted from the end of the video, the zone is not due at 59.9 seconds and is due at 60.1.
    /// </summary>
    [Fact]
    public void A_zone_is_due_after_its_interval_unless_it_is_skipped()
    {
        using var game = Start();
        Assert.False(Manager.IsPossibleToShowInterstitial(Zone, isEnter: true));
        var heard = AskVideo();
        game.Play("wait .5", "key escape");
        game.Until(() => heard.Count > 0);
        game.Idle(59.9);
        Manager.SkipInterstitialOnce();
        Assert.False(IsDue());
        game.Idle(.2);
        // The check at 59.9 seconds did not use up the single skip. The first check at 60.1 does
        // and returns false, so the second returns true: asking can change the state.
        Assert.Equal((false, true), (IsDue(), IsDue()));
        Manager.SkipInterstitial(100_000);
        Assert.False(IsDue());
        // A long skip is lifted by setting a new one of 0.
        Manager.SkipInterstitial(0);
        Assert.True(IsDue());

        static bool IsDue() => Manager.IsPossibleToShowInterstitial(Zone, isEnter: false);
    }

    [Fact]
    public void A_return_brings_a_card_only_where_the_zones_say_so_and_not_after_a_video()
    {
        using var game = Start();
        // The long idle time rules out an interval as the reason, so the missing card is down to
        // there being no zone named "resume".
        game.Idle(2000);
        Assert.False(ReturnBringsCard());
        AdManager.Config!.zoneList!.Add(new InterstitialZone { Name = "resume", When = InterstitialZone.WHEN.IN });
        AskVideo();
        game.Play("wait .5", "key escape", "wait .5");
        // The calls run from left to right: the first return after the video is spared, and the
        // second brings the card.
        Assert.Equal((false, true), (ReturnBringsCard(), ReturnBringsCard()));

        bool ReturnBringsCard() => game.Play("pause", "resume", "wait 1.5") == "" && Sheets.Top is AdCard;
    }

    [Theory]
    [InlineData(5, 3, true)] // the limit was lowered
    [InlineData(3, 10, false)]
    public void The_cap_tells_its_own_listener_in_place_of_the_alert(int counted, int limit, bool isReached)
    {
        // Count, date and limit are stored before the manager starts. A count of 5 over a limit of
        // 3 is reported as 3, while 3 of 10 goes up to "4 of 10" once the video pays.
        using var game = Start(() =>
        {
            Preferences.Set(VideoLimitManager.TodayVideoExposureCountKey, counted);
            Preferences.Set(VideoLimitManager.LastVideoWatchedDateKey, "2026-03-10");
            Preferences.Set(AdManager.RewardDailyLimitKey, limit);
        });
        // One list takes the counts as well as the results, so it also checks their order: the
        // listener is told before the caller gets the result.
        List<object> heard = [];
        Manager.VideoInst!.videoLimitManager.OnVideoShowSuccess += (count, of) => heard.Add($"{count} of {of}");
        Manager.ShowVideo("FreeCoin", result => heard.Add(result), cap => heard.Add(cap.todayAdExposureCount));
        game.Play("wait 10.5", "alert", "expect no alert");
        Sheets.Top?.Cancel();
        game.Wait(.3);
        Assert.Equal(isReached ? [3, Video.Result.DAILY_LIMIT_REACHED] : ["4 of 10", Video.Result.COMPLETE_SHOW], heard);
    }

    /// <summary>
    /// A load of 2 seconds fits into the three seconds allowed, and one of 4 does not. The same
    /// timeout reaches the caller as LOAD_TIMEOUT for a video but as SHOW_FAILED for a card.
    /// </summary>
    [Theory]
    [InlineData(2, Video.Result.COMPLETE_SHOW, Interstitial.Result.CLOSED, 2)]
    [InlineData(4, Video.Result.LOAD_TIMEOUT, Interstitial.Result.SHOW_FAILED, 1)]
    public void Restricted_ads_load_when_asked_for_and_wait_three_seconds(
        int loadSeconds, Video.Result video, Interstitial.Result card, int impressions)
    {
        using var game = Start(() => AdManager.AdAllowedStatus = AdManager.AdAllowedType.RESTRICTED);
        game.Play($"ads slow {loadSeconds}", "ads", "expect not house-riddle", "expect not house-card");
        var videoHeard = AskVideo();
        // Leaves room for 2 seconds of loading and a riddle watched to its end, so the Cancel that
        // follows comes too late to count as giving up.
        game.Wait(13);
        Sheets.Top?.Cancel();
        game.Wait(.3);
        // Passes the 60 seconds a zone needs after a video; otherwise the card would be refused
        // before it tried to load.
        game.Idle(61);
        var cardHeard = AskCard();
        game.Wait(6);
        Sheets.Top?.Cancel();
        game.Wait(3);
        Assert.Equal((video, card), (Assert.Single(videoHeard), Assert.Single(cardHeard)));
        Assert.Equal((impressions, false), (Manager.ImpressionCount, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData("Ok", "True")]
    [InlineData("OK", "False")]
    [InlineData(null, "False")]
    public void The_checker_is_set_for_a_show_and_its_first_answer_is_logged(string? button, string logged)
    {
        using var game = Start();
        Manager.SetUseAdsChecker(true, "Still there?");
        // A limit of 0 is refused with an error and not passed on, so the native side below still
        // gets 60000.
        Manager.SetAdsCheckerVideoLimit(0);
        Assert.EndsWith("ms is must greater than 0", Assert.Single(game.TakeErrors()));
        AskVideo();
        // Keeps the text after the last dot of each call, so a description with a dot in it would
        // break the comparison. The listener is set last.
        Assert.Equal(
            ["setDescription(Still there?)", "ready()", "setDurationLimit(60000)", "setListener(listener)"],
            Calls.Of("ads").Where(call => call.StartsWith(AdsCheckerAndroid.NATIVE_CLASS_NAME)).Select(call => call.Split('.')[^1]));

        var listener = AdPlugIn.ListenerOf<INativeListener>("setListener");
        if (button != null)
            listener.alertButtonClicked(button);

        // The cancel is sent in each row. After a button it is a second answer and must not log
        // another line; without one it is the only answer and logs False.
        listener.alertButtonCanceled();
        Assert.Equal(
            $"AdsChecker v1={logged} v2=VIDEO v3=FreeCoin v4=house", Assert.Single(game.Events.Take(), e => e.StartsWith("AdsChecker")));
    }

    /// <summary>
    /// A reservation may end only the show it was made for. The card is closed by it, and closing
    /// the sheet afterwards must not answer again.
    /// </summary>
    [Fact]
    public void The_watchdog_closes_its_own_show_once_and_no_later_one()
    {
        using var game = Start();
        Manager.ReserveKillAds(45);
        var card = AskCard();
        game.Play("until AdCard");
        AdPlugIn.ListenerOf<AdsKillerAndroidJavaProxy>("reserveKillAds").complete();
        game.Step(2);
        Assert.Equal([Interstitial.Result.CLOSED], card);
        game.CloseCard();
        Assert.Single(card);

        Manager.ReserveKillAds(45);
        var first = AskVideo();
        game.Play("wait .5", "key escape", "wait .5");
        var second = AskVideo();
        Assert.EndsWith("already reserved kill ads", Assert.Single(game.TakeErrors()));
        // Completes a reservation while the second video is open. Only two native reservations
        // were made, for three shows, so this one must leave the second video unanswered and the
        // first with its own USER_CANCELED.
        AdPlugIn.ListenerOf<AdsKillerAndroidJavaProxy>("reserveKillAds").complete();
        game.Wait(.5);
        Assert.Equal((Video.Result.USER_CANCELED, 0), (Assert.Single(first), second.Count));
        Assert.Equal(2, Calls.Of("ads").Count(call => call.Contains("reserveKillAds(45,")));
    }

    /// <summary>
    /// Closes the open sheet, if there is one. A silent network never reports the end, so the show
    /// stays locked until the player returns to the game: still locked 1.8 seconds after the
    /// resume, and given up by 2.3.
    /// </summary>
    private static void LeaveSheet(Game game, AdTrouble trouble)
    {
        Sheets.Top?.Cancel();
        game.Wait(.3);
        if (trouble != AdTrouble.Silent)
            return;

        game.Play("wait 3", "pause", "resume", "wait 1.8");
        Assert.True(ScreenLock.IsLock);
        game.Wait(.5);
    }

    private static void AssertAllIsFree(Game game, string moments, int complaints)
    {
        var impressions = game.Events.Take().Where(line => line.StartsWith("impression "));
        // Splitting at blanks and equals signs puts the first value at index 2: "impression
        // v1=chance" gives impression, v1, chance.
        Assert.Equal(moments, string.Join(' ', impressions.Select(line => line.Split(' ', '=')[2])));
        // The impression count is 1 for a failed or stale show as well.
        Assert.Equal((1, false, false, null), (Manager.ImpressionCount, ScreenLock.IsLock, Audio.Hold, Platform.RecoverPoint));
        Assert.Equal(complaints, game.TakeErrors().Count);

        // With the network working again, 61 seconds are enough to load a new video and to pass
        // the zone's interval.
        game.Play("ads ok", "wait .3");
        game.Idle(61);
        Assert.True(Manager.VideoInst!.IsAvailable && Manager.IsPossibleToShowInterstitial(Zone, isEnter: false));
    }
}
