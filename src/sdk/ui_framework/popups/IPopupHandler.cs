namespace Q7RModule.Quokka;

/// <summary>The methods that <see cref="PopupManager"/> calls on a popup.</summary>
public interface IPopupHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
    bool IsActivePopup();

    /// <summary>The highest order in the popup, and at least 0.</summary>
    int GetSortingOrder();

    /// <summary>Sets each order in the popup to its original value plus <paramref name="offset"/>.</summary>
    void AddSortingOrder(int offset);

    void ResetSortingOrder();
    IPopupAnimation? GetAnimation();
}
