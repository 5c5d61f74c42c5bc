namespace Lexiglade.Engine;

/// <summary>A component that is told of a click on its object, or on one below it that has no such handler.</summary>
public interface IClickHandler
{
    /// <summary>While this is off, the click goes on to the parents.</summary>
    bool TakesClick => true;

    CursorShape Cursor => CursorShape.Hand;

    void OnClick(PointerEvent pointer);
}
