namespace Lexiglade.Engine;

/// <summary>A component that handles presses on its object, and on objects below that have no such handler.</summary>
public interface IPressHandler
{
    /// <summary>If false, the press goes to the parents.</summary>
    bool TakesPress => true;

    void OnPress(PointerEvent pointer);

    /// <summary>Called when the pointer goes up, wherever it is then, or when another object takes the drag.</summary>
    void OnRelease(PointerEvent pointer);
}
