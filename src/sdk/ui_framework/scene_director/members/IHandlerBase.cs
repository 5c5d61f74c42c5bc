namespace Q7RModule.Core;

/// <summary>The handler of anything that the scene director shows.</summary>
/// <remarks>A member's components may also have <c>OnCurtainActive(bool)</c> and <c>OnEscape()</c>.</remarks>
public interface IHandlerBase
{
    /// <summary>Called before each opening, so that the handler can find its objects.</summary>
    void DoDataExchange();
}
