using Q7RModule.CXPool;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Takes the rows of the standings from the pool, and gives them back.</summary>
public abstract class GildmoreRushItemCreator
{
    /// <summary>Without data the row keeps what it showed last.</summary>
    public abstract GildmoreRushItem Create(SceneObject parent, GildmoreItemData? data);

    public virtual void Destroy(SceneObject item) => Pool.AbandonImmediate(item);

    protected virtual T CreateInternal<T>(SceneObject parent, string itemName, GildmoreItemData? data) where T : GildmoreRushItem
    {
        var item = Pool.GetItem<T>(itemName, parent)!;
        item.Owner.Scaled(1).Depth = 0;
        if (data != null)
            item.SetData(data);

        return item;
    }
}
