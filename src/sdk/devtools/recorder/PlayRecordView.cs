/*
 * Lets a tester name a sheet and start or stop recording through PlayRecordManager. The view keeps
 * no state of its own about the recording: Refresh reads IsActive after each click and whenever
 * the tab is enabled.
 */
using System.Globalization;
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>The cheat pad's tab that starts and stops the recording of plays.</summary>
public sealed class PlayRecordView : CheatPadView
{
    private PlainField sheetName = null!;
    private PlainButton startButton = null!, stopButton = null!;

    public override float Foot => 520;

    public static void Layout(SceneObject page)
    {
        var view = page.Add<PlayRecordView>();
        view.sheetName = page.PlainField("SheetName", "Sheet name", height: 64).Put(360, 340);
        (view.stopButton, view.startButton) = page.PlainAnswers("Stop", "Start", 444);
        view.stopButton.OnClick(view.OnClickStopRecord);
        view.startButton.OnClick(view.OnClickStartRecord);
    }

    public void OnClickStartRecord()
    {
        // StartRecord sets IsActive before it waits for any request, so the Refresh below already
        // sees the recording as running.
        PlayRecordManager.Instance.StartRecord(sheetName.Value);
        Refresh();
    }

    public void OnClickStopRecord()
    {
        PlayRecordManager.Instance.StopRecord();
        Refresh();
    }

    /// <summary>
    /// Proposes the product name without spaces, a colon and the current day, so "Word Game" gives
    /// a name that begins with "WordGame:".
    /// </summary>
    protected override void OnCreated() => sheetName.Value =
        string.Create(CultureInfo.InvariantCulture, $"{Run.Outside.Facts.ProductName.Replace(" ", "")}:{Run.Clock.Now:yyyy-MM-dd}");

    protected override void OnEnabled() => Refresh();

    private void Refresh()
    {
        // Stop is usable only during a recording. Start and the name field are the reverse, so the
        // name cannot be edited while rows go to that sheet.
        stopButton.Interactable = PlayRecordManager.Instance.IsActive;
        sheetName.Interactable = startButton.Interactable = !stopButton.Interactable;
    }
}
