using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>Makes the rush's rows.</summary>
public sealed class RushItemCreator : GildmoreRushItemCreator
{
    private const string ItemName = "RushItem";

    public override GildmoreRushItem Create(SceneObject parent, GildmoreItemData? data) =>
        CreateInternal<RushItem>(parent, new(ItemName, RushItem.Layout), data);
}
