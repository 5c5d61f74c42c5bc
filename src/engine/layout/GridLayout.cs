/*
 * Derives the column count from the width or the setting, and measures and places the children by
 * that same count, so both agree.
 */
using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Places its children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }

    /// <summary>The number of columns. If null, as many as there is room for.</summary>
    public int? Columns { get; set; }

    private Vector2 Pitch => CellSize + Spacing;
    /// <summary>
    /// The last column needs no gap after it, so one is added to the room: 320 wide with cells of
    /// 100 and gaps of 10 gives 330 / 110 = 3. The small extra keeps rounding from losing a column.
    /// </summary>
    private int ColumnCount => Math.Max(1, Columns ?? (int)((Room(0) + Spacing.X + .001f) / Pitch.X));

    internal override void Describe(ref HashCode print)
    {
        base.Describe(ref print);
        // A setting left out here would not cause a new layout when it changes.
        print.Add((CellSize, Spacing, Columns));
    }

    private protected override float Measure(List<SceneObject> children, int axis)
    {
        int cells = axis == 0 ? Math.Min(ColumnCount, children.Count) : (int)Math.Ceiling((double)children.Count / ColumnCount);
        // Seven children in three columns make three rows: 3 * 110 - 10 = 320. Without children
        // the result would be negative, hence the limit.
        return Math.Max(0, cells * Pitch[axis] - Spacing[axis]);
    }

    private protected override void Arrange(List<SceneObject> children, int axis, float room)
    {
        var (lead, columns) = (Lead(axis, room - Measure(children, axis)), ColumnCount);
        for (int i = 0; i < children.Count; i++)
            Place(children[i], axis, lead + (axis == 0 ? i % columns : i / columns) * Pitch[axis], CellSize[axis]);
    }
}
