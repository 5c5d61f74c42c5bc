/*
 * Appends a line to a list owned by the caller for each pointer call it receives, made of the
 * object's name and a short word, so a test can compare the order of calls across several objects
 * that share one list.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>Writes down the pointer events that reach its object.</summary>
internal sealed class PointerDiary(List<string> diary) : Component, IHoverHandler, IPressHandler, IClickHandler, IDragHandler
{
    public bool Drags { get; init; }

    /// <summary>
    /// False unless the creator sets Drags.
    /// </summary>
    public bool TakesDrag(PointerEvent pointer) => Drags;

    public void OnPointerEnter(PointerEvent pointer) => Note("enter");
    public void OnPointerExit(PointerEvent pointer) => Note("exit");
    public void OnPress(PointerEvent pointer) => Note("press");
    public void OnRelease(PointerEvent pointer) => Note("release");
    public void OnClick(PointerEvent pointer) => Note("click");
    public void OnBeginDrag(PointerEvent pointer) => Note("begin");
    public void OnDrag(PointerEvent pointer) => Note("drag");
    public void OnEndDrag(PointerEvent pointer) => Note("end");

    private void Note(string what) => diary.Add($"{Name} {what}");
}
