using System.Buffers;

namespace Lexiglade.Engine;

/// <summary>One thing in the tree that makes up a screen: a name, a place, a rectangle, components and children.</summary>
/// <remarks>Using a destroyed object does nothing and throws nothing; <see cref="Existence"/> tells whether it is still there.</remarks>
public sealed partial class SceneObject
{
    private readonly SceneTree tree;
    private readonly List<SceneObject> children = [];
    private List<Routine>? routines;
    private bool dormant, dying;

    private SceneObject(string name, SceneObject? parent, bool dormant)
    {
        tree = Run.Current.Tree;
        Id = tree.NextId();
        Name = name;
        this.dormant = dormant;
        if (parent is { IsDestroyed: true })
        {
            IsDestroyed = true;
            return;
        }

        Parent = parent;
        Siblings.Add(this);
        IsShown = ShouldBeShown;
    }

    public int Id { get; }
    public string Name { get; set; }
    public SceneObject? Parent { get; private set; }
    public bool IsDestroyed { get; private set; }

    /// <summary>The children in drawing order. Copy the list before a loop that moves or destroys any.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>Switches the object on or off. Setting this calls the hooks of all components on the object and below it.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value || IsDestroyed)
                return;

            field = value;
            Arrivals++;
            Refresh();
        }
    } = true;

    /// <summary>Whether the object exists, and it and all its parents are switched on.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The names from the top of the tree down to this object, joined by '/'.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (Siblings.Remove(this))
                Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    /// <summary>
    /// Counts how often the object was switched on or off, or got a new parent. So a layout notices an object that left and came back
    /// within a frame.
    /// </summary>
    internal int Arrivals { get; private set; }

    internal bool SurvivesScenes { get; private set; }
    internal List<SceneObject> ChildList => children;

    private List<SceneObject> Siblings => Parent?.children ?? tree.Roots;
    private bool IsDying => dying || Parent is { IsDying: true };
    private bool ShouldBeShown => Active && !dormant && !dying && !IsDestroyed && (Parent?.IsShown ?? true);

    /// <summary>An empty object. Components added to it run at once, unless a parent is still being built or is switched off.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null) => new(name, parent, dormant: false);

    /// <summary>Builds a whole tree before any component in it runs. Then all of them start, parents first.</summary>
    public static SceneObject Build(string name, SceneObject? parent, Action<SceneObject> layout)
    {
        var made = CreateDormant(name, parent);
        try
        {
            layout(made);
        }
        catch
        {
            made.Destroy();
            throw;
        }

        made.ComeAlive();
        return made;
    }

    public SceneObject Child(string name) => Create(name, this);
    public SceneObject Child(string name, Action<SceneObject> layout) => Build(name, this, layout);

    /// <summary>Makes the object the last child of another parent. Keeps its local place and scale, or its place on the screen.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = false)
    {
        if (IsDestroyed || parent == Parent || parent is { IsDestroyed: true } or { IsDying: true })
            return;

        if (parent != null && parent.IsWithin(this))
            throw new InvalidOperationException($"'{Path}' cannot lie inside itself.");

        var (position, rotation, scale) = (Position, WorldRotation, WorldScale);
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        Arrivals++;
        if (keepPlace)
            TakePlace(position, rotation, scale);
        else
            Fitting = default;

        Refresh();
    }

    public void BringToFront() => SiblingIndex = int.MaxValue;
    public void SendToBack() => SiblingIndex = 0;

    /// <summary>True for the object itself and for all below it.</summary>
    public bool IsWithin(SceneObject other) => this == other || (Parent?.IsWithin(other) ?? false);

    /// <summary>Takes the object out of its scene, so that it stays when the scene changes.</summary>
    public void KeepAcrossScenes()
    {
        SetParent(null, keepPlace: true);
        SurvivesScenes = true;
    }

    /// <summary>Destroys the object and all below it, inside the call.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;

        // All hooks run first, while the tree can still be read. Only then is it taken apart.
        dying = true;
        Refresh();
        Visit(static each =>
        {
            if (each.IsDying)
                each.DestroyComponents();
        });
        Siblings.Remove(this);
        Parent = null;
        Visit(static each => each.IsDestroyed = true);
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray())
            child.Destroy();
    }

    /// <summary>Runs the steps to their first wait inside the call. An object that is not shown starts none.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => StartRoutine(steps, startedBy: null);

    public void StopRoutines() => StopRoutines(startedBy: null);

    public override string ToString() => Path;

    internal static SceneObject CreateDormant(string name, SceneObject? parent) => new(name, parent, dormant: true);

    internal void ComeAlive()
    {
        dormant = false;
        Refresh();
    }

    internal Routine StartRoutine(IEnumerator<Wait> steps, Component? startedBy)
    {
        var routine = new Routine(this, startedBy, steps);
        (routines ??= []).Add(routine);
        routine.Resume();
        if (routine.IsRunning)
            Run.Current.Scheduler.Add(routine);

        return routine;
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void StopRoutines(Component? startedBy)
    {
        if (routines is not { Count: > 0 })
            return;

        foreach (var routine in routines.ToArray())
        {
            if (startedBy == null || routine.StartedBy == startedBy)
                routine.Stop();
        }
    }

    // All flags are right before the first hook runs, and a hook that finds nothing to do does nothing:
    // so hooks may switch, move and destroy objects as they like.
    private void Refresh()
    {
        if (IsShown == ShouldBeShown)
            return;

        Visit(static each => each.IsShown = each.ShouldBeShown);
        Visit(static each =>
        {
            if (!each.IsShown)
                each.StopRoutines();

            each.SyncComponents();
        });
    }

    /// <summary>Visits all that lie here and below now, parents first, even those that the visitor moves elsewhere meanwhile.</summary>
    private void Visit(Action<SceneObject> visitor)
    {
        int count = CountWithBelow();
        var all = ArrayPool<SceneObject>.Shared.Rent(count);
        CopyWithBelow(all, 0);
        for (int i = 0; i < count; i++)
            visitor(all[i]);

        ArrayPool<SceneObject>.Shared.Return(all, clearArray: true);
    }

    private int CountWithBelow()
    {
        int count = 1;
        foreach (var child in children)
            count += child.CountWithBelow();

        return count;
    }

    /// <summary>Returns the next free place.</summary>
    private int CopyWithBelow(SceneObject[] all, int place)
    {
        all[place++] = this;
        foreach (var child in children)
            place = child.CopyWithBelow(all, place);

        return place;
    }
}
