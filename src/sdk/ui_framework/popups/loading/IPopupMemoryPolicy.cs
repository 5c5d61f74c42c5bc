namespace Q7RModule.Quokka;

/// <summary>Where <see cref="PopupManager"/> gets the popups that are not registered, and how it is rid of them.</summary>
public interface IPopupMemoryPolicy
{
    /// <summary>None when no popup could be had.</summary>
    Task<IPopupHandler?> LoadPopup(string popupName);

    /// <summary>False when it holds none of this name.</summary>
    bool DestroyPopup(string popupName);
}
