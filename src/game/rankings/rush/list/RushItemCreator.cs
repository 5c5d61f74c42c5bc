/*
 * Builds the standings' rows by passing CreateInternal a template that pairs the type name of
 * RushItem with RushItem.Layout.
 */
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>Makes the rush's rows.</summary>
public sealed class RushItemCreator : GildmoreRushItemCreator
{
    public static Lexiglade.Engine.Template Template => new(nameof(RushItem), RushItem.Layout);

    public override GildmoreRushItem Create(SceneObject parent, GildmoreItemData? data) =>
        CreateInternal<RushItem>(parent, Template, data);
}
