using Lexiglade.Events;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;

namespace Lexiglade.Shell;

// The checks of the popup chain, in their order. Those of the daily puzzle and the weekend game are in the files of their buttons.
public partial class MainPage
{
    /// <summary>The server's day on which the mission's popup last opened by itself.</summary>
    public const string MissionDayKey = "DAILYMISSION_DAY";

    private const string Ready = "READY", Done = "DONE";
    private const int LevelForTeams = 24;

    /// <summary>Whether the weekend sale has been offered in this run.</summary>
    private bool isWeekendPopup;

    private static bool IsReady(string key) => Preferences.Get(key, Ready) == Ready;

    private IEnumerator<Wait> CoCheckCCMessages()
    {
        Debugger.Log("CoCheckCCMessages");
        while (CCCustomPopup.CheckCCCustomPopup())
        {
            yield return Wait.For(ShowIfDue(
                CCCustomPopup.CheckCCCustomPopup,
                () => Readied(nameof(CCCustomPopup)),
                () => OpenWithoutCoinBar(nameof(CCCustomPopup))));
            yield return Wait.EndOfFrame;
        }

        // A message may have given the player levels back.
        ShowLevel();
    }

    private IEnumerator<Wait> CheckSendReward() => GiveGift(nameof(SendRewardPopup), () => IsReady(SendRewardPopup.StateKey));

    private IEnumerator<Wait> CheckWelcomeback() =>
        GiveGift(nameof(WelcomeBackPopup), () => WelcomeBackPopup.IsDue && ServerTime.Instance.IsValidServerTime);

    private static void CheckInterstitialCount()
    {
        if (DaysSince("DAILYINTERSTITIAL_LastDay", Run.Clock.Now.Date) <= 0)
            return;

        Preferences.Set("DAILY_Interstitial", 0);
        Preferences.Set("DAILY_Interstitial_Check", 0);
    }

    private IEnumerator<Wait> CheckDailyReward()
    {
        CheckInterstitialCount();
        if (!IsOnline)
            yield break;

        yield return WaitForServerTime();
        yield return Wait.For(GiveGift(nameof(DailyRewardPopup), () => HasServerTime && DailyGift.IsDue(ServerDay), () =>
        {
            giftDay = ServerDay;
            RoreZururo.InitRewardAdCount();
        }));
    }

    private IEnumerator<Wait> CheckWeekendSale() => ShowIfDue(
        () => Sale.CheckWeekSale() && Director.Instance.mainSceneEnterCount > 1 && !isWeekendPopup,
        () => ReadiedOffer("WeekendBundle"),
        () =>
        {
            isWeekendPopup = true;
            SendLog("Weekend_Popup_Impression", "popup");
            Director.Instance.iapWhere = "popup";
            return Open(nameof(PurchasePopup), "WeekendBundle");
        });

    private static IEnumerator<Wait> CheckEvent()
    {
        // Reset the offer even while the event's levels are closed, because each event has its own offer.
        if (!EventManager.CheckEvent() || EventManager.GetPackIndex() == Preferences.Get(EventManager.LastSeenKey, -1))
            yield break;

        Preferences.Set(EventManager.LastSeenKey, EventManager.GetPackIndex());
        Preferences.Set(Sale.HolidayShownKey, 0);
    }

    private IEnumerator<Wait> CheckHolidaySale() => ShowIfDue(
        () => Sale.CheckHolidaySale() && Preferences.Get(Sale.HolidayShownKey, 0) == 0,
        () => ReadiedOffer("Holiday"),
        () => OpenWithoutCoinBar(nameof(PurchasePopup), "Holiday", _ =>
        {
            if (Preferences.Get(Sale.HolidayShownKey, 0) == 0)
                Preferences.Set(Sale.HolidayShownKey, 1);
        }));

    /// <summary>The limited offer has its place in the chain, but never opens by itself.</summary>
    private static IEnumerator<Wait> CheckSaleOfferPopup()
    {
        yield break;
    }

    private IEnumerator<Wait> CheckDailyMission()
    {
        yield return Wait.Seconds(.01);
        if (!IsOnline)
            yield break;

        yield return WaitForServerTime();
        yield return Wait.For(ShowIfDue(IsMissionDue, () => Readied(nameof(DailyMissionPopup)), () =>
        {
            missionObj.MarkShown();
            Preferences.SetDate(MissionDayKey, ServerDay);
            LogMissionPopup("popup");
            return OpenWithoutCoinBar(nameof(DailyMissionPopup), closed: OnMissionClosed);
        }));
    }

    private bool IsMissionDue()
    {
        if (!HasServerTime)
            return false;

        missionObj.KeepCurrent();

        // Read the date at every visit: one that a wrong clock has set ahead counts from its first reading.
        bool isNewDay = DaysSince(MissionDayKey, ServerDay) != 0;
        return !Quest.IsAllClaimed && (Quest.IsCompleted || (isNewDay && RoreZururo.CheckDailyMission()));
    }

    private IEnumerator<Wait> CheckTeamTutorialPopup()
    {
        if (CommonFunctions.GetMyLevel() < LevelForTeams || !coveyPage.IsTutorialDue)
            yield break;

        // A player who comes from another device may have a team, which is read as the teams start.
        if (IsOnline)
            yield return coveyPage.Initialize();

        yield return Wait.For(ShowIfDue(
            () => coveyPage.IsTutorialDue,
            () => Readied(nameof(CoveyTutorialPopup)),
            () => Open(nameof(CoveyTutorialPopup), closed: _ => coveyPage.EndTutorial())));
    }
}
