namespace Q7RModule.Core;

/// <summary>What stays over the scenes while they change.</summary>
public interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOveray(object param);
    void OnLeaveUIOveray();
}
