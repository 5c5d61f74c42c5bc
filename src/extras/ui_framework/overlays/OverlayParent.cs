namespace Q7RModule.Quokka;

/// <summary>Hides the overlays below it, and registers them for as long as it lives. Also clears the stack of popups.</summary>
public sealed class OverlayParent : Component
{
    private readonly List<string> registered = [];

    protected override void OnCreated()
    {
        PopupManager.Clear();
        foreach (var overlay in Owner.GetAllBelow<OverlayHandler>(includeInactive: true).ToArray())
        {
            overlay.Owner.Active = false;
            OverlayManager.Add(overlay.Name, overlay);
            registered.Add(overlay.Name);
        }
    }

    protected override void OnDestroyed() => registered.ForEach(OverlayManager.Remove);
}
