/*
 * Plays the scene in which newly collected units drop into the mission's bar. Build creates the
 * banner, the bar and the flying gain. OnWillEnter counts the kept units, puts the bar back to the
 * share the player saw last, and starts the Collect routine, which fills the bar to the reached
 * share, stores that as seen, clears the kept units and hides the popup. Both shares travel
 * through the stored keys of DailyMissionPlay, so the counting has to come before the routine
 * reads them.
 */
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Tessel;
using static Lexiglade.Rewards.DailyMissionQuestInstance;

namespace Lexiglade.Rewards;

/// <summary>Shows how much a won game adds to the daily mission, and closes by itself.</summary>
/// <remarks>Closes with "Complete" if the mission is complete, and otherwise with true.</remarks>
public sealed class CollectItemPopup : TZLPopupHandler
{
    public const string Complete = "Complete";

    /// <summary>
    /// Ten steps of .02 seconds make the bar fill in about .2 seconds.
    /// </summary>
    private const int FillSteps = 10;
    private const double FillStepSeconds = .02;

    private DailyMissionPlay missionObj = null!;
    private DailyMissionView view = null!;
    private Veil curtain = null!;
    private SceneObject bannerObj = null!, gain = null!, light = null!;
    private Image itemSprite = null!;
    private Text taskText = null!, countText = null!;

    public static void Layout(SceneObject root) => root.Add<CollectItemPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        // Only the first line names the task. The second one promises the prize.
        taskText.Value = (Mission.DescriptionText ?? "").Split('\n')[0];
        // Counting does not lower this number, because counted units stay kept until ClearKept
        // runs at the end of Collect.
        countText.Value = $"+{Preferences.Get(DailyMissionPlay.KeptItemsKey, 0)}";

        // Also counts what was collected in a game that was left before its end, because this popup shows that too.
        missionObj.CountKept();
        (itemSprite.Sprite, view.progressIconImage!.Sprite) = (Mark(), Mark("_small"));
        view.Show(Preferences.Get(DailyMissionPlay.ShownShareKey, 0f), Mission.InitialGoalCount);
        // Hides the check mark even if the count above has just completed the mission, so that the
        // player sees the bar fill first.
        view.ShowFull(false);
        foreach (var piece in (SceneObject[])[bannerObj, gain, light])
            piece.Scaled(0).KillTweens();

        StartRoutine(Collect());
    }

    private void Build()
    {
        curtain = Owner.Curtain(fadeSeconds: .12f);
        light = Owner.Rays(260).Put(360, 470).Owner;

        bannerObj = Owner.Sheet("Banner", corner: 36, lip: 8, shadow: .45f).Span(84, 604, 636, 816).Owner;
        bannerObj.Text("Title", "Daily mission", 28, align: TextAlign.Left).Put(124, 650);
        taskText = bannerObj.Note("Task", "", 23, Palette.Ink, TextAlign.Left).Fit(476).Put(124, 698);
        MissionClock.Make(bannerObj, 22, TextAlign.Right).Put(608, 650);
        view = DailyMissionView.Make(bannerObj, 456).Put(368, 760);
        // The view is handed over so that CountKept can add it as a listener; its OnAchieve stores
        // the share that Collect fills up to.
        missionObj = Owner.Add(new DailyMissionPlay(view));

        gain = Owner.Child("Gain");
        itemSprite = gain.Icon("Mark", "mission", 172).At(-60, -4).Turned(-8);
        countText = gain.Headline("Count", "", 78, TextAlign.Left).At(32, -4);
    }

    private IEnumerator<Wait> Collect()
    {
        // Must run before ClearKept, which sets the logged KeepCount to zero.
        Report();
        bannerObj.TweenScale(1, .3);
        yield return Wait.Seconds(.3);

        PlayGet();
        TZLSound.Play("clear_box_shake");
        yield return Wait.Seconds(.8);

        new Sequence(bannerObj)
            .Append(bannerObj.TweenScale(1.1f, .3).Ease(Ease.OutCubic))
            .Append(bannerObj.TweenScale(1, .3).Ease(Ease.OutCubic));
        TZLSound.Play("box_open");
        yield return Wait.Seconds(.5);

        // Starts from what the bar shows now. With a goal of 10, a move from .2 to .5 gives .23 at
        // step 1, labelled "2/10", and .5 at step 10, labelled "5/10".
        float from = view.progress!.Share, reached = Preferences.Get(DailyMissionPlay.ReachedShareKey, 0f);
        for (int step = 1; step <= FillSteps; step++)
        {
            view.Show(float.Lerp(from, reached, (float)step / FillSteps), Mission.InitialGoalCount);
            yield return Wait.Seconds(FillStepSeconds);
        }

        bool isComplete = DailyQuestInstance.IsCompleted;
        view.ShowFull(isComplete);
        // A complete mission stores 0, so that the next bar starts empty instead of full.
        Preferences.Set(DailyMissionPlay.ShownShareKey, isComplete ? 0 : reached);
        yield return Wait.Seconds(1.2);

        curtain.FadeTo(0, .3);
        bannerObj.TweenScale(0, .3);
        // Only the kept units are dropped here. The mission's progress already contains them.
        missionObj.ClearKept();
        yield return Wait.Seconds(.3);

        Hide(isComplete ? Complete : true);
        if (isComplete)
            WordCustomLogger.Instance.SendLog("Dailymission_Popup_Impression", "popup", "complete");
    }

    /// <summary>The mission's icon and the count jump up, and drop into the banner.</summary>
    private void PlayGet()
    {
        float top = gain.Put(360, 470).LocalPosition.Y;
        // The light lasts .25 + .5 + .25 = 1 second. The jump below takes .25 + .2 + .2 = .65
        // seconds, so the drop inserted at .7 follows it and also ends at 1 second.
        new Sequence(light).Append(light.TweenScale(1, .25)).Wait(.5).Append(light.TweenScale(0, .25));
        new Sequence(gain)
            .Append(gain.TweenScale(1, .25).Ease(Ease.OutBack))
            .Append(gain.TweenY(top + 36, .2))
            .Append(gain.TweenY(top, .2).Ease(Ease.InQuad))
            .Insert(.7, gain.TweenY(bannerObj.LocalPosition.Y, .3).Ease(Ease.InBack))
            .Insert(.7, gain.TweenScale(0, .3).Ease(Ease.InBack));
    }

    private static void Report()
    {
        var cursor = Root.Data.gameData.record;
        string stage = RoreZururo.gameMode == GAME_MODE.DAILY
            ? "DAILY"
            : RoreZururo.GetStageName(cursor.currPackIndex, cursor.currLevelIndex);
        WordCustomLogger.Instance.SendLog("Dailymission_collect",
            $"{ServerTimeRef.GetServerTime().DayOfWeek}", stage, Mission.KeepCount, $"{Mission.CollectCount}/{Mission.InitialGoalCount}");
    }
}
