namespace Lexiglade.Engine;

/// <summary>A component that is told when the pointer comes onto its object, or onto anything below it, and when it leaves.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}
