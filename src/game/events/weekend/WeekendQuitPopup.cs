/*
 * Asks four questions with three views, all made once by Build. The two practice questions share a
 * view and differ in title, text and button, while giving up a ranked game and quitting by the
 * menu have views of their own. OnWillEnter chooses by the number it gets and updates the place
 * and the steps. Yes answers true, and every other button answers false.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Asks whether to end a weekend game. Opened with the number of the question. Closes with true for yes.</summary>
public sealed class WeekendQuitPopup : TZLPopupHandler
{
    /// <summary>The questions. "Give up" is asked when the time is over, and "quit" when the player leaves by the menu.</summary>
    public const int GiveUpPractice = 1, QuitPractice = 2, GiveUp = 3, Quit = 4;

    private SceneObject practiceView = null!, rankedView = null!, quitView = null!;
    private PracticeSteps steps = null!;
    private Ribbon tutorialTitleText = null!;
    private Text giveUpText = null!, quitText = null!, tutorialBtnText = null!, leagueOrderText = null!;

    public static void Layout(SceneObject root) => root.Add<WeekendQuitPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        // Without a number the views stay as they were. A number other than the four questions
        // hides all three views.
        if (param is not int type)
            return;

        (practiceView.Active, rankedView.Active, quitView.Active) = (type is GiveUpPractice or QuitPractice, type == GiveUp, type == Quit);
        (giveUpText.Owner.Active, quitText.Owner.Active) = (type == GiveUpPractice, type == QuitPractice);
        (tutorialTitleText.Value, tutorialBtnText.Value) = type == GiveUpPractice ? ("Don't Give Up!", "GIVE UP") : ("QUIT", "QUIT");
        // Place and steps are updated for each question, even if their view is hidden, so neither
        // can be out of date when shown.
        leagueOrderText.Value = WeekendScore.Place;
        steps.Refresh();
    }

    /// <summary>
    /// The sheets' close buttons and "No" both come here, so closing counts as no.
    /// </summary>
    protected override void OnClose() => Answer(false);

    private void Build()
    {
        const string Loss = "You will lose your tutorial reward.\n";
        var form = VeiledForm();

        practiceView = form.Layer("Practice");
        tutorialTitleText = Sheet(practiceView, 250, 822, "Don't Give Up!").Title;
        steps = new PracticeSteps(practiceView);
        // This text and the next lie at the same spot, so OnWillEnter must show only one of them.
        giveUpText = practiceView.Lines("Question", Loss + "{Do you really want to give up?}", 26).Put(360, 588);
        quitText = practiceView.Lines("Question", Loss + "{Do you really want to quit the tutorial?}", 26).Fit(496).Put(360, 588);
        // The label is kept because it changes with the question; the other two views have a fixed
        // "Yes".
        tutorialBtnText = Answers(practiceView, 740).Label;

        rankedView = form.Layer("GiveUp");
        Sheet(rankedView, 250, 772, "Give up?");
        rankedView.Fox("sad", 220).Put(220, 600);
        rankedView.Note("Caption", "Your place", 24).Put(436, 438);
        leagueOrderText = rankedView.Text("Place", "", 78).Put(436, 500);
        Answers(rankedView, 690);

        quitView = form.Layer("Quit");
        Sheet(quitView, 480, 818, "Quit?", fox: "sad");
        quitView.Lines("Question", "This game will end.\n{Do you really want to quit?}", 27).Put(360, 612);
        Answers(quitView, 736);
        // The quit view alone stays active until OnWillEnter gets a number.
        practiceView.Active = rankedView.Active = false;
    }

    private PopupPanel Sheet(SceneObject view, float top, float bottom, string title, string? fox = null)
    {
        var panel = view.Popup(top, bottom, title, Tone.Sky, fox: fox);
        panel.Close!.OnClick(OnClose);
        return panel;
    }

    /// <returns>The button for yes.</returns>
    private TextButton Answers(SceneObject view, float y)
    {
        view.TextButton("No", "No", Tone.Leaf, 240, 92).Put(232, y).OnClick(OnClose);
        return view.TextButton("Yes", "Yes", Tone.Coral, 240, 92).Put(488, y).OnClick(() => Answer(true));
    }
}
