using Q7RModule.CXPool;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>Makes the rush's rows; their pool begins with the first.</summary>
public sealed class RushItemCreator : GildmoreRushItemCreator
{
    private const string ItemName = "RushItem";

    public override GildmoreRushItem Create(SceneObject parent, GildmoreItemData? data)
    {
        if (!Pool.Contains(ItemName))
            Pool.RegisterPool(ItemName, new Lexiglade.Engine.Template(ItemName, RushItem.Layout));

        return CreateInternal<RushItem>(parent, ItemName, data);
    }
}
