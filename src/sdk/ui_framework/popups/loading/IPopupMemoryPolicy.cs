namespace Q7RModule.Quokka;

/// <summary>Loads the popups that are not registered with <see cref="PopupManager"/>, and destroys them.</summary>
public interface IPopupMemoryPolicy
{
    /// <summary>Returns null if the popup could not be loaded.</summary>
    Task<IPopupHandler?> LoadPopup(string popupName);

    /// <summary>Returns false if no popup of this name was loaded.</summary>
    bool DestroyPopup(string popupName);
}
