namespace Lexiglade.Engine;

/// <summary>A named way to build a tree. Each copy runs the layout again; nothing is cloned.</summary>
public sealed record Template(string Name, Action<SceneObject> Layout)
{
    public SceneObject Make(SceneObject? parent = null) => SceneObject.Build(Name, parent, Layout);
}
