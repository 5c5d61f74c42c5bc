namespace Q7RPlatform.Covey.UI;

/// <summary>Searches the parents of an object, for example to find the list that a row is in. The object itself is not searched.</summary>
public static class Extensions
{
    /// <summary>Returns the parents, the nearest first.</summary>
    public static IEnumerable<SceneObject> TraverseParents(this SceneObject thing)
    {
        for (var parent = thing.Parent; parent != null; parent = parent.Parent)
            yield return parent;
    }

    public static T? GetComponentInParentRecursive<T>(this SceneObject thing) where T : class => thing.Parent?.GetAbove<T>();
}
