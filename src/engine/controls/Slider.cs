namespace Lexiglade.Engine;

/// <summary>A control that sets a number by where it is pressed and dragged: the least at its left edge, the most at its right.</summary>
public class Slider : Control, IDragHandler, IClickHandler
{
    private float asked;

    public event Action<float>? Changed;

    /// <summary>Raised whenever the value is set, even silently. Update the look of the slider here.</summary>
    public event Action<float>? Shown;

    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }

    /// <summary>Stretched from its parent's left edge to the value.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>The knob, which is anchored to its parent at the value. The pointer is measured on that parent.</summary>
    public SceneObject? Handle { get; set; }

    public float Value
    {
        get => Allowed(asked);
        set
        {
            float before = Value;
            SetSilently(value);
            if (Value != before)
                Changed.Raise(Value);
        }
    }

    /// <summary>The value as a share of the way from <see cref="Min"/> to <see cref="Max"/>.</summary>
    public float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    bool IClickHandler.TakesClick => IsInteractable;

    protected override bool FollowsPointer => true;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float value)
    {
        asked = float.IsNaN(value) ? Min : value;
        Show();
        Shown.Raise(Value);
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    bool IDragHandler.TakesDrag(PointerEvent pointer) => IsInteractable;
    void IDragHandler.OnDrag(PointerEvent pointer) => Follow(pointer);

    // The press has already set the value. Without this handler, the click would go to the row or card that holds the slider.
    void IClickHandler.OnClick(PointerEvent pointer) { }

    // Code may have changed Min or Max.
    protected internal override void OnLateUpdate() => Show();

    private float Allowed(float value) => Math.Max(Min, Math.Min(Max, WholeNumbers ? MathF.Round(value) : value));

    private void Follow(PointerEvent pointer)
    {
        var track = Handle?.Parent ?? Owner;
        if (IsInteractable && track.Rect is { Width: > 0 } rect)
            Value = Allowed(float.Lerp(Min, Max, (pointer.In(track).X - rect.Left) / rect.Width));
    }

    private void Show()
    {
        if (Fill != null)
            (Fill.AnchorMin, Fill.AnchorMax) = (Fill.AnchorMin with { X = 0 }, Fill.AnchorMax with { X = Share });

        if (Handle != null)
            (Handle.AnchorMin, Handle.AnchorMax) = (Handle.AnchorMin with { X = Share }, Handle.AnchorMax with { X = Share });
    }
}
