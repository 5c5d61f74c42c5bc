/*
 * Pages through items by moving their common parent, itemRoot, while the items keep their places
 * in it. OnUpdate turns the pointer into BeginDrag, Drag and EndDrag, which share the press
 * position, the root's position at that moment and the two indices. Drag shifts the root towards a
 * neighbour, and EndDrag picks the item to rest on. SetScrollIndex then places the root, at once
 * or by a tween, and also serves callers outside a drag.
 */
using Lexiglade.UiFramework;

namespace Lexiglade.ItemScrolling;

/// <summary>The older pager, for items that lie anywhere in the world: a drag on its collider leads from one to the next.</summary>
public sealed class ScrollView : Component
{
    /// <summary>The least cosine of the angle between a drag and the way to the next item. Any other drag moves nothing.</summary>
    private const float LeastAlong = .5f;

    private int targetIndex;
    private Vector3 initPosition, rootPosition, downPosition, currentPosition;
    /// <summary>
    /// While marginLock is set, a drag has not yet exceeded the margin. Once released, it stays so
    /// until the next press, even if the drag turns back.
    /// </summary>
    private bool buttonDown, marginLock = true;

    /// <summary>A child of this object, at scale 1, and the parent of all items.</summary>
    public required SceneObject itemRoot { get; init; }

    public List<SceneObject> items { get; init; } = [];
    public int currentIndex { get; set; }

    /// <summary>Lets the items rest two units lower.</summary>
    public bool haveExpendSlot { get; set; }

    /// <summary>A drag must be longer than this to move anything.</summary>
    public float margin { get; set; }

    public float scrollSensitivity { get; set; } = 1;
    public float bounceBackSpeed { get; set; } = 1;

    /// <summary>A drag of no more than this share of the way to the next item springs back.</summary>
    public float bounceBackRate { get; set; } = .25f;

    /// <summary>The line along which a single item gives way.</summary>
    public Vector2 defaultDirection { get; set; } = Vector2.UnitX;

    /// <summary>Gets the three messages with this object, each before its callback runs.</summary>
    public SceneObject? targetObject { get; set; }

    public string messageScrollBegin { get; set; } = "";
    public string messageScroll { get; set; } = "";
    public string messageScrollEnd { get; set; } = "";
    public Action<ScrollView>? onScrollBegin { get; set; }
    public Action<ScrollView>? onScroll { get; set; }
    public Action<ScrollView>? onScrollEnd { get; set; }

    private bool IsUnderPointer => BoxCollider.At(Input.PointerInWorld)?.Owner == Owner;
    /// <summary>
    /// Sensitivity is already applied here, so margin and the distances between items are compared
    /// with the scaled drag, not with the pointer's own path.
    /// </summary>
    private Vector3 Dragged => (currentPosition - downPosition) * scrollSensitivity;

    public int GetScrollIndex() => currentIndex;
    public void ScrollEnd() => Tell(messageScrollEnd, onScrollEnd);

    public void SetScrollIndex(int index, float time = 0)
    {
        Tweens.Complete(itemRoot);
        // Min comes before Max so that an empty list, whose last index is -1, gives 0. Math.Clamp
        // would throw there.
        index = Math.Max(0, Math.Min(index, items.Count - 1));
        // Told before currentIndex changes, so a listener still reads the old index.
        if (index != currentIndex)
            Tell(messageScroll, onScroll);

        currentIndex = targetIndex = index;
        if (items.Count == 0)
            return;

        // Root and item move together, so their difference is the same wherever the root is now.
        // It is a world difference used as a local position, which is why the root must be a child
        // at scale 1.
        var place = initPosition + itemRoot.Position - items[index].Position;
        place.Y -= haveExpendSlot ? 2 : 0;
        // With initPosition at zero, item 1 at (0, -4) gives a Y of 4, raised to 5 because X is
        // not negative. At (5, 0) it gives an X of -5 and no raise.
        place.Y += (place.Y > 10 || index > 0) && place.X >= 0 ? 1 : 0;
        if (time > 0)
        {
            itemRoot.TweenPosition(place, time).Ease(Ease.InOutCubic).OnComplete(ScrollEnd);
            return;
        }

        itemRoot.LocalPosition = place;
        ScrollEnd();
    }

    protected override void OnAttached() => Owner.GetOrAdd<BoxCollider>();

    protected override void OnCreated()
    {
        if (itemRoot.Parent != Owner)
            Log.Warning("Item Root's Parent must be ScrollView!!!");
        if (itemRoot.Scale != Vector2.One)
            Log.Warning("Item Root's LocalScale must be Vector3.one!!!");

        foreach (var _ in items.Where(item => item.Parent != itemRoot))
            Log.Warning("Scroll Items Root's Parent must be ItemRoot!!!");

        initPosition = itemRoot.LocalPosition;
    }

    /// <summary>
    /// Puts the starting item in place without a scroll message, unless clamping changes the index.
    /// The end message follows if there are items.
    /// </summary>
    protected override void OnFirstFrame() => SetScrollIndex(currentIndex);

    protected override void OnUpdate()
    {
        if (Run.Clock.Delta == 0 || Owner.Get<BoxCollider>() is not { Enabled: true })
            return;

        // The release is tested without regard to the collider, so a drag that has left it still
        // ends. Movement outside it is ignored.
        if (Input.PointerDown && IsUnderPointer)
            BeginDrag();
        else if (buttonDown && !Input.PointerHeld)
            EndDrag();
        else if (buttonDown && IsUnderPointer)
            Drag();
    }

    private static Vector3 Unit(Vector3 v) => v == Vector3.Zero ? v : Vector3.Normalize(v);

    private void BeginDrag()
    {
        // Must precede TakeHold, which reads the root's position as the base of the whole drag.
        Tweens.Complete(itemRoot);
        buttonDown = marginLock = true;
        TakeHold();
        Tell(messageScrollBegin, onScrollBegin);
    }

    private void TakeHold()
    {
        downPosition = currentPosition = Input.PointerInWorld.WithZ();
        rootPosition = itemRoot.LocalPosition;
    }

    private void Drag()
    {
        currentPosition = Input.PointerInWorld.WithZ();
        var (length, heading) = (Dragged.Length(), Unit(Dragged));
        if (length == 0 || (marginLock && length <= margin))
            return;

        if (marginLock)
            Tell(messageScroll, onScroll);

        marginLock = false;
        if (items.Count == 0)
            return;

        currentIndex = Math.Clamp(currentIndex, 0, items.Count - 1);
        // Chosen anew in each frame, so the target can change in the middle of a drag.
        targetIndex = Neighbour(heading);
        var (way, fallback) = (WayFrom(targetIndex), defaultDirection.WithZ());
        // A single item has no way to go, so the axis is turned against the drag. The cosine is
        // then never positive, and the item gives way at half speed but is never left.
        var axis = Unit(targetIndex != currentIndex ? way : Vector3.Dot(fallback, heading) > 0 ? -fallback : fallback);
        float along = Vector3.Dot(axis, heading);
        if (Math.Abs(along) < LeastAlong)
            return;

        // A drag against the axis counts half: a length of 4 with a cosine of -1 moves the root 2
        // units, in the drag's direction.
        itemRoot.LocalPosition = rootPosition + axis * length * (along < 0 ? along / 2 : along);
        if (along > 0 && length > way.Length())
        {
            // Past the full way the neighbour becomes current at once, and the drag is measured
            // afresh from there. One drag can thus cross several items, with an end message for
            // each.
            SetScrollIndex(targetIndex);
            TakeHold();
        }
    }

    /// <summary>The item that a drag this way brings into view.</summary>
    private int Neighbour(Vector3 heading) =>
        items.Count == 1 ? 0
        : currentIndex == 0 ? 1
        : currentIndex == items.Count - 1 ? currentIndex - 1
        : (heading - Unit(WayFrom(currentIndex + 1))).Length() > (heading - Unit(WayFrom(currentIndex - 1))).Length() ? currentIndex - 1
        : currentIndex + 1;

    /// <summary>
    /// The shift of the root that brings the given item to where the current one is. It is zero for
    /// the current item itself.
    /// </summary>
    private Vector3 WayFrom(int index) => items[currentIndex].LocalPosition - items[index].LocalPosition;

    private void EndDrag()
    {
        buttonDown = false;
        if (items.Count == 0)
            return;

        (currentIndex, targetIndex) = (Math.Clamp(currentIndex, 0, items.Count - 1), Math.Min(targetIndex, items.Count - 1));
        var way = WayFrom(targetIndex);
        // For a way of 10 and a rate of .25, a drag of 2.5 springs back and one of 2.6 goes on. It
        // must also point along the way.
        int index = Vector3.Dot(way, Dragged) > 0 && Dragged.Length() > way.Length() * bounceBackRate ? targetIndex : currentIndex;
        // The distance to the item's rest, without the small vertical shifts that SetScrollIndex
        // adds. The time grows with its root: at speed 1, a distance of 4 takes 2 and one of 16
        // takes 4. A speed of zero or less jumps.
        float left = (itemRoot.LocalPosition - initPosition + items[index].LocalPosition).Length();
        SetScrollIndex(index, bounceBackSpeed <= 0 ? 0 : MathF.Sqrt(left) / bounceBackSpeed);
    }

    private void Tell(string message, Action<ScrollView>? callback)
    {
        targetObject?.Send(message, Owner);
        callback?.Invoke(this);
    }
}
