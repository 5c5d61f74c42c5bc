namespace Lexiglade.SpriteKit;

/// <summary>Makes a horizontal <see cref="SpryUIScrollableArea"/> a pager, with pages of its own or with three that it recycles.</summary>
/// <remarks>Lengths are in the units of its object, which also needs a box collider.</remarks>
public sealed partial class SpryUIScrollPage : Component
{
    private const int RecycledPages = 3;

    private readonly List<SceneObject> pages = [];
    private SpryUIScrollableArea? area;
    private IScrollPage? listener;
    private int pageIndex, pageCount;

    /// <summary>The pages are <see cref="customPages"/>. Otherwise three are recycled, and a caller sets the count.</summary>
    public bool designInEditor { get; init; } = true;

    /// <summary>Pages carry grids of level cells, and the listener must be an <see cref="IScrollLevel"/>.</summary>
    public bool useLevelPackage { get; init; }

    /// <summary>With <see cref="customPages"/>, only the current page and its neighbours stay active.</summary>
    public bool autoDeactivePage { get; set; } = true;

    /// <summary>A page is as long as the stage is wide, and not <see cref="PageGap"/>.</summary>
    public bool pageLengthIsScreen { get; init; } = true;

    /// <summary>Has no effect: there are always three recycled pages.</summary>
    public int preparePageCount { get; init; }

    public IReadOnlyList<SceneObject> customPages { get; set; } = [];
    public Template? pagePrefab { get; set; }
    public Template? levelPrefab { get; set; }
    public int packageWidth { get; set; } = 5;
    public int packageHeight { get; set; } = 5;
    public Vector2 levelSize { get; set; }
    public Vector2 packageMargin { get; set; }
    public Vector2 packageOffset { get; set; }

    /// <summary>
    /// The object that has the listener. Also gets "OnCompleteSwipe" with the index of the page that was left, once a move has settled.
    /// </summary>
    public SceneObject? eventListener { get; set; }

    public float PageGap
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            area?.VisibleAreaLength = value;
            StartOver();
        }
    }

    /// <summary>Can be set only after the pager has been created.</summary>
    public int PageCount
    {
        get => pageCount;
        set
        {
            if (pageCount == value || area == null)
                return;

            pageCount = value;
            StartOver();
        }
    }

    /// <summary>Setting this fills the pages and calls the listener, but does not scroll. <see cref="ChangePage"/> does both.</summary>
    public int PageIndex
    {
        get => pageIndex;
        set
        {
            int before = pageIndex;
            pageIndex = Clamped(value);
            if (pageIndex == before)
            {
                Invalidate();
                return;
            }

            if (!designInEditor)
                UpdatePages();

            Invalidate();
            UpdateIcons();
            listener?.OnChangedPage(this, PageAt(pageIndex), pageIndex);
        }
    }

    internal Vector2 GridSize => (levelSize + packageMargin) * new Vector2(packageWidth, packageHeight) - packageMargin;

    /// <summary>Fills the current page and its neighbours again.</summary>
    public void Invalidate()
    {
        if (pageCount == 0)
            return;

        if (pageIndex >= pageCount)
        {
            Log.Warning("Wrong page index.");
            return;
        }

        // A page that stays in sight is not switched off and on: that would end a press on it.
        for (int i = 0; i < pages.Count && designInEditor && autoDeactivePage; i++)
            pages[i].Active &= Math.Abs(i - pageIndex) <= 1 && i < pageCount;

        foreach (int index in new[] { pageIndex, pageIndex - 1, pageIndex + 1 }.Where(index => index >= 0 && index < pageCount))
            UpdatePage(PageAt(index), index);
    }

    protected override void OnCreated()
    {
        listener = useLevelPackage ? eventListener?.Get<IScrollLevel>() : eventListener?.Get<IScrollPage>();
        if (Complaint() is { } complaint)
        {
            Log.Warning(complaint);
            return;
        }

        area = Owner.Get<SpryUIScrollableArea>()!;
        (area.Inertia, area.WheelStep) = (false, 0);
        area.VisibleAreaLength = pageLengthIsScreen ? View.ScreenSize.X : PageGap;
        if (!designInEditor)
        {
            CreatePages(RecycledPages);
            return;
        }

        pages.AddRange(customPages);
        pages.ForEach(page => page.SetParent(area.ContentContainer));
        PageCount = pages.Count;
    }

    private string? Complaint() =>
        Owner.Get<SpryUIScrollableArea>() == null ? "Can't find 'SpryUIScrollableArea' component."
        : Owner.Get<BoxCollider>() == null ? "Can't find 'BoxCollider' component."
        : useLevelPackage && eventListener != null && listener == null ? "Event Listener must inherit 'IScrollLevel'"
        : null;

    private int Clamped(int index) => Math.Max(0, Math.Min(index, pageCount - 1));
    private SceneObject PageAt(int index) => pages[designInEditor ? index : index - pageIndex + 1];

    /// <summary>Lays out the pages, and goes back to the first.</summary>
    private void StartOver()
    {
        if (area == null)
            return;

        tween?.Kill();
        pageIndex = 0;
        UpdatePages();
        (area.Value, area.ContentLength) = (0, area.VisibleAreaLength * pageCount);
        UpdateIcons();

        // The recycled pages still hold the levels of the pages that they showed before.
        if (!designInEditor)
            Invalidate();
    }

    private void CreatePages(int total)
    {
        while (pages.Count < total)
        {
            var page = pagePrefab?.Make(area!.ContentContainer) ?? area!.ContentContainer.Child("Page");
            pages.Add(page);
            if (useLevelPackage)
                page.GetOrAdd<PackagePage>().Reset(this);
        }
    }

    private void UpdatePages()
    {
        if (designInEditor)
            CreatePages(pageCount);

        foreach (var (i, page) in pages.Index())
        {
            int place = designInEditor ? i : pageIndex - 1 + i;
            (page.Name, page.LocalPosition) = ($"Page{place}", new Vector3(place * area!.VisibleAreaLength, 0, 0));
            page.Active = place >= 0 && place < pageCount;
        }
    }

    private void UpdatePage(SceneObject page, int index)
    {
        page.Active = true;
        listener?.OnUpdatePage(this, page, index);
        if (!useLevelPackage || designInEditor || listener is not IScrollLevel filler || page.Get<PackagePage>() is not { } grid)
            return;

        int cells = packageWidth * packageHeight;
        for (int slot = 0; slot < cells && grid[slot] is { } level; slot++)
        {
            filler.OnUpdateLevel(this, level, index, index * cells + slot, out bool enable);
            level.Active = enable;
        }
    }
}
