/*
 * Runs the daily puzzle's button, which shows the local date and leads to that day's puzzle or to
 * the calendar. CheckTutorial is a step of the popup chain: it moves the button itself into the
 * hint's layer and waits until EndTutorial has put it back and hidden the layer. Months and days
 * count from zero in the puzzle data and for PlayPage, but from one in dates and in the calendar's
 * answer.
 */
using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;

namespace Lexiglade.Shell;

// The daily puzzle's button, and the hint that introduces it once.
public partial class MainPage
{
    private const string DailyTutorialKey = "DAILYPUZZLE_TUTORIAL_STATE";
    private const string TutorialButtonAni = "Tutorial_ButtonAni";

    private SceneObject dailyButton = null!, dailyPuzzleIcon = null!, uiTutorialObj = null!, uiTutorialPopupObj = null!;
    private Text dateText = null!;
    /// <summary>
    /// Starts as 1 January of year 1, so the first call of ShowDate fills the label.
    /// </summary>
    private DateOnly shownDate;

    /// <summary>Whether the hint is shown. It covers the page, so the player cannot drag to another tab.</summary>
    internal bool IsTutorialShown => uiTutorialObj.Active;

    private void SetDailyButton()
    {
        dailyButton.Active = RoreZururo.CheckDailyPuzzle();
        ShowDate();
    }

    private void ShowDate()
    {
        if (shownDate == Run.Clock.LocalDate)
            return;

        shownDate = Run.Clock.LocalDate;
        // The quotes make the dot and the space literal: 5 March becomes "Mar. 5", with English
        // month names in every locale.
        dateText.Value = shownDate.ToString("MMM'. 'd", CultureInfo.InvariantCulture);
    }

    private void OpenDailyPuzzle()
    {
        EndTutorial();

        // The game may have been running since last year.
        RoreZururo.InitDailyPuzzleData();
        var today = Run.Clock.LocalDate;
        // A missing month or day gives null instead of an exception. 5 March reads
        // daily[2].levels[4].
        var puzzle = Root.Data.daily.ElementAtOrDefault(today.Month - 1)?.levels.ElementAtOrDefault(today.Day - 1);

        // Content may lack a day, such as 29 February: the calendar still offers the others.
        if (puzzle is null or { record.state: ProgressState.Cleared })
            OpenCalendar(null);
        else
            PlayPage.ChangeTo(today.Month - 1, today.Day - 1, GAME_MODE.DAILY);
    }

    private Task<object?> OpenCalendar(string? param) => Open(nameof(DailyPuzzlePopup), param, result =>
    {
        // The calendar answers with a boxed month and day, so {3, 5} opens puzzle (2, 4). Another
        // result leaves the player on this page.
        if (result is object[] and [int month, int day])
            PlayPage.ChangeTo(month - 1, day - 1, GAME_MODE.DAILY);
    });

    private IEnumerator<Wait> CheckTutorial()
    {
        if (!RoreZururo.CheckDailyPuzzle() || !IsReady(DailyTutorialKey))
            yield break;

        // Stored before the hint appears, so it does not come back even if the game ends while it
        // is open.
        Preferences.Set(DailyTutorialKey, Done);
        dailyButton.SetParent(uiTutorialObj, keepPlace: true);
        dailyButton.TweenScale(1.05f, .5).LoopsWhileAwake(LoopKind.BackAndForth).Id(TutorialButtonAni);
        uiTutorialObj.Active = true;
        uiTutorialPopupObj.PopIn();
        yield return Wait.Until(() => !IsTutorialShown);
    }

    private void InitTutorial()
    {
        Debugger.Log("MainPage Starts InitTutorial");
        EndTutorial();
    }

    private void EndTutorial()
    {
        if (!IsTutorialShown)
            return;

        // Stop the endless tween before the scale is reset, or it would go on changing the scale.
        Tweens.Kill(TutorialButtonAni);
        dailyButton.SetParent(playButton.Owner.Parent);
        dailyButton.Scaled(1);
        // This ends the wait in CheckTutorial, and the chain goes on.
        uiTutorialObj.Active = false;
    }
}
