namespace Q7RPlatform.Covey.UI;

/// <summary>How a row or a bubble finds the list or the screen that it lies in. The object itself never counts.</summary>
public static class Extensions
{
    /// <summary>The nearest first.</summary>
    public static IEnumerable<SceneObject> TraverseParents(this SceneObject thing)
    {
        for (var parent = thing.Parent; parent != null; parent = parent.Parent)
            yield return parent;
    }

    public static T? GetComponentInParentRecursive<T>(this SceneObject thing) where T : class => thing.Parent?.GetAbove<T>();
}
