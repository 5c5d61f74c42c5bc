namespace Q7RModule.Quokka;

/// <summary>Hides the popups that a scene brings below it, and keeps them registered for as long as it lives.</summary>
public sealed class PopupParent : Component
{
    private readonly List<string> registered = [];

    protected override void OnCreated()
    {
        foreach (var popup in Owner.GetAllBelow<PopupHandler>(includeInactive: true).ToArray())
        {
            popup.Hide();
            PopupManager.Add(popup.Name, popup);
            registered.Add(popup.Name);
        }
    }

    protected override void OnDestroyed() => registered.ForEach(PopupManager.Remove);
}
