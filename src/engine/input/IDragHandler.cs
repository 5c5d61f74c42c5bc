namespace Lexiglade.Engine;

/// <summary>A component that follows the held pointer once it has moved away from where it went down. That ends the click.</summary>
public interface IDragHandler
{
    /// <summary>Returns whether the component takes the drag. If not, as along the wrong axis, the parents are asked.</summary>
    bool TakesDrag(PointerEvent pointer) => true;

    /// <summary>Called when the pointer goes down inside. Returns true if that only stopped something in motion, and is no click.</summary>
    bool Catch() => false;

    void OnBeginDrag(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer) { }
}
