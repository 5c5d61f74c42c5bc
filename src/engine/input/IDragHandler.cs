namespace Lexiglade.Engine;

/// <summary>A component that follows the held pointer once it has left the place where it went down. That ends the click.</summary>
public interface IDragHandler
{
    /// <summary>A drag that it does not take, such as one along the wrong axis, goes on to the parents.</summary>
    bool TakesDrag(PointerEvent pointer) => true;

    /// <summary>The pointer went down somewhere inside. True when that only stopped something in motion, and so is no click.</summary>
    bool Catch() => false;

    void OnBeginDrag(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer) { }
}
