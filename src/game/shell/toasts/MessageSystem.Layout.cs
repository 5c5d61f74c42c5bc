/*
 * Builds the slip once, hidden, on its own overlay canvas, with a group whose opacity fades it.
 */
using Lexiglade.Look;

namespace Lexiglade.Shell;

public partial class MessageSystem
{
    protected override void OnAttached()
    {
        var canvas = Owner.Child("Canvas").Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Toast });
        slip = canvas.Owner.Toast("").Hidden();
        fading = slip.Owner.Add<CanvasGroup>();
    }
}
