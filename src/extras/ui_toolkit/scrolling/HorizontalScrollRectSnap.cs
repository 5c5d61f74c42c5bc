namespace Q7RModule;

/// <summary>Makes the scroll view on its object a pager, which stops with one item in the middle. A swipe leads to the next item.</summary>
public partial class HorizontalScrollRectSnap : Component, IDragHandler
{
    /// <summary>If the content is this near to its target, it jumps there.</summary>
    private const float Near = 1;

    private readonly List<SceneObject> items = [];
    private int lastIndex;
    private bool dragging;
    private double beginTime;
    private float beginPosX;

    /// <summary>The object that has the <see cref="Listener"/>.</summary>
    public SceneObject? EventListener { get; set; }

    /// <summary>Items lie so far apart that only one is seen at rest.</summary>
    public bool UseScreenSpacing { get; set; }

    /// <summary>The share of the remaining distance that the content covers in each frame.</summary>
    public float SnapSpeed { get; set; } = .5f;

    public bool UseSwipeBySpeed { get; set; } = true;

    /// <summary>The longest drag, in seconds, that is a swipe.</summary>
    public float SwipeThresholdTime { get; set; } = .2f;

    /// <summary>The least speed of a swipe, in its own widths a second.</summary>
    public float SwipeSensitivity { get; set; } = .3f;

    public virtual ChangeItemEvent OnChangeItem => field ??= new ChangeItemEvent();
    public IScrollRectSnap? Listener => field ??= EventListener?.Get<IScrollRectSnap>();
    public ScrollView? SR => Owner.Get<ScrollView>();
    public RowLayout? HLG => Content?.GetOrAdd<RowLayout>();
    public SizeFitter? CSF => Content?.GetOrAdd<SizeFitter>();
    public SceneObject RT => Owner;

    /// <summary>
    /// The item that the content moves to, or null at rest. Setting a new item raises <see cref="OnChangeItem"/> at once.
    /// </summary>
    public SceneObject? TargetItem
    {
        get;
        set
        {
            field = value;
            if (value != null)
                Report(value);
        }
    }

    private SceneObject? Content => SR?.Content is { IsDestroyed: false } content ? content : null;

    /// <summary>Takes the content's active children as its items, and goes back to the start.</summary>
    public void Refresh()
    {
        if (Content is not { } content || SR is not { } view || HLG is not { } row)
            return;

        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Anchors.BottomLeft, Anchors.TopLeft, Anchors.Left);
        content.AnchoredPosition = content.SizeDelta = Vector2.Zero;
        (view.Movement, view.Inertia) = (ScrollMovement.Unrestricted, false);
        (row.Alignment, row.ChildWidth, row.ChildHeight) = (Anchors.Left, ChildSize.Own, ChildSize.Own);
        CSF?.FitsWidth = true;
        items.Clear();
        foreach (var child in content.Children.Where(child => child.Active).ToList())
        {
            Listener?.OnUpdateItem(items.Count, child);
            items.Add(child);
        }

        if (items.Count > 0)
        {
            row.Padding = row.Padding with { Left = RoomBeside(items[0]), Right = RoomBeside(items[^1]) };
            row.Spacing = UseScreenSpacing ? row.Padding.Left : row.Spacing;
        }

        if (TargetItem != null && !items.Contains(TargetItem))
            TargetItem = null;

        content.LayOutNow();
        if ((TargetItem ?? items.FirstOrDefault()) is { } current)
            Report(current);

        RefreshIndicator();

        int RoomBeside(SceneObject item) => (int)((view.Viewport.Size.X - item.Size.X) / 2);
    }

    public void Prev(bool immediately) => Turn(-1, immediately);
    public void Next(bool immediately) => Turn(1, immediately);

    public void Move(int index, bool immediately)
    {
        if (immediately)
            MoveImmediately(items[index]);
        else
            TargetItem = items[index];
    }

    public void MoveImmediately(SceneObject item)
    {
        Content?.At(RestOf(item), 0);
        TargetItem = item;
    }

    /// <summary>Returns the item nearest to the middle. Of two, the earlier.</summary>
    public SceneObject? GetClosestItem() => items.MinBy(item => Math.Abs((Content?.AnchoredPosition.X ?? 0) - RestOf(item)));

    bool IDragHandler.TakesDrag(PointerEvent pointer) => SR?.TakesDrag(pointer) ?? false;

    public void OnBeginDrag(PointerEvent pointer) =>
        (dragging, TargetItem, beginTime, beginPosX) = (true, null, Run.Clock.Time, pointer.Position.X);

    // If this component is enabled during a drag, it has missed the beginning. Its own movement must not pull against the pointer.
    public void OnDrag(PointerEvent pointer)
    {
        if (!dragging)
            (dragging, TargetItem) = (true, null);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        dragging = false;
        double seconds = Run.Clock.Time - beginTime, speed = (beginPosX - pointer.Position.X) / seconds;
        if (UseSwipeBySpeed && seconds <= SwipeThresholdTime && Math.Abs(speed) >= Owner.Size.X * SwipeSensitivity)
            Turn(speed < 0 ? -1 : 1, immediately: false);
        else
            TargetItem = GetClosestItem();
    }

    protected override void OnFirstFrame() => StartRoutine(RefreshAfterLayout());

    protected override void OnUpdate()
    {
        if (TargetItem is not { } target || items.Count == 0 || Content is not { } content)
            return;

        float x = content.AnchoredPosition.X, rest = RestOf(target), overflow = content.Size.X - SR!.Viewport.Size.X;
        if (Math.Abs(Math.Abs(x) + rest) < Near)
        {
            content.At(rest, 0);
            TargetItem = null;
            return;
        }

        // Content that is pulled past an end first goes back to that end, and one unit before it turns to its target.
        float goal = x >= Near ? 0 : x < -Near - overflow && rest >= -Near - overflow ? -overflow : rest;
        content.At(float.Lerp(x, goal, Math.Clamp(SnapSpeed, 0, 1)), 0);
        Run.WakeIn(0);
    }

    private IEnumerator<Wait> RefreshAfterLayout()
    {
        yield return Wait.EndOfFrame;
        Refresh();
    }

    /// <summary>Where the content is when the item is in the middle.</summary>
    private float RestOf(SceneObject item) => (items.Count > 0 ? items[0] : item).AnchoredPosition.X - item.AnchoredPosition.X;

    private void Report(SceneObject item)
    {
        int index = items.IndexOf(item);
        if (index == lastIndex)
            return;

        OnChangeItem.Invoke(index, item);
        Listener?.OnChangeItem(index, item);
        lastIndex = index;
        if (ItemIndicatorAlign == ITEM_INDICATOR_ALIGN.DISABLE)
            IndicatorParent.Active = false;
        else
            UpdateIndicator();
    }

    private void Turn(int by, bool immediately)
    {
        if ((TargetItem ?? GetClosestItem()) is not { } start)
            return;

        int index = items.IndexOf(start);
        if (index >= 0 && index + by >= 0 && index + by < items.Count)
            Move(index + by, immediately);
        else
            TargetItem = start;
    }
}
