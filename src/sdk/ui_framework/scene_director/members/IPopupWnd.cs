namespace Q7RModule.Core;

/// <summary>A popup. It may also have <c>OnDidEnterPopup()</c> and <c>OnWillLeavePopup()</c>.</summary>
public interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object param);
    void OnLeavePopup();
}
