namespace Q7RModule.UI.Extensions;

/// <summary>A list of cells of any sizes, packed into rows or columns, of which only those in sight hold objects.</summary>
/// <remarks>Make one with <see cref="ScrollView.AddTo{T}"/>, subscribe to its events, and call <see cref="RefreshAll"/>.</remarks>
public partial class TableView : ScrollView
{
    private readonly List<CellGroup> groups = [];
    private Routine? contentMove;
    private bool isInitialized;

    /// <summary>Stored at the start, because the home page's pager turns the list's scrolling off while it is dragged.</summary>
    private bool isVertical;

    /// <summary>No group outside these is shown, so a scroll need not look at the others.</summary>
    private (int First, int Last) shown = (int.MaxValue, -1);

    public event Func<int>? OnGetTotalCellItemCount;

    /// <summary>Returns the size of a cell. Called for every cell at each refresh.</summary>
    public event Func<int, Vector2>? OnGetCellItemSize;

    /// <summary>Returns a child of <see cref="ScrollView.Content"/> that shows this cell. The table sets its position.</summary>
    public event Func<int, SceneObject>? OnGetCellItem;

    public event Action<SceneObject>? OnReleaseCellItem;

    /// <summary>Carries the content's anchored position.</summary>
    public event Action<Vector2>? OnScrolling;

    public ItemAlign Align { get; init; }
    public Vector2 Spacing { get; init; }

    /// <summary>The part of a vector that lies along the list.</summary>
    private int Along => isVertical ? 1 : 0;

    private int Across => 1 - Along;

    /// <summary>1 if the list runs to the right or upwards, and otherwise -1.</summary>
    private int Heading => isVertical == (Align == ItemAlign.LeftOrTop) ? -1 : 1;

    private (Vector2 Anchor, string Complaint) Start => (Vertical, Align) switch
    {
        (true, ItemAlign.LeftOrTop) => (Anchors.Top, "Vertical-Top must content set center-top anchored!"),
        (true, _) => (Anchors.Bottom, "Vertical-Bottom must content set center-bottom anchored!"),
        (_, ItemAlign.LeftOrTop) => (Anchors.Left, "Horizontal-Left must content set left-center anchored!"),
        _ => (Anchors.Right, "Horizontal-Right must content set right-center anchored!"),
    };

    /// <summary>Builds the list again. Without <paramref name="resetPos"/> it keeps its scroll position.</summary>
    public virtual void RefreshAll(bool resetPos = false, int focusIdx = 0, float focusPosRate = 0, float focusDuration = 0)
    {
        if (!CheckInitialize())
            return;

        ClearAllCells();
        Content.Size = Pack();
        if (resetPos)
            FocusItem(focusIdx, focusPosRate, focusDuration);
        else
            Show(GetWindow() ?? All);
    }

    /// <param name="index">If no cell has this index, the last cell is used.</param>
    /// <param name="posRate">The cell's place in the view, from 0 at the edge where the list starts to 1 at the other edge.</param>
    public virtual void FocusItem(int index, float posRate = 0, float duration = 0)
    {
        if (!CheckInitialize() || groups.Count == 0)
            return;

        var (group, view) = (GetGroupRect(index), Viewport.Size[Along]);
        float wanted = StartOf(group) - Math.Clamp(posRate, 0, 1) * (view - group.Size[Along]);
        var target = OnAxes(-Heading * Math.Clamp(wanted, 0, Math.Max(0, Content.Size[Along] - view)), 0);
        Stop();
        contentMove?.Stop();
        if (IsNear(duration, 0) || !Owner.IsShown)
        {
            Content.AnchoredPosition = target;
            OnScroll(NormalizedPosition);
            return;
        }

        // Fill the list now. If it is at the target already, it reports no movement, and would stay empty after a refresh.
        if (GetWindow() is { } window)
            Show(window);

        contentMove = StartRoutine(MoveContent(target, duration));
    }

    public virtual void ClearAllCells()
    {
        if (!CheckInitialize())
            return;

        Show((int.MaxValue, -1));
        groups.Clear();
    }

    /// <summary>The rectangle of the group that holds the cell, or else of the last group. See <see cref="CellGroup"/>.</summary>
    public Rect GetGroupRect(int index) => groups.Count == 0 ? default : (GroupOf(index) ?? groups[^1]).rect;

    /// <summary>
    /// The distance from the start of the view to the cell's group. A list that is pulled past an end counts as resting there.
    /// </summary>
    public float GetPlaceInView(int index)
    {
        float scrolled = -Heading * Content.AnchoredPosition[Along], way = Content.Size[Along] - Viewport.Size[Along];
        return StartOf(GetGroupRect(index)) - Math.Clamp(scrolled, 0, Math.Max(0, way));
    }

    /// <summary>Returns null while the cell is out of sight.</summary>
    public SceneObject? GetListItem(int index) => GroupOf(index) is { items: { } items } group ? items[index - group.startIdx] : null;

    public void OnScroll(Vector2 normalPos)
    {
        OnScrolling?.Invoke(Content.AnchoredPosition);
        Show(GetWindow() ?? All);
    }

    /// <summary>A drag that is more across the list than along it goes to the parents.</summary>
    public override bool TakesDrag(PointerEvent pointer) =>
        (Horizontal || Vertical) && Math.Abs(pointer.Travel[Along]) >= Math.Abs(pointer.Travel[Across]);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        contentMove?.Stop();
        base.OnBeginDrag(pointer);
    }

    protected override void AnchorContent() => Content.Anchored(Start.Anchor);

    protected override void OnCreated()
    {
        base.OnCreated();
        CheckInitialize();
    }

    private static bool IsNear(float a, float b) =>
        Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    private bool CheckInitialize()
    {
        if (isInitialized)
            return true;

        bool IsAtStart(Vector2 point) => IsNear(point.X, Start.Anchor.X) && IsNear(point.Y, Start.Anchor.Y);

        string? complaint = Horizontal == Vertical ? "Table view must have only one scroll direction!"
            : IsAtStart(Content.AnchorMin) && IsAtStart(Content.AnchorMax) && IsAtStart(Content.Pivot) ? null
            : Start.Complaint;
        if (complaint != null)
        {
            Log.Error(complaint);
            return false;
        }

        isVertical = Vertical;
        Moved += OnScroll;
        return isInitialized = true;
    }

    private IEnumerator<Wait> MoveContent(Vector2 target, float duration)
    {
        var start = Content.AnchoredPosition;
        for (float elapsed = 0; elapsed <= duration;)
        {
            yield return Wait.NextFrame;
            elapsed += Run.Clock.Delta;
            float share = Math.Min(1, elapsed / duration), eased = share * share * (3 - 2 * share);
            Content.AnchoredPosition = target * eased + start * (1 - eased);
        }
    }
}
