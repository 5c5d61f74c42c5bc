namespace Q7RModule.Quokka;

/// <summary>A popup that hides by disabling its canvases, so that its components go on running.</summary>
public class CanvasPopupHandler : PopupHandler
{
    // Not set in <see cref="Component.OnCreated"/>, because the parent's OnCreated runs first and already hides this popup.
    private Canvas[] Canvases => field ??= [.. Owner.GetAllBelow<Canvas>(includeInactive: true)];

    public override void Show()
    {
        Owner.Active = true;
        SwitchCanvases(on: true);
    }

    public override void Hide() => SwitchCanvases(on: false);
    public override bool IsActivePopup() => IsRunning && Canvases is [{ Enabled: true }, ..];

    private void SwitchCanvases(bool on)
    {
        foreach (var canvas in Canvases)
            canvas.Enabled = on;
    }
}
