using Q7RModule.CXPool;

namespace Q7RModule.Quokka;

/// <summary>Takes popups from the <see cref="Pool"/> and gives them back. Their templates need a <see cref="Recycler"/>.</summary>
public sealed class PopupPoolPolicy : IPopupMemoryPolicy
{
    private readonly Dictionary<string, SceneObject> popupInstances = [];

    public Task<IPopupHandler?> LoadPopup(string popupName)
    {
        if (!popupInstances.TryGetValue(popupName, out var popup) && (popup = Pool.GetItem(popupName)) != null)
        {
            // The pool activates the popup, and <see cref="PopupManager"/> would take it for open.
            popup.Active = false;
            popupInstances[popupName] = popup;
        }

        return Task.FromResult(popup?.Get<IPopupHandler>());
    }

    public bool DestroyPopup(string popupName)
    {
        if (!popupInstances.Remove(popupName, out var popup))
            return false;

        Pool.AbandonImmediate(popup);
        return true;
    }
}
