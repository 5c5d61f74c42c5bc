namespace Q7RModule.Quokka;

/// <summary>Builds each popup from the template of its name, and destroys it again.</summary>
public sealed class PopupInstantiatePolicy : IPopupMemoryPolicy
{
    private readonly SceneObject popupParent = PopupTemplates.CreateParent();
    private readonly Dictionary<string, SceneObject> popupInstances = [];

    public async Task<IPopupHandler?> LoadPopup(string popupName)
    {
        if (!popupInstances.TryGetValue(popupName, out var popup))
            popupInstances[popupName] = popup = await LoadAsync(popupName, popupParent);

        return popup.Get<IPopupHandler>();
    }

    /// <summary>Completes at once, because templates are code and not files.</summary>
    public Task<SceneObject> LoadAsync(string popupName, SceneObject parent) =>
        Task.FromResult(PopupTemplates.Instantiate(popupName, parent, active: false));

    public bool DestroyPopup(string popupName)
    {
        if (!popupInstances.Remove(popupName, out var popup))
            return false;

        popup.Destroy();
        return true;
    }
}
