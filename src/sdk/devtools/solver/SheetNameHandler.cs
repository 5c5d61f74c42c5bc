/*
 * Composes the sheet name anew whenever one of four input fields ends its edit, and once more a
 * frame after the tab is enabled. The text label holds the only copy of the result, which
 * SolverView reads when it starts a run.
 */
using System.Globalization;

namespace Lexiglade.Devtools;

/// <summary>Builds the name of a run's sheet from the date, the job number, the label and the operator.</summary>
public sealed class SheetNameHandler(
    Text sheetName, TextInput date, TextInput jobNumber, CheatPadInputField customLabel, CheatPadInputField operatorName) : Component
{
    public string GetSheetName() => sheetName.Value;

    /// <summary>
    /// A label "test" and an operator "bot" with job 12 give the date followed by
    /// "#12&amp;test@bot".
    /// </summary>
    public void OnEndEdit() => sheetName.Value = $"{date.Value}#{jobNumber.Value}&{customLabel.Text}@{operatorName.Text}";

    public void OnEndEditJobNumber()
    {
        // Text that is no whole number leaves the stored job number alone, but still appears in
        // the sheet name.
        if (int.TryParse(jobNumber.Value, CultureInfo.InvariantCulture, out int number))
            SolverView.JobNumber = number;

        OnEndEdit();
    }

    protected override void OnCreated()
    {
        date.Value = Run.Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        jobNumber.Ended += _ => OnEndEditJobNumber();
        foreach (var field in new[] { date, customLabel.inputField, operatorName.inputField })
            field.Ended += _ => OnEndEdit();
    }

    protected override void OnEnabled()
    {
        // Reads the number again on each enabling, because SolverView raises it after a start.
        jobNumber.Value = SolverView.JobNumber.ToString(CultureInfo.InvariantCulture);
        StartRoutine(ComposeOnceLoaded());
    }

    private IEnumerator<Wait> ComposeOnceLoaded()
    {
        // The label and operator load their stored texts after OnEnabled, so composing at once
        // would miss them.
        yield return Wait.NextFrame;
        OnEndEdit();
    }
}
