namespace Lexiglade.Engine;

/// <summary>A component that is told when the pointer goes down on its object, or on one below it that has no such handler.</summary>
public interface IPressHandler
{
    /// <summary>While this is off, the press goes on to the parents.</summary>
    bool TakesPress => true;

    void OnPress(PointerEvent pointer);

    /// <summary>The pointer went up, wherever that was, or another object took the drag.</summary>
    void OnRelease(PointerEvent pointer);
}
