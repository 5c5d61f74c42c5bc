/*
 * Lays out samples of the plain controls on a device sheet, with two answers below them. Both ways
 * on lead to the same callback: Cancel closes the sheet and reports "cancelled", while OpenAnother
 * hands the callback to a new FormSheet and leaves this sheet open beneath it.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>A sheet with the other plain controls, from which a second sheet opens.</summary>
internal sealed class ControlsSheet(Action<string> done) : DeviceSheet
{
    public static void Layout(SceneObject page, ControlsSheet sheet)
    {
        // The rows below count from y, so they all move along when the header gets higher or
        // lower.
        float y = page.PlainSheet(256, "icon_help", "Plain controls", "For the device's sheets and the testers' tools").ContentTop;
        page.PlainTabs(y + 12, ("First", "First"), ("Second", "Second"), ("Third", "Third"));
        page.SwitchRow("Switch", y + 98, "A switch", on: true, "With a line below it");
        page.Rule(y + 148);
        page.SliderRow("Slider", y + 194, "A slider", 0, 10, 4, value => $"{value:0}");
        page.PlainWell("Well").Span(56, y + 244, 664, y + 320);
        page.PlainNote("Row", "A well that could unfold", 22).Put(80, y + 282);
        page.Chevron().Put(628, y + 282);
        page.PlainField("Low", "Low", 296, 48).Put(204, y + 370);
        page.PlainField("Off", "Off", 296, 48).Put(516, y + 370).Interactable = false;
        page.PlainField("Message", "Message", height: 220).Put(360, y + 570);

        var (cancel, more) = page.PlainAnswers("Cancel", "Another");
        cancel.OnClick(sheet.Cancel);
        more.OnClick(sheet.OpenAnother);
    }

    /// <summary>
    /// The report is passed to Close instead of being made here, which leaves its moment to the
    /// closing of the sheet.
    /// </summary>
    public override void Cancel() => Close(() => done("cancelled"));

    private void OpenAnother() => new FormSheet(done).Open();
}
