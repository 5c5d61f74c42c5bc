namespace Lexiglade.SpriteKit;

/// <summary>The kit's scroll view. Scrolls along one axis, and is set by lengths and a value. It must lie in a canvas.</summary>
public sealed class SpryUIScrollableArea : ScrollView
{
    public SpryUIScrollableArea(bool horizontal = false) => (Horizontal, Vertical) = (horizontal, !horizontal);

    /// <summary>Whether a vertical area gets a scroll bar.</summary>
    public bool AutoScrollBar { get; init; }

    /// <summary>
    /// The parent of everything that scrolls. At the start, it is in the middle of a horizontal area, or at the top of a vertical one.
    /// </summary>
    public SceneObject ContentContainer { get; private set; } = null!;

    /// <summary>Pressed for as long as the pointer holds the area, also when a drag began on a control inside.</summary>
    public SpryUIItem BackgroundItem { get; private set; } = null!;

    public SpryUIScrollbarExt? ScrollBar { get; private set; }

    public float VisibleAreaLength { get => Owner.Size[Axis]; set => Resize(Owner, value); }
    public float ContentLength { get => Content.Size[Axis]; set => Resize(Content, value); }

    /// <summary>How far the content has moved from its start.</summary>
    public float Offset => Content.AnchoredPosition[Axis] * Forward;

    /// <summary>0 at the start, 1 at the end.</summary>
    public float Value
    {
        get => Math.Clamp(RawValue, 0, 1);
        set
        {
            Stop();
            Content.AnchoredPosition = Vector2.Zero.WithElement(Axis, Math.Clamp(value, 0, 1) * Way * Forward);
        }
    }

    private float RawValue => Way > 0 ? Offset / Way : 0;
    private float Way => Math.Max(0, ContentLength - VisibleAreaLength);
    private int Axis => Horizontal ? 0 : 1;
    private int Forward => Horizontal ? -1 : 1;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        BackgroundItem.Press();
        base.OnBeginDrag(pointer);
        ScrollBar?.AnimateShow();
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        BackgroundItem.Release();
    }

    protected override void OnAttached()
    {
        // The mask is on a child, so that it cuts off neither the scroll bar nor a pager's icons.
        Content = Owner.Child("Viewport").Stretched().Add<Mask>().Owner.Child("Content");
        AnchorContent();
        ContentContainer = Content.Child("Container").Anchored(Horizontal ? Anchors.Left : Anchors.Top);
        BackgroundItem = Owner.GetOrAdd<SpryUIItem>();
        BackgroundItem.OnRelease += _ => ScrollBar?.AnimateHide();
        Moved += _ => ScrollBar?.RawValue = RawValue;
        if (AutoScrollBar)
        {
            ScrollBar = Owner.Child("AutoScrollBar").Anchored(Anchors.Top).Add<SpryUIScrollbarExt>();
            ScrollBar.InitScrollBar(VisibleAreaLength, ContentLength);
        }

        ContentLength = VisibleAreaLength;
    }

    // By now a layout has put the area in its place, from which the bar finds the edge of the view.
    protected override void OnFirstFrame() => ScrollBar?.UpdateScrollBar(VisibleAreaLength, ContentLength);

    private void Resize(SceneObject thing, float length)
    {
        thing.Size = thing.Size.WithElement(Axis, length);
        ContentContainer.At(Horizontal ? VisibleAreaLength / 2 : 0, 0);
        ScrollBar?.UpdateScrollBar(VisibleAreaLength, ContentLength);
    }
}
