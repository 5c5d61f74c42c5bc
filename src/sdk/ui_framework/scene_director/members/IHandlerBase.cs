namespace Q7RModule.Core;

/// <summary>The handler of anything that the scene director shows.</summary>
/// <remarks>A member's components may also have <c>OnCurtainActive(bool)</c> and <c>OnEscape()</c>.</remarks>
public interface IHandlerBase
{
    /// <summary>Before each entry: the time to find its own parts.</summary>
    void DoDataExchange();
}

/// <summary>A full screen. It may also have <c>OnDidEnterScene()</c> and <c>OnWillLeaveScene()</c>.</summary>
public interface IGameScene : IHandlerBase
{
    /// <param name="param">The scene's own object, unless the caller gave something.</param>
    void OnEnterScene(object param);

    void OnLeaveScene();
}

/// <summary>A popup. It may also have <c>OnDidEnterPopup()</c> and <c>OnWillLeavePopup()</c>.</summary>
public interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object param);
    void OnLeavePopup();
}

/// <summary>What stays over the scenes while they change.</summary>
public interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOveray(object param);
    void OnLeaveUIOveray();
}

public interface IDirector : IHandlerBase;

public interface IWidget : IHandlerBase;
