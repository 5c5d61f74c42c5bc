namespace Q7RModule.Core;

/// <summary>A full screen. It may also have <c>OnDidEnterScene()</c> and <c>OnWillLeaveScene()</c>.</summary>
public interface IGameScene : IHandlerBase
{
    /// <param name="param">The value from the caller, or the scene's own object if there was none.</param>
    void OnEnterScene(object param);

    void OnLeaveScene();
}
