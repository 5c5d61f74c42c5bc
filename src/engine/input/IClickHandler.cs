namespace Lexiglade.Engine;

/// <summary>A component that handles clicks on its object, and on objects below that have no such handler.</summary>
public interface IClickHandler
{
    /// <summary>If false, the click goes to the parents.</summary>
    bool TakesClick => true;

    CursorShape Cursor => CursorShape.Hand;

    void OnClick(PointerEvent pointer);
}
