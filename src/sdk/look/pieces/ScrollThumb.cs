namespace Lexiglade.Look;

/// <summary>The thumb of a list's scroll bar. The player can drag it along its parent, the track.</summary>
/// <remarks>It moves only when the list does, so a list at rest costs no frame.</remarks>
public sealed class ScrollThumb(ScrollView list) : Component, IDragHandler
{
    private const float LeastLength = 60;

    /// <summary>The thumb's length changes in steps. Otherwise it would be redrawn in every frame while a list unfolds.</summary>
    private const float LengthStep = 20;

    private float grip;

    private SceneObject Track => Owner.Parent!;
    private float Travel => Track.Size.Y - Owner.Size.Y;

    public bool TakesDrag(PointerEvent pointer) => !pointer.IsSideways;

    public void OnBeginDrag(PointerEvent pointer) =>
        grip = (pointer with { Position = pointer.PressPosition }).In(Track).Y - Owner.AnchoredPosition.Y;

    public void OnDrag(PointerEvent pointer) => list.VerticalPosition = Math.Clamp(.5f + (pointer.In(Track).Y - grip) / Travel, 0, 1);

    protected override void OnAttached() => list.Moved += Follow;

    private void Follow(Vector2 position)
    {
        float seen = list.Viewport.Size.Y, all = list.Content.Size.Y;
        Owner.Active = all > seen + LengthStep;
        if (!Owner.Active)
            return;

        float length = MathF.Floor(Track.Size.Y * seen / all / LengthStep) * LengthStep;
        Owner.Sized(Track.Size.X, Math.Max(LeastLength, length));
        Owner.At(0, (Math.Clamp(position.Y, 0, 1) - .5f) * Travel);
    }
}
