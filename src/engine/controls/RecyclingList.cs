using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A scrolling list of equal rows, which reuses the few visible ones. Make one with <see cref="ScrollView.AddTo{T}"/>.</summary>
/// <param name="rowLayout">Builds an empty row on an object that is as wide as the list.</param>
/// <param name="fill">Makes a row show the entry with this index, whatever it showed before.</param>
public sealed class RecyclingList(float rowHeight, Action<SceneObject> rowLayout, Action<SceneObject, int> fill) : ScrollView
{
    private const int None = -1;

    // Row i % rows.Count always shows entry i, so scrolling by one entry refills only one row.
    private readonly List<(SceneObject Row, int Index)> rows = [];

    public int Count
    {
        get;
        set
        {
            field = Math.Max(0, value);
            if (Owner != null)
                Refresh();
        }
    }

    /// <summary>The index of the entry that a row shows, given the row or anything in it; -1 for other objects.</summary>
    public int IndexOf(SceneObject part) => rows.Where(each => part.IsWithin(each.Row)).Select(each => each.Index).FirstOrDefault(None);

    /// <summary>Call this when the entries have changed. All rows are filled again before the next picture.</summary>
    public void Refresh()
    {
        Content.SetLength(1, Count * rowHeight);
        for (int i = 0; i < rows.Count; i++)
            rows[i] = (rows[i].Row, None);
    }

    /// <summary>Jumps so that an entry lies in the middle, or as near to it as the ends allow.</summary>
    public void Show(int index)
    {
        float way = Count * rowHeight - Viewport.Size.Y;
        VerticalPosition = way > 0 ? 1 - Math.Clamp(((index + .5f) * rowHeight - Viewport.Size.Y / 2) / way, 0, 1) : 1;
    }

    protected internal override void OnAttached() => Refresh();

    protected internal override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var seen = VisibleRect;
        while (rows.Count < Math.Min(Count, (int)Math.Ceiling(seen.Height / rowHeight) + 1))
            rows.Add((Content.Child("Row", BuildRow), None));

        int first = Math.Clamp((int)(-seen.Top / rowHeight), 0, Math.Max(0, Count - rows.Count));
        for (int index = first; index < first + rows.Count; index++)
            Place(index);
    }

    private void BuildRow(SceneObject row)
    {
        (row.AnchorMin, row.AnchorMax, row.SizeDelta) = (Anchors.TopLeft, Anchors.TopRight, new Vector2(0, rowHeight));
        rowLayout(row);
    }

    private void Place(int index)
    {
        var (row, shown) = rows[index % rows.Count];
        row.Active = index < Count;
        if (shown == index || index >= Count)
            return;

        rows[index % rows.Count] = (row.At(0, -(index + .5f) * rowHeight), index);
        Log.Guard(static call => call.fill(call.row, call.index), (fill, row, index));
    }
}
