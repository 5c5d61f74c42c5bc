namespace Q7RModule.Core;

/// <summary>An overlay, which stays above the scenes while they change.</summary>
public interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOveray(object param);
    void OnLeaveUIOveray();
}
