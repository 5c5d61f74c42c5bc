/*
 * Collects the tab's inputs into a SolverSetting and hands it to SolverManager. Starting a run
 * saves the inputs first, then raises the job number and locks the controls. Refresh derives the
 * whole locked or unlocked look from Solver.IsActive, and OnLateUpdate calls it when a run ends
 * without a click.
 */
using System.Globalization;
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>The cheat pad's tab that sets up, starts and stops a run of the solver.</summary>
public sealed partial class SolverView : CheatPadView
{
    private const string JobNumberKey = "SolverJobNumber";
    private const float RestingOpacity = .4f;

    private SheetNameHandler sheetNameHandler = null!;
    private CheatPadInputField customLabel = null!, operatorName = null!, levels = null!, playCountText = null!;
    private CheatPadToggle randomMode = null!, advanceAfterWinning = null!;
    private CheatPadSliderField randomModeCount = null!, allowedMoveMultiplier = null!;
    private PlainButton solveButton = null!, stopButton = null!;
    private CanvasGroup switches = null!;
    private CheatPadElement[] elements = [];

    /// <summary>
    /// Lives in Preferences alone, so SheetNameHandler and this view share it without a reference.
    /// The first job is number 1.
    /// </summary>
    public static int JobNumber { get => Preferences.Get(JobNumberKey, 1); set => Preferences.Set(JobNumberKey, value); }

    private static SolverManager Solver => SolverManager.Instance;

    public void OnClickSolve()
    {
        // Saves before the start, so the inputs are kept even if the levels turn out to be wrong.
        foreach (var element in elements)
            element.Save();

        Preferences.Save();
        // Text that is no whole number counts as one play.
        int playCount = int.TryParse(playCountText.Text, CultureInfo.InvariantCulture, out int count) ? count : 1;
        try
        {
            Solver.StartSolver(new SolverSetting(
                sheetNameHandler.GetSheetName(), levels.Text, randomMode.IsOn, (int)randomModeCount.Value, advanceAfterWinning.IsOn,
                playCount, allowedMoveMultiplier.Value));
        }
        catch (FormatException error) when (!Solver.IsActive)
        {
            // A backward range, such as "7-3", ends here: the field is marked, and the job number
            // stays as it was because no run used it.
            Log.Warning(error.Message);
            levels.inputField.Fault = true;
            return;
        }

        JobNumber++;
        Refresh();
    }

    public void OnClickStop()
    {
        Solver.StopSolver();
        Refresh();
    }

    public static void OnChangedTimeScale(float timeScale) => Run.Clock.Scale = timeScale;

    protected override void OnCreated() => elements =
        [customLabel, operatorName, levels, randomMode, randomModeCount, advanceAfterWinning, playCountText, allowedMoveMultiplier];

    protected override void OnEnabled() => Refresh();

    // Fill the field only now, because its stored text loads after OnEnabled.
    protected override void OnLateUpdate()
    {
        // Waits until the field is not selected, so that a user who clears it to type something
        // else is not interrupted. With 120 levels the text becomes "1-120".
        if (levels.Text == "" && !levels.inputField.IsSelected)
            levels.Text = string.Create(CultureInfo.InvariantCulture, $"1-{Solver.GetLastLevelIndex()}");

        // The manager also ends a run by itself after the last level. The Stop button still shows
        // the old state then, and this difference triggers one Refresh instead of one in each
        // frame.
        if (stopButton.Interactable != Solver.IsActive)
            Refresh();
    }

    private void Refresh()
    {
        // Locks the inputs while a run is active, since the run works from the setting it was
        // given at the start.
        foreach (var element in elements)
            element.Interactable = !Solver.IsActive;

        (solveButton.Interactable, stopButton.Interactable) = (!Solver.IsActive, Solver.IsActive);
        switches.Opacity = Solver.IsActive ? RestingOpacity : 1;
    }
}
