/*
 * Decides which side cards are visible, fills in their clocks and lays them out in two columns.
 * KeepBannersCurrent is the refresh: it goes through ShowMission when the mission's day has
 * passed, and otherwise straight to ShowBanners, where ShowMission ends too. ShowBanners places
 * the cards last, because the layout depends on which of them are active. SetEventButton only
 * switches its card, which gets its clock and place at the next ShowBanners.
 */
using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.QuestBook;

namespace Lexiglade.Shell;

// The cards to both sides of the fox: offers, the daily mission, the cloud save and the seasonal event.
public partial class MainPage
{
    private const string EventButtonAni = "EventButtonAni";
    private const float ColumnX = 250, FirstRowY = -170, RowPitch = 150, GapBelowWeekendButton = 30;

    private SceneObject bannerObjs = null!, dataSyncObj = null!, letterTiles = null!, dailyMissionProgress_max = null!;
    private SideCard starterObj = null!, weeklyObj = null!, wordMasterObj = null!, dailyMissionBanner = null!, eventButtonObj = null!;
    private ProgressBar dailyMissionProgress = null!;
    private Badge eventLabel = null!;

    private static QuestController Quest => DailyMissionQuestInstance.DailyQuestInstance;

    /// <summary>The event whose page the player can visit now. Halloween has no page of its own.</summary>
    private static EventInfo? RunningEvent =>
        EventManager.eventInfo is { playType: not EVENT_PLAY_TYPE.NONE, eventType: not EVENT_TYPE.HALLOWEEN } record
        && EventManager.CheckEvent() ? record : null;

    /// <summary>Whether the mission is from an earlier day. False while a popup is open, as that of the mission may still pay.</summary>
    private static bool IsMissionOver => DailyMissionQuestInstance.IsRegistered && DailyMissionQuestInstance.Mission.StartTime != ServerDay
        && Tessel.TZLPopupManager.CurrentPopup == null;

    private static bool OffersSync => Preferences.Get(DataSyncManager.UsedKey, 0) == 0 && !OrrinHelper.IsSocialLoggedIn;

    /// <summary>
    /// True while something with a remaining time is visible. The starter offer is left out,
    /// because ShowOffer gives it no clock.
    /// </summary>
    private bool ShowsClock => weeklyObj.Owner.Active || wordMasterObj.Owner.Active || dailyMissionBanner.Owner.Active
        || eventButtonObj.Owner.Active || weekendButtonObjs.Active;

    private static void LogMissionPopup(string opener) =>
        SendLog("Dailymission_Popup_Impression", opener, Quest.IsCompleted ? "complete" : "ongoing");

    /// <summary>Makes a button call for attention: it swells and shrinks, rests, and begins again.</summary>
    private static void Beckon(SceneObject button, int swings, string id)
    {
        // Ends an earlier call with this id, so that two sequences never scale the same button.
        Tweens.Kill(id);
        var call = new Sequence(button).Append(button.Scaled(1).TweenScale(1.05f, .2));
        // With two swings the scale goes 1.05, .95, 1.05 and back to 1, which takes .2 + .4 + .4 +
        // .2 = 1.2 seconds before the rest.
        for (int i = 0; i < swings; i++)
            call.Append(button.TweenScale(i % 2 == 0 ? .95f : 1.05f, .4));

        call.Append(button.TweenScale(1, .2)).Wait(5).LoopsWhileAwake().Id(id);
    }

    private void KeepBannersCurrent()
    {
        // With an expired session the cards stay as they are, and no new day is greeted.
        if (OrrinHelper.currentState == LoginState.SessionExpired)
            return;

        if (IsMissionOver)
            ShowMission();
        else
            ShowBanners();

        GreetNewDay();
    }

    private void ShowBanners()
    {
        ShowDate();
        ShowOffer();
        if (dailyMissionBanner.Owner.Active)
            SetMissionTime();

        if (eventButtonObj.Owner.Active)
            SetEventTime();

        if (weekendButtonObjs.Active)
            SetWeekendTime();

        PlaceBanners();
    }

    private void ShowOffer()
    {
        // At most one offer is shown, and the order is the priority: starter, then week, then word
        // master. Null hides all three.
        var offer = Sale.CheckStarterSale() ? starterObj
            : Sale.CheckWeekSale() ? weeklyObj
            : Sale.CheckWordMasterSale() ? wordMasterObj
            : null;
        foreach (var card in (ReadOnlySpan<SideCard>)[starterObj, weeklyObj, wordMasterObj])
            card.Owner.Active = card == offer;

        if (offer == weeklyObj)
            weeklyObj.Tag.Value = Sale.ClockOf(Sale.WeekendTimeLeft);
        else if (offer == wordMasterObj)
            wordMasterObj.Tag.Value = Sale.ClockOf(Sale.WordMasterTimeLeft);
    }

    private void PlaceBanners()
    {
        bool hasPlate = weekendButtonObjs.Active || rushButton.IsShown;
        letterTiles.Active = !hasPlate;
        // Moves all cards down together, by the weekend button's height plus 30, even if only
        // rushButton is shown.
        bannerObjs.At(0, hasPlate ? -(weekendButtonObjs.Size.Y + GapBelowWeekendButton) : 0);

        int place = 0;
        for (int i = 0; i < bannerObjs.Children.Count; i++)
        {
            if (bannerObjs.Children[i] is not { Active: true } card)
                continue;

            // Only active cards take a place, so later ones close the gap of a hidden one. The
            // third active card has place 2, hence row 1, column 0, and lands at (-250, -320); the
            // fourth lands at (250, -320).
            var (row, column) = Math.DivRem(place++, 2);
            card.At(column == 0 ? -ColumnX : ColumnX, FirstRowY - RowPitch * row);
        }
    }

    private IEnumerator<Wait> SetDailyMissionBanner()
    {
        yield return WaitForServerTime();
        // The wait can end without a server time; the mission card is then left untouched.
        if (HasServerTime)
            ShowMission();
    }

    private void ShowMission()
    {
        // Comes before the card reads the quest and the mission, so that the card shows their
        // state after this call.
        missionObj.KeepCurrent();
        dailyMissionBanner.Owner.Active = RoreZururo.CheckDailyMission() && !Quest.IsAllClaimed;
        dailyMissionBanner.Picture.Sprite = DailyMissionQuestInstance.Mark();
        dailyMissionProgress.Share = DailyMissionQuestInstance.Mission.GetCurrentRatio();
        dailyMissionProgress_max.Active = Quest.IsCompleted;
        // The mission card may have appeared or vanished, so the clocks and places of all cards
        // are set again.
        ShowBanners();
    }

    private void SetMissionTime()
    {
        dailyMissionBanner.Tag.Value = Quest.IsCompleted ? "Finished" : DailyMissionQuestInstance.TimeLeft;
        dailyMissionBanner.Tag.Tone = Quest.IsCompleted ? Tone.Leaf : Tone.Sky;
    }

    /// <summary>Ignores the result, because a player who closes the popup before the coins arrive has claimed them too.</summary>
    private void OnMissionClosed(object? result) => ShowMission();

    private void SetEventButton()
    {
        var running = RunningEvent;
        eventButtonObj.Owner.Active = running != null;
        if (running == null)
            return;

        // The running sequence must end before the scale is reset to 1, or it would go on changing
        // it.
        Tweens.Kill(EventButtonAni);
        eventButtonObj.Picture.Scaled(1).Sprite = SpriteManager.Instance.GetSprite(running.mainIcon);
        eventLabel.Tone = running.Tone;
        // The button beckons only while the stored last event is this one and its visited mark is
        // still 0. For any other stored event it stays still.
        bool isKnown = Preferences.Get(EventManager.LastSeenKey, -1) == (int)running.eventType;
        if (isKnown && Preferences.Get(EventManager.VisitedKey, 0) == 0)
            Beckon(eventButtonObj.Picture.Owner, swings: 2, EventButtonAni);
    }

    private void SetEventTime() => eventButtonObj.Tag.Value = EventManager.GetRemainDate("");
}
