using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Finds a parent by name.</summary>
public static class Extensions
{
    public static SceneObject? FindParentRecursive(this SceneObject thing, string name) =>
        thing.TraverseParents().FirstOrDefault(parent => parent.Name == name);
}
