using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;
using Q7RPlatform.Gildmore;
using PoolItem = Lexiglade.Engine.Template;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Takes the rows of the standings from the pool, and gives them back.</summary>
public abstract class GildmoreRushItemCreator
{
    /// <summary>Returns a row for a player. Without data, the row still shows the last player that it was used for.</summary>
    public abstract GildmoreRushItem Create(SceneObject parent, GildmoreItemData? data);

    public virtual void Destroy(SceneObject item) => Pool.AbandonImmediate(item);

    protected virtual T CreateInternal<T>(SceneObject parent, PoolItem row, GildmoreItemData? data) where T : GildmoreRushItem
    {
        var item = PooledCells.Take<T>(row, parent);
        if (data != null)
            item.SetData(data);

        return item;
    }
}
