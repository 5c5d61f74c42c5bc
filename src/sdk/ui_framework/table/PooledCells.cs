using Q7RModule.CXPool;

namespace Q7RModule.UI.Extensions;

/// <summary>Cells that are taken from the pool and given back to it, as most tables have them.</summary>
public static class PooledCells
{
    /// <summary>Subscribes to the events of a table whose cells all have one size.</summary>
    /// <param name="release">Called for a cell that has left the view. By default, the cell returns to the pool.</param>
    public static void Serve(
        this TableView table, Func<int> count, Vector2 size, Func<int, SceneObject> cell, Action<SceneObject>? release = null)
    {
        table.OnGetTotalCellItemCount += count;
        table.OnGetCellItemSize += _ => size;
        table.OnGetCellItem += cell;
        table.OnReleaseCellItem += release ?? Pool.AbandonImmediate;
    }

    /// <summary>Takes a cell from the pool, and resets its scale and depth under the new parent.</summary>
    public static T Take<T>(Template template, SceneObject parent) where T : Component
    {
        var cell = Pool.GetItem<T>(template, parent);
        cell.Owner.Scaled(1).Depth = 0;
        return cell;
    }
}
