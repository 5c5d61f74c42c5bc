/*
 * Follows the device's alerts: when they change, ShowTop closes the screen on display and builds
 * one for the new top alert, if there is one. Buttons and keys only report to Alerts.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RPlatform.Core;

/// <summary>Shows the device's top alert in the game's look, above everything, and keeps all input from the game below.</summary>
public sealed partial class AlertScreen : Component
{
    private const double FadeSeconds = .12;

    private sealed class State
    {
        /// <summary>
        /// The screen for the current top alert, or null. One that is fading out is no longer held
        /// here.
        /// </summary>
        public AlertScreen? Shown;
    }

    private readonly Alert alert;
    private readonly Veil veil;
    private readonly CanvasGroup sheet;

    private AlertScreen(Alert alert, Veil veil, CanvasGroup sheet) => (this.alert, this.veil, this.sheet) = (alert, veil, sheet);

    public static void Install() => Alerts.Changed += ShowTop;

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        Owner.Add(new Modal(stroke => OnKey(stroke.Key), Stacking.OnSystem.Alert));
        sheet.TweenOpacity(1, FadeSeconds).Unscaled();
    }

    private static void ShowTop()
    {
        var own = Run.State<State>();
        own.Shown?.Leave();
        own.Shown = Alerts.Top is { } top ? Build(top) : null;
    }

    private void OnKey(Key key)
    {
        if (key == Key.Enter)
            Alerts.Press(alert.Positive);
        else if (key == Key.Escape)
            Alerts.Cancel();
    }

    private void Leave()
    {
        // The old screen stays visible for another 0.12 seconds while it fades. Input is switched
        // off first, so that it does not take keys or clicks meant for the next alert or the game.
        Owner.Get<Modal>()!.Enabled = false;
        Owner.Get<Canvas>()!.TakesInput = false;
        Owner.Name = "ClosingAlert";
        veil.FadeTo(0, FadeSeconds);
        sheet.TweenOpacity(0, FadeSeconds).Unscaled().OnComplete(Owner.Destroy);
    }
}
