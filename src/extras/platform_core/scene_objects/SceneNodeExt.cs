namespace Corvella;

/// <summary>Finds or makes the children and components of a scene object.</summary>
public static class SceneNodeExt
{
    public static SceneObject CreateSceneNodeWithName(this SceneObject thisNode, string name) => thisNode.Child(name);

    public static SceneObject GetOrCreateSceneNodeWithName(this SceneObject thisNode, string name) =>
        thisNode.Find(name) ?? thisNode.Child(name);

    /// <summary>Adds a component to a new object, which is named after the type and outlives scenes.</summary>
    public static T CreateTemporarySceneNodeWithComponent<T>() where T : Component, new()
    {
        var node = SceneObject.Create(typeof(T).FullName!);
        node.KeepAcrossScenes();
        return node.Add<T>();
    }

    /// <summary>Adds a component to a new child, which lives as long as its parent.</summary>
    public static T CreateTemporarySceneNodeWithComponent<T>(this SceneObject thisNode) where T : Component, new() =>
        thisNode.Child(typeof(T).FullName!).Add<T>();

    public static T GetOrCreateComponent<T>(this SceneObject thisNode) where T : Component, new() => thisNode.GetOrAdd<T>();
}
