namespace Lexiglade.Engine;

// An object's components, and the ways to find objects and components. T can be an interface.
public partial class SceneObject
{
    private readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    internal List<Component> ComponentList => components;

    /// <summary>Returns the shown object whose path ends with these names, anywhere in the tree.</summary>
    public static SceneObject? FindAnywhere(string path, bool includeInactive = false) => Everything(includeInactive)
        .Where(each => path.EndsWith(each.Name, StringComparison.Ordinal))
        .FirstOrDefault(each => $"/{each.Path}".EndsWith($"/{path}", StringComparison.Ordinal));

    public static IEnumerable<T> FindAll<T>(bool includeInactive = false) where T : class =>
        Everything(includeInactive).SelectMany(each => each.components.OfType<T>());

    /// <summary>All objects of the run, in tree order.</summary>
    public static IEnumerable<SceneObject> Everything(bool includeInactive = false) =>
        Run.Current.Tree.Roots.Where(root => includeInactive || root.IsShown).SelectMany(root => root.SelfAndBelow(includeInactive));

    /// <summary>Adds a new component. On a shown object, its hooks run before the caller can set its fields.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields are filled already, so that its hooks find them even on a shown object.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Attach(this, tree);
        if (IsDestroyed)
            return component;

        components.Add(component);
        component.OnAttached();
        component.Sync();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>On this object, or else on the nearest parent that has one.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>On this object or below it, the first in tree order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class => GetAllBelow<T>(includeInactive).FirstOrDefault();

    public IEnumerable<T> GetAllBelow<T>(bool includeInactive = false) where T : class =>
        SelfAndBelow(includeInactive).SelectMany(each => each.components.OfType<T>());

    /// <summary>A child by name, or one further down by names joined with '/'; active or not.</summary>
    public SceneObject? Find(string path) =>
        path.Split('/').Aggregate((SceneObject?)this, (at, name) => at?.children.Find(child => child.Name == name));

    /// <summary>The first object of this name at any depth below; active or not.</summary>
    public SceneObject? FindBelow(string name) => SelfAndBelow(includeInactive: true).Skip(1).FirstOrDefault(each => each.Name == name);

    /// <summary>This object and all below it, in tree order; an inactive child is passed over with all that it holds.</summary>
    public IEnumerable<SceneObject> SelfAndBelow(bool includeInactive = false)
    {
        var left = new Stack<SceneObject>([this]);
        while (left.TryPop(out var next))
        {
            yield return next;
            for (int i = next.children.Count - 1; i >= 0; i--)
            {
                if (includeInactive || next.children[i].Active)
                    left.Push(next.children[i]);
            }
        }
    }

    private void SyncComponents()
    {
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            component.Sync();

            // A hook that destroys a component shifts the list, so the loop begins again. Hooks that have run do not run again.
            if (i >= components.Count || components[i] != component)
                i = -1;
        }
    }

    private void DestroyComponents()
    {
        foreach (var component in components.ToArray())
            component.End();
    }
}
