namespace Q7RModule.UI.Extensions;

// Packing the cells into groups, and filling those in sight. Lengths count from the edge that the list starts at.
public partial class TableView
{
    private (int First, int Last) All => (0, groups.Count - 1);

    protected virtual void FillGroup(int groupIdx)
    {
        ReleaseGroup(groupIdx);
        var group = groups[groupIdx];
        var items = new SceneObject?[group.endIdx - group.startIdx + 1];
        groups[groupIdx] = group with { items = items };
        shown = (Math.Min(shown.First, groupIdx), Math.Max(shown.Last, groupIdx));

        // Rows fill from the left and columns from the top, each cell on the group's middle line.
        var corner = Align == ItemAlign.LeftOrTop ? Anchors.TopLeft : isVertical ? Anchors.BottomLeft : Anchors.TopRight;
        var place = OnAxes(Heading * (StartOf(group.rect) + group.rect.Size[Along] / 2), 0);
        for (int i = 0; i < items.Length; i++)
        {
            var cell = items[i] = OnGetCellItem?.Invoke(group.startIdx + i)
                ?? throw new InvalidOperationException($"{this} got no object for cell {group.startIdx + i}.");
            cell.Anchored(corner, isVertical ? Anchors.Left : Anchors.Top).AnchoredPosition = place;
            place[Across] += (cell.Size[Across] + Spacing[Across]) * (isVertical ? 1 : -1);
        }
    }

    protected virtual void ReleaseGroup(int groupIdx)
    {
        if (groups[groupIdx].items is not { } items)
            return;

        groups[groupIdx] = groups[groupIdx] with { items = null };
        foreach (var cell in items)
        {
            if (cell != null)
                OnReleaseCellItem?.Invoke(cell);
        }
    }

    private Vector2 OnAxes(float along, float across) => isVertical ? new(across, along) : new(along, across);
    private float StartOf(Rect group) => Heading * group.Min[Along];

    /// <summary>Makes the groups, and returns their total size. A group takes its first cell however large that is.</summary>
    private Vector2 Pack()
    {
        Vector2[] sizes = [.. Enumerable.Range(0, Math.Max(0, OnGetTotalCellItemCount?.Invoke() ?? 0)).Select(SizeOf)];
        float room = Owner.Size[Across], end = 0, widest = 0;
        for (int next = 0; next < sizes.Length;)
        {
            int first = next++;
            var (length, width) = (sizes[first][Along], sizes[first][Across]);
            for (; next < sizes.Length && width + sizes[next][Across] + Spacing[Across] <= room; next++)
                (length, width) = (Math.Max(length, sizes[next][Along]), width + sizes[next][Across] + Spacing[Across]);

            float start = first == 0 ? 0 : end + Spacing[Along];
            groups.Add(new CellGroup(new Rect(OnAxes(Heading * start, 0), OnAxes(length, width)), first, next - 1));
            (end, widest) = (start + length, Math.Max(widest, width));
        }

        return OnAxes(end, widest);

        Vector2 SizeOf(int index) => OnGetCellItemSize?.Invoke(index) ?? Vector2.Zero;
    }

    /// <summary>Fills these groups and releases all others, in their order.</summary>
    private void Show((int First, int Last) window)
    {
        for (int i = Math.Min(shown.First, window.First); i <= Math.Max(shown.Last, window.Last) && i < groups.Count; i++)
        {
            bool isWanted = i >= window.First && i <= window.Last;
            if (isWanted && !groups[i].isShown)
                FillGroup(i);
            else if (!isWanted && groups[i].isShown)
                ReleaseGroup(i);
        }

        shown = window;
    }

    /// <summary>
    /// The first and last visible group: those with an edge, spacing included, inside the table's rectangle. Null if there is none.
    /// </summary>
    private (int First, int Last)? GetWindow()
    {
        float gap = Spacing[Along], start = -Heading * Content.AnchoredPosition[Along] - ViewportInset(), end = start + Owner.Size[Along];
        float Front(int i) => StartOf(groups[i].rect) - gap;
        float Back(int i) => StartOf(groups[i].rect) + groups[i].rect.Size[Along] + gap;
        bool IsContainGroup(int i) => i < groups.Count && ((Front(i) > start && Front(i) < end) || (Back(i) > start && Back(i) < end));

        int first = 0;
        for (int beyond = groups.Count; first < beyond;)
        {
            int middle = (first + beyond) / 2;
            (first, beyond) = Back(middle) > start ? (first, middle) : (middle + 1, beyond);
        }

        while (first < groups.Count && Front(first) < end && !IsContainGroup(first))
            first++;

        int last = first;
        while (IsContainGroup(last + 1))
            last++;

        return IsContainGroup(first) ? (first, last) : null;
    }

    /// <summary>
    /// The distance from the table's edge to its viewport. World positions would not do, because an opening popup has a scale of 0.
    /// </summary>
    private float ViewportInset()
    {
        float EdgeOf(SceneObject item) => (Heading > 0 ? item.Rect.Min : item.Rect.Max)[Along];

        float edge = EdgeOf(Viewport);
        for (var at = Viewport; at != Owner && at != null; at = at.Parent)
            edge = at.LocalPosition[Along] + edge * at.Scale[Along];

        return Heading * (edge - EdgeOf(Owner));
    }

    private CellGroup? GroupOf(int index)
    {
        for (int low = 0, high = groups.Count - 1; low <= high;)
        {
            int middle = (low + high) / 2;
            if (index < groups[middle].startIdx)
                high = middle - 1;
            else if (index > groups[middle].endIdx)
                low = middle + 1;
            else
                return groups[middle];
        }

        return null;
    }
}
