/*
 * Lays out the solver tab and wires its controls. Local functions build the repeated kinds of row
 * and attach the elements that store their values under a key. The fields it fills on the view are
 * the ones that the other half of the class saves, locks and reads for a run.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

public partial class SolverView
{
    public static void Layout(SceneObject page)
    {
        var view = page.Add<SolverView>();
        var date = Field("Date", "Date", 204, 340);
        var jobNumber = Field("JobNumber", "Job number", 516, 340);
        view.customLabel = Kept(Field("Label", "Label", 204, 452), "SolverCustomLabel");
        view.operatorName = Kept(Field("Operator", "Operator", 516, 452), "SolverOperatorName");
        page.PlainWell("SheetWell", corner: 18).Span(56, 504, 664, 560);
        page.PlainNote("SheetCaption", "Sheet").Put(76, 532);
        var sheetName = page.Text("SheetName", "", 24, Palette.Forest, TextAlign.Left).Fit(500).Put(148, 532);
        sheetName.Tags = false;
        // Comes after the four fields and the label, because the handler takes them in its
        // constructor and subscribes to them when it is created.
        view.sheetNameHandler = page.Add(new SheetNameHandler(sheetName, date, jobNumber, view.customLabel, view.operatorName));
        page.Rule(584);

        view.levels = Kept(Field("Levels", "Levels", 204, 668), "SolverLevels");
        // Takes away the fault mark, set by OnClickSolve for a backward range, as soon as the text
        // changes.
        view.levels.inputField.Changed += _ => view.levels.inputField.Fault = false;
        view.playCountText = Kept(Field("PlayCount", "Play count", 516, 668), "SolverPlayCount");
        // The play count for a first use, until a stored text replaces it.
        view.playCountText.Text = "1";

        var rows = page.Layer("Switches");
        // Covers the two switches and two sliders made from rows, so Refresh can dim them together
        // during a run.
        view.switches = rows.Add<CanvasGroup>();
        view.advanceAfterWinning = Switch("AdvanceAfterWinning", 752, "Advance after winning");
        view.randomMode = Switch("RandomMode", 824, "Random mode");
        view.randomModeCount = CheatPadSliderField.Row(rows, "RandomCount", 896, "Random count", 1, 50, 10, isInteger: true);
        view.allowedMoveMultiplier =
            CheatPadSliderField.Row(rows, "MoveMultiplier", 968, "Move multiplier", 1, 5, SolverSetting.DefaultMoveMultiplier);
        (view.randomModeCount.key, view.allowedMoveMultiplier.key) = ("SolverRandomCount", "SolverMoveMultiplier");
        // Sits on the page rather than in rows, and is not among the view's elements. It therefore
        // stays usable and undimmed during a run, and OnClickSolve does not save it.
        var timeScale = CheatPadSliderField.Row(page, "TimeScale", 1040, "Time scale", .1f, 10, 1);
        // Reads the field's value instead of the event's argument. Row subscribed the rounding
        // first, so a raw 2.34 already reads as 2.3 here.
        timeScale.slider.Changed += _ => OnChangedTimeScale(timeScale.Value);

        (view.stopButton, view.solveButton) = page.PlainAnswers("Stop", "Solve", LowestFoot - 76);
        view.stopButton.OnClick(view.OnClickStop);
        view.solveButton.OnClick(view.OnClickSolve);

        PlainField Field(string name, string caption, float x, float y) => page.PlainField(name, caption, 296, 64).Put(x, y);
        static CheatPadInputField Kept(PlainField field, string key) => field.Owner.Add(new CheatPadInputField(field) { key = key });

        CheatPadToggle Switch(string name, float y, string caption)
        {
            var toggle = rows.SwitchRow(name, y, caption);
            // Builds the key from the row's name, so RandomMode is stored as SolverRandomMode.
            // Renaming a row loses its stored state.
            return toggle.Owner.Add(new CheatPadToggle(toggle) { key = $"Solver{name}" });
        }
    }
}
