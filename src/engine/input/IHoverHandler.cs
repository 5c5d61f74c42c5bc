namespace Lexiglade.Engine;

/// <summary>A component that is called when the pointer enters or leaves its object, including everything below it.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}
