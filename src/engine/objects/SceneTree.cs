namespace Lexiglade.Engine;

/// <summary>All objects of a run, and the list in which their components are updated.</summary>
internal sealed class SceneTree
{
    private readonly List<Component> running = [];
    private readonly List<Component> joining = [];
    private int lastId;

    public List<SceneObject> Roots { get; } = [];

    public int NextId() => ++lastId;

    public void List(Component component)
    {
        if (component.IsListed)
            return;

        component.IsListed = true;
        joining.Add(component);
    }

    public void Update() => Step(static component => component.OnUpdate());
    public void LateUpdate() => Step(static component => component.OnLateUpdate());

    /// <summary>Calls all running components because of a system event, in update order.</summary>
    public void Tell(Action<Component> news)
    {
        foreach (var component in running.Union(joining).OrderBy(each => each.UpdateOrder).ToArray())
        {
            if (component.IsRunning)
                Log.Guard(news, component);
        }
    }

    public void DestroyAll()
    {
        foreach (var root in Roots.ToArray())
            root.Destroy();
    }

    /// <summary>Adds new components to the updates, and gives them their first frame. Includes components that those add.</summary>
    public void Admit()
    {
        for (int i = 0; i < joining.Count; i++)
        {
            var component = joining[i];
            if (!(component.IsListed = component.IsRunning))
                continue;

            int place = running.Count;
            while (place > 0 && running[place - 1].UpdateOrder > component.UpdateOrder)
                place--;

            running.Insert(place, component);
            if (component.HadFirstFrame)
                continue;

            component.HadFirstFrame = true;
            Log.Guard(static each => each.OnFirstFrame(), component);
        }

        joining.Clear();
    }

    private void Step(Action<Component> hook)
    {
        running.RemoveAll(static component => !(component.IsListed = component.IsRunning));
        Admit();
        for (int i = 0; i < running.Count; i++)
        {
            if (running[i].IsRunning)
                Log.Guard(hook, running[i]);
        }
    }
}
