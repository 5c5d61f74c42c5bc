/*
 * Keeps a window of consecutive items in step with the scroll position. Each late update calls
 * UpdateItems, which reads the content's offset and moves the two edges of the covered span, one
 * item per step, until they enclose the view. The generator supplies heights and objects and takes
 * objects back. The two edges, the first index and the object list describe the same span, so
 * every step must change them together.
 */
using System.Globalization;

namespace Q7RModule.Utility;

/// <summary>The content of an upright scroll view that has objects only for the items in sight, whatever their heights.</summary>
public class VerticalAutoContent : Component
{
    /// <summary>
    /// How far the sum of the heights may differ from the generator's total because of rounding, as a share of the total.
    /// </summary>
    private const double Rounding = 1e-6;

    /// <summary>
    /// Keyed by item index without gaps, so place 0 holds the span's first item and the last place
    /// its last.
    /// </summary>
    private readonly SortedList<int, SceneObject> createdObjects = [];

    /// <summary>The covered span, downwards from the content's top.</summary>
    private double displayedMin, displayedMax;

    /// <summary>The item that begins at the span's top. It keeps step with that edge also while a jump makes no objects.</summary>
    private int firstIndex;

    /// <summary>The viewport; without one, the parent.</summary>
    public SceneObject? viewRectTransform { get; set; }

    public IAutoContentGenerator? Generator { get; set; }
    public SceneObject RectTransform => Owner;

    /// <summary>After the scroll view, so that it sees where that has moved the content in this frame.</summary>
    protected override int UpdateOrder => int.MaxValue;

    /// <summary>
    /// One past the last item with an object, and equal to firstIndex when there are none: a first
    /// index of 9 with 4 objects gives 13.
    /// </summary>
    private int EndIndex => firstIndex + createdObjects.Count;

    public void SetGenerator(IAutoContentGenerator? generator)
    {
        // The objects go back to the generator that made them.
        ClearCells();
        Generator = generator;
        // The content's height is set only here, so a changed total needs another call.
        Owner.SizeDelta = new Vector2(0, generator?.GetTotalSize() ?? 0);
    }

    public void ClearCells()
    {
        (displayedMin, displayedMax, firstIndex) = (0, 0, 0);
        ClearCreatedObjects();
    }

    /// <summary>
    /// Heights must be positive and stay the same while an item is in the span: each edge goes back
    /// by the height asked for anew, and an edge that does not move makes Require throw instead of
    /// looping forever.
    /// </summary>
    public virtual void UpdateItems()
    {
        if (Generator == null)
            return;

        // A pull beyond the start counts as 0, so nothing before item 0 is asked for.
        float top = Math.Max(0, Owner.AnchoredPosition.Y), total = Generator.GetTotalSize();
        float bottom = Math.Min(total, top + ((viewRectTransform ?? Owner.Parent)?.Size.Y ?? 0));
        // The tolerance stops the loop when the summed heights fall just short of the total;
        // otherwise it would ask for an item past the last.
        for (double edge = displayedMax; bottom > edge + total * Rounding; edge = displayedMax)
        {
            NewItemAtEnd(top);
            Require(displayedMax > edge, "displayedMax Must Increase: {0}", displayedMax);
        }

        // Removes the last item only once its top lies below the view; an item that just touches
        // the edge stays.
        for (double edge = displayedMax; createdObjects.Count > 0 && bottom < edge - GetLastSize(); edge = displayedMax)
        {
            DeleteItemAtEnd();
            Require(displayedMax < edge, "displayedMax Must Decrease: {0}", displayedMax);
        }

        for (double edge = displayedMin; top < edge; edge = displayedMin)
        {
            NewItemAtStart(bottom);
            Require(displayedMin < edge, "displayedMin Must Decrease: {0}, {1}", displayedMin, top);
        }

        for (double edge = displayedMin; createdObjects.Count > 0 && top > edge + GetFirstSize(); edge = displayedMin)
        {
            DeleteItemAtStart();
            Require(displayedMin > edge, "displayedMin Must Increase: {0}", displayedMin);
        }
    }

    public void NewItemAtEnd(float viewTop)
    {
        float size = SizeOf(EndIndex);
        // Items wholly above the view are passed without objects. With heights of 100, a span
        // ending at 300 and a view top of 1000, items 3 to 8 are skipped and item 9, from 900 to
        // 1000, gets the next object.
        if (displayedMax + size < viewTop)
        {
            (firstIndex, displayedMin) = (EndIndex + 1, displayedMax + size);
            ClearCreatedObjects();
        }
        else
        {
            CreateItem(EndIndex, (float)displayedMax);
        }

        displayedMax += size;
    }

    public void NewItemAtStart(float viewBottom)
    {
        if (firstIndex == 0)
        {
            Log.Error(createdObjects.Count == 0 ? "EmptyList Require Added Last." : "Inserting Previous Zero is banned.");
            return;
        }

        // Item 0 begins at exactly 0, which drops any rounding error gathered on the way up.
        double top = firstIndex == 1 ? 0 : displayedMin - SizeOf(firstIndex - 1);
        if (top > viewBottom)
        {
            // The passed item begins below the view, so the span becomes empty at its top, and the
            // next step goes on from there.
            displayedMax = top;
            ClearCreatedObjects();
        }
        else
        {
            CreateItem(firstIndex - 1, (float)top);
        }

        (firstIndex, displayedMin) = (firstIndex - 1, top);
    }

    public void DeleteItemAtEnd()
    {
        if (!HasItems())
            return;

        // The height must be read before the release, because the last index follows from the
        // object count.
        displayedMax -= GetLastSize();
        Release(createdObjects.Count - 1);
    }

    public void DeleteItemAtStart()
    {
        if (!HasItems())
            return;

        (displayedMin, firstIndex) = (displayedMin + GetFirstSize(), firstIndex + 1);
        Release(0);
    }

    /// <summary>
    /// Leaves the span's edges to the caller, and expects the index directly before or after the
    /// existing objects.
    /// </summary>
    public void CreateItem(int index, float top)
    {
        var generator = Generator ?? throw new InvalidOperationException("Generator is null");
        var item = createdObjects[index] = generator.OnInstantiate() ?? throw new InvalidOperationException($"Cannot Instantiate: {index}");
        item.SetParent(Owner);
        // Y is the item's middle, negative downwards: a top of 200 and a height of 100 give -250.
        item.Anchored(Anchors.Top, Anchors.Center).At(0, -top - generator.GetSize(index) / 2).Scaled(1).Active = true;
        generator.OnUpdateItemInfo(index, item);
    }

    public float GetFirstSize() => createdObjects.Count == 0 ? 0 : SizeOf(firstIndex);
    public float GetLastSize() => createdObjects.Count == 0 ? 0 : SizeOf(EndIndex - 1);

    protected override void OnLateUpdate() => UpdateItems();

    private static void Require(bool moved, string complaint, double edge, float viewTop = 0)
    {
        if (!moved)
            throw new InvalidOperationException(string.Format(CultureInfo.InvariantCulture, complaint, edge, viewTop));
    }

    private float SizeOf(int index) => Generator?.GetSize(index) ?? 0;

    private bool HasItems()
    {
        if (createdObjects.Count == 0)
            Log.Error("EmptyList Cannot Delete.");

        return createdObjects.Count > 0;
    }

    private void ClearCreatedObjects()
    {
        while (createdObjects.Count > 0)
            Release(0);
    }

    /// <summary>
    /// Takes a position in the list, not an item index.
    /// </summary>
    private void Release(int place)
    {
        var item = createdObjects.GetValueAtIndex(place);
        createdObjects.RemoveAt(place);
        Generator?.OnRelease(item);
    }
}
