/*
 * Builds the alert's object tree and wires its buttons. A press goes to Alerts and does not close
 * the screen here.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RPlatform.Core;

public partial class AlertScreen
{
    private static AlertScreen Build(Alert alert) => SceneObject.Build("SystemAlert", parent: null, screen =>
    {
        screen.Stretched().Add(new Canvas { Overlay = true, Layer = Canvas.SystemLayer, Order = Stacking.OnSystem.Alert });
        var veil = screen.Veil();
        // An empty text becomes null, which leaves the panel without a second button, hence the
        // null check on panel.No below.
        string? negative = alert.Negative == "" ? null : alert.Negative;
        var panel = screen.Alert(alert.Title, alert.Message, alert.Positive, negative, [.. alert.Links.Select(link => link.Text)]);

        foreach (var (button, link) in panel.Links.Zip(alert.Links))
            button.OnClick(() => Links.Open(link.Address));

        panel.No?.OnClick(() => Alerts.Press(alert.Negative));
        panel.Yes.OnClick(() => Alerts.Press(alert.Positive));
        // The panel starts invisible, and OnCreated fades it in.
        screen.Add(new AlertScreen(alert, veil, panel.Owner.Add(new CanvasGroup { Opacity = 0 })));
    }).Get<AlertScreen>()!;
}
