namespace Q7RModule;

/// <summary>Fills the snapping scroller on its object with pages of level cells, and reuses them all for the next grid.</summary>
public class ScrollRectLevel : Component
{
    private readonly List<SceneObject> pages = [], pagePool = [];
    private (Template Of, Vector2 Size)? measured;

    /// <summary>The object that has the <see cref="Listener"/>.</summary>
    public SceneObject? EventListener { get; set; }

    /// <summary>If it is null, a page is empty and as large as this object.</summary>
    public Template? PagePrefab { get; set; }

    public Template? LevelPrefab { get; set; }
    public int PageCount { get; set => field = Math.Max(0, value); }

    /// <summary>The columns of a page.</summary>
    public int Width { get; set => field = Math.Max(0, value); }

    /// <summary>The rows of a page.</summary>
    public int Height { get; set => field = Math.Max(0, value); }

    public Vector2 PageSize => PagePrefab is { } template ? SizeOf(template) : Owner.Size;
    public IScrollRectLevel? Listener => field ??= EventListener?.Get<IScrollRectLevel>();
    public ScrollView? SR => Owner.Get<ScrollView>();
    public HorizontalScrollRectSnap? HSRS => Owner.Get<HorizontalScrollRectSnap>();
    public SceneObject RT => Owner;

    public static List<SceneObject> GetChildren(SceneObject parent) => [.. parent.Children];

    public void Rebuild(int pageCount, int colCount, int rowCount)
    {
        (PageCount, Width, Height) = (pageCount, colCount, rowCount);
        Rebuild();
    }

    public void Rebuild()
    {
        Invalidate();
        if (LevelPrefab == null || SR?.Content == null || Width == 0 || Height == 0)
            return;

        while (pages.Count < PageCount)
            pages.Add(GetPage(Width, Height));

        UpdateLevels();
        HSRS?.Refresh();
    }

    /// <summary>Hides all pages.</summary>
    public void Invalidate()
    {
        pagePool.ForEach(page => page.Active = false);
        pages.Clear();
    }

    public SceneObject GetPage(int colCount, int rowCount)
    {
        if (pagePool.Find(each => !each.Active) is not { } page)
        {
            page = (PagePrefab?.Make(SR?.Content) ?? SceneObject.Create("", SR?.Content)).Scaled(1);
            page.Name = $"Page {pagePool.Count}";
            ShareOut(page.GetOrAdd<ColumnLayout>());
            pagePool.Add(page);
        }

        (page.Size, page.Active) = (PageSize, true);
        UpdateRow(page, rowCount, colCount);
        return page;
    }

    public void UpdateRow(SceneObject page, int rowCount, int colCount)
    {
        while (page.Children.Count < rowCount)
            ShareOut(page.Child("Row").Add<RowLayout>());

        foreach (var (i, row) in GetChildren(page).Index())
        {
            (row.Name, row.Active) = ($"Row {i}", i < rowCount);
            UpdateCol(row, colCount);
        }
    }

    public void UpdateCol(SceneObject row, int colCount)
    {
        while (row.Children.Count < colCount)
            row.Child("Col");

        foreach (var (i, cell) in GetChildren(row).Index())
        {
            if (cell.Children.Count == 0)
                LevelPrefab?.Make(cell).Scaled(1).Anchored(Anchors.Center).At(0, 0).Name = "Level";

            (cell.Name, cell.Active) = ($"Col {i}", i < colCount);
        }
    }

    /// <summary>Fills all pages and cells, also the hidden cells of an earlier, larger grid.</summary>
    public void UpdateLevels()
    {
        if (Listener is not { } listener)
            return;

        foreach (var (p, page) in pages.ToList().Index())
        {
            listener.OnUpdatePage(p, page);
            foreach (var (r, row) in GetChildren(page).Index())
            {
                foreach (var (c, cell) in GetChildren(row).Index())
                    listener.OnUpdateLevel(p, c + r * Width, cell.Children[0]);
            }
        }
    }

    private static void ShareOut(LineLayout line) => line.ChildWidth = line.ChildHeight = ChildSize.Fill;

    // A template is code, so only a copy shows its size. This copy stays inactive.
    private Vector2 SizeOf(Template template)
    {
        if (measured?.Of != template)
        {
            var holder = SceneObject.Create("Sample");
            holder.Active = false;
            measured = (template, template.Make(holder).Size);
            holder.Destroy();
        }

        return measured.Value.Size;
    }
}
