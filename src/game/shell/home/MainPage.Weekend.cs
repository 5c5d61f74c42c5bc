/*
 * Decides when the home page shows the weekend button, when the weekend popup opens, and when a
 * finished week's result is shown. SetWeekendButton hides the button and starts ShowWeekendButton,
 * which reveals it once the server's time and the services' check allow. Both routes to the popup
 * pass through WaitRankingInfo and end in PlayWeekendIfChosen. The bounds of the player's week lie
 * in the preferences: CheckWeekendResultPopup compares them with the ranking's clock, and
 * JoinNewWeek moves them on. Waits for the server's time rely on serverTimeDeadline, so Init sets
 * it before it calls SetWeekendButton.
 */
using Lexiglade.Events;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using Q7RPlatform;
using Tessel;

namespace Lexiglade.Shell;

// The weekend game: its button, its popup, and its two checks in the chain.
public partial class MainPage
{
    /// <summary>
    /// Names the animation, so that StopBeckoning and OnWillLeave can kill it.
    /// </summary>
    private const string WeekendButtonAni = "WeekendButtonAni";
    private const string WeekendDayKey = "WEEKEND_LastDay";
    /// <summary>
    /// These keys belong to FirebaseRankingDate, which stores dates under them too. Separate keys
    /// here would make the week check read stale bounds.
    /// </summary>
    private const string WeekStartKey = FirebaseRankingDate.WindowStartKey, WeekEndKey = FirebaseRankingDate.WindowEndKey;

    /// <summary>The index of a level in its chapter. A player who has come this far can play the weekend game.</summary>
    private const int PastTheGate = 6;

    // The reasons for which the weekend popups open.
    private const int WeekendTutorial = 0, WeekendLeague = 1, WeekendPlayed = 2, WeekendResult = 3;

    private SceneObject weekendButtonObjs = null!, weekendBannerObj = null!, weekendNameObj = null!;
    private Text weekendRankText = null!;
    private Look.Badge weekendTimeText = null!;

    /// <summary>Whether the player comes from a weekend game. The weekend popup then opens even if it is not due.</summary>
    private bool isWeekendPlayPopup;

    /// <summary>
    /// WeekendResult is not among these answers; ShowWeekendResult passes it by hand. A best score
    /// below zero means that no score is stored yet.
    /// </summary>
    private static int WeekendType =>
        !Progress.isClearWeekend ? WeekendTutorial : Progress.weekendBestScore < 0 ? WeekendLeague : WeekendPlayed;

    private static bool ShouldBeckon => Preferences.Get(FirebaseRanking.BeckonedKey, 0) == 0;

    /// <summary>Locks the screen until the ranking's rows are there, cannot come, or have taken too long.</summary>
    public static IEnumerator<Wait> WaitRankingInfo(int type, Action? onComplete, Action? onError)
    {
        // The lock is lifted even if the routine is disposed in mid-wait. The callbacks stand
        // outside the block, so a popup opens only after the unlock.
        try
        {
            Scene.Lock(enableCurtain: true);
            if (type != WeekendTutorial)
                Director.Instance.InitFirebaseDatabase();

            // The tutorial passes at once, because HasRanking asks no rows of it. After a failure
            // or a time-out, HasRanking is asked again and picks the callback.
            yield return LockOut.Until(() => HasRanking(type) || !AreHostedServicesReady());
        }
        finally
        {
            Scene.Unlock();
        }

        (HasRanking(type) ? onComplete : onError)?.Invoke();
    }

    /// <summary>
    /// An initialized ranking with no rows counts as missing, so it leads to onError.
    /// </summary>
    private static bool HasRanking(int type) =>
        type == WeekendTutorial || (FirebaseRanking.Initialized && FirebaseRanking.rankingInfos.Count > 0);

    /// <summary>Whether the hosted services work. Returns true while their own check is still running.</summary>
    private static bool AreHostedServicesReady()
    {
        if (!FirebaseInitializer.FinishedCheckFirebase)
        {
            // WaitRankingInfo polls this method, and without these two tests each poll could start
            // the database again.
            if (!FirebaseRanking.GroupInitializing && !Director.Instance.isInitDatabaseRunning)
                Director.Instance.InitFirebaseDatabase();

            // Callers may go on with this provisional answer, but must still test HasRanking or
            // the finished check before they rely on the services.
            return true;
        }

        if (!FirebaseInitializer.CheckAndFixedFirebase)
            Debugger.Verbose("MainPage :: the hosted services are not available");

        return FirebaseInitializer.CheckAndFixedFirebase;
    }

    private static void LogWeekendPopup(string opener) =>
        SendLog("PictoSprint_Popup_Impression", "popup", Progress.isClearWeekend ? "league" : "tutorial", opener);

    /// <summary>
    /// The reset comes first, because the index read after it determines both dates. Once they are
    /// stored, the result check stays quiet while the clock is between them.
    /// </summary>
    private static void JoinNewWeek()
    {
        FirebaseRanking.ResetRankingIndex();
        int week = FirebaseRanking.GetRankingIndex();
        Preferences.SetDate(WeekEndKey, FirebaseRankingDate.GetRankingEndTime(week));
        Preferences.SetDate(WeekStartKey, FirebaseRankingDate.GetRankingStartTime(week));
    }

    /// <summary>
    /// Any result but true, null included, leaves the player on the page. Until the tutorial is
    /// cleared this plays level 0 of pack 0, and afterwards level 1.
    /// </summary>
    private static void PlayWeekendIfChosen(object? result)
    {
        if (result is true)
            PlayPage.ChangeTo(0, Progress.isClearWeekend ? 1 : 0, GAME_MODE.WEEKEND);
    }

    private IEnumerator<Wait> CheckWeekendResultPopup()
    {
        if (!IsOnline || !AreHostedServicesReady())
            yield break;

        yield return WaitForServerTime();
        yield return Wait.Until(() => MayOpen);
        if (!HasServerTime)
            yield break;

        int week = FirebaseRanking.GetRankingIndex();
        // A negative index has no week whose result could be shown, so it is only reset.
        if (week < 0)
        {
            FirebaseRanking.ResetRankingIndex();
            SetWeekendButton();
            yield break;
        }

        // This call stores the bounds of the player's first week, which are read below.
        FirebaseRankingDate.GetRankingEndTime(week);
        var now = FirebaseRankingDate.GetRankingNow();
        // Both bounds are exclusive: a clock that stands exactly at the stored end already counts
        // the week as over.
        if (now > Preferences.GetDate(WeekStartKey) && now < Preferences.GetDate(WeekEndKey))
            yield break;

        // Only a week with a join key has a result to show. Without one, the player moves to the
        // new week with no popup.
        if (Preferences.Has(RoreZururo.GetRankingJoinKey(week)))
        {
            yield return Wait.For(ShowWeekendResult(week));
            yield break;
        }

        JoinNewWeek();
        SetWeekendButton();
    }

    private IEnumerator<Wait> ShowWeekendResult(int week)
    {
        Debugger.Log($"ShowRankingReward: {week}");
        yield return Wait.For(WaitRankingInfo(WeekendResult, null, null));
        // Leaving here skips JoinNewWeek, so the old bounds remain and a later check can try the
        // same result again.
        if (!HasRanking(WeekendResult))
            yield break;

        Debugger.Log("Show Weekend Result");
        yield return Wait.For(Collect(Open(nameof(WeekendResultPopup), closed: _ =>
        {
            SetWeekendButton();
            JoinNewWeek();
        })));
    }

    private IEnumerator<Wait> CheckWeekendPlayPopup()
    {
        if (WeekendEventMigrationHelper.IsShownNotice || !IsOnline || !AreHostedServicesReady())
            yield break;

        yield return WaitForServerTime();
        yield return Wait.Until(() => MayOpen);
        // Read after the waits, because they can take seconds. The callback below stores this same
        // day, even if the popup closes after midnight.
        var (type, today, director) = (WeekendType, ServerDay, Director.Instance);
        // Closing the popup stores the day, so DaysSince gives 0 for the rest of it and 1 on the
        // next.
        bool isDue = RoreZururo.CheckWeekendMode() && !director.isEmojiPopup && type != WeekendPlayed
            && DaysSince(WeekendDayKey, today) > 0;
        // Coming from a weekend game replaces isDue, but not the tests of the time. Only the
        // tutorial may open while IsValidServerTime is false.
        if (!HasServerTime || !(isWeekendPlayPopup || isDue) || (!ServerTime.Instance.IsValidServerTime && type != WeekendTutorial))
            yield break;

        StopBeckoning();
        yield return Wait.For(WaitRankingInfo(type, null, null));
        // While this flag stays set, isDue is false at later checks. A ranking that did not come
        // clears it.
        director.isEmojiPopup = HasRanking(type);
        if (!director.isEmojiPopup)
            yield break;

        LogWeekendPopup("auto");
        yield return Open(nameof(WeekendPopup), type, result =>
        {
            Preferences.SetDate(WeekendDayKey, today);
            PlayWeekendIfChosen(result);
        });

        if (ShouldBeckon)
            BeckonToWeekend();
    }

    private IEnumerator<Wait> OpenWeekendPopup()
    {
        if (WeekendEventMigrationHelper.IsShownNotice)
            yield break;

        // The weekend game is open once this level is cleared. A player this far into a chapter counts as having cleared it.
        if (Progress.currLevelIndex >= PastTheGate)
            Root.Data.packs[1].levels[0].SaveState(ProgressState.Cleared);

        int type = WeekendType;
        // The tutorial needs no ranking rows, so being offline does not stop it here.
        if (!IsOnline && type != WeekendTutorial)
        {
            TZLPopupManager.Show(nameof(SyncNetworkPopup), this, SyncNetworkPopup.TRYAGAIN_TYPE.INTERNET);
            yield break;
        }

        if (!AreHostedServicesReady())
        {
            weekendButtonObjs.Active = false;
            yield break;
        }

        StopBeckoning();
        // If the ranking fails, the button goes, and the cleared key lets it beckon again when it
        // next appears.
        yield return Wait.For(WaitRankingInfo(type, onComplete: () => Open(nameof(WeekendPopup), type, PlayWeekendIfChosen), onError: () =>
        {
            weekendButtonObjs.Active = false;
            Preferences.Set(FirebaseRanking.BeckonedKey, 0);
        }));
    }

    private void SetWeekendButton()
    {
        // Hidden first, so that each early exit, here or in ShowWeekendButton, leaves no button
        // behind.
        weekendButtonObjs.Active = false;
        if (WeekendEventMigrationHelper.IsShownNotice)
            return;

        int week = FirebaseRankingDate.GetRankingIndexByNow();
        // One bound past the season is enough: a week that starts within it but ends after it is
        // already over.
        bool isOver = WeekendEventMigrationHelper.IsOverSeason(FirebaseRankingDate.GetRankingStartTime(week))
            || WeekendEventMigrationHelper.IsOverSeason(FirebaseRankingDate.GetRankingEndTime(week));
        if (isOver)
        {
            // From here on this flag turns away the button, the popup and the beckoning.
            WeekendEventMigrationHelper.IsShownNotice = true;
            TZLPopupManager.Show(nameof(WeekendNoticePopup), this);
        }
        else
        {
            StartRoutine(ShowWeekendButton());
        }
    }

    private IEnumerator<Wait> ShowWeekendButton()
    {
        yield return WaitForServerTime();
        if (!HasServerTime)
            yield break;

        // Unlike the wait above, this one has no time limit; StopRoutines ends it when the player
        // leaves.
        yield return Wait.Until(() => FirebaseInitializer.FinishedCheckFirebase);
        bool isOpen = RoreZururo.CheckWeekendMode();
        Debugger.Assert(FirebaseInitializer.CheckAndFixedFirebase, $"The hosted services did not start. Weekend mode is open: {isOpen}");
        if (!FirebaseInitializer.CheckAndFixedFirebase || !isOpen)
            yield break;

        // Zero stands for no place yet: rank 12 turns the banner on and the name off, rank 0 the
        // reverse.
        int rank = Preferences.Get(Standings.PlaceKey, 0);
        weekendRankText.Value = $"<size=30>#<size=45>{rank}";
        (weekendBannerObj.Active, weekendNameObj.Active) = (rank != 0, rank == 0);
        weekendButtonObjs.Scaled(1).Active = true;
        ShowBanners();
        if (Preferences.Get(FirebaseRanking.PlayPopupKey, "NONE") == Done && ShouldBeckon)
            BeckonToWeekend();
    }

    private void SetWeekendTime() => weekendTimeText.Value = RoreZururo.GetLeftWeekendTime();

    private void BeckonToWeekend()
    {
        if (!WeekendEventMigrationHelper.IsShownNotice)
            Beckon(weekendButtonObjs, swings: 5, WeekendButtonAni);
    }

    private void StopBeckoning()
    {
        if (!ShouldBeckon)
            return;

        // Stored before the popup loads, so that the button does not beckon again on later visits.
        // The scale is reset because a killed animation can stop midway.
        Preferences.Set(FirebaseRanking.BeckonedKey, 1);
        Tweens.Kill(WeekendButtonAni);
        weekendButtonObjs.Scaled(1);
    }
}
