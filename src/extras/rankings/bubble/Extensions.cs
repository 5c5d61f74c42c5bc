using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>What the ranking's screens add to the team screens' ways of finding a parent.</summary>
public static class Extensions
{
    public static SceneObject? FindParentRecursive(this SceneObject thing, string name) =>
        thing.TraverseParents().FirstOrDefault(parent => parent.Name == name);
}
