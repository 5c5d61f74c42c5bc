namespace Q7RModule.Quokka;

/// <summary>What <see cref="PopupManager"/> asks of a popup.</summary>
public interface IPopupHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
    bool IsActivePopup();

    /// <summary>The highest order in the popup, and at least 0.</summary>
    int GetSortingOrder();

    /// <summary>Counts from the orders that the popup was built with, not from its present ones.</summary>
    void AddSortingOrder(int offset);

    void ResetSortingOrder();
    IPopupAnimation? GetAnimation();
}
