namespace Q7RModule.Core;

/// <summary>A full screen. It may also have <c>OnDidEnterScene()</c> and <c>OnWillLeaveScene()</c>.</summary>
public interface IGameScene : IHandlerBase
{
    /// <param name="param">The scene's own object, unless the caller gave something.</param>
    void OnEnterScene(object param);

    void OnLeaveScene();
}
