namespace Lexiglade.Engine;

/// <summary>What gives an object its look or its behaviour. An error in a hook is logged and ends only that call.</summary>
public abstract class Component
{
    private SceneTree? tree;
    private bool created, creating;

    /// <summary>The object that carries it; there from the moment it is added.</summary>
    public SceneObject Owner { get; private set; } = null!;

    public int Id { get; private set; }
    public string Name => Owner.Name;
    public bool IsDestroyed { get => field || Owner is { IsDestroyed: true }; private set; }

    /// <summary>The component's own switch. Routines go on while it is off: they belong to the object.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Sync();
        }
    } = true;

    /// <summary>Enabled, on an object that is shown.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Where two components must be updated in a fixed order, the smaller number comes first.</summary>
    protected internal virtual int UpdateOrder => 0;

    internal bool IsListed { get; set; }
    internal bool HadFirstFrame { get; set; }

    public Routine StartRoutine(IEnumerator<Wait> steps) => Owner.StartRoutine(steps, this);

    /// <summary>Stops the routines that this component started.</summary>
    public void StopRoutines() => Owner.StopRoutines(this);

    /// <summary>Takes the component off its object, which stays.</summary>
    public void Remove()
    {
        End();
        Owner.ComponentList.Remove(this);
    }

    public override string ToString() => $"{Owner?.Path} ({GetType().Name})";

    /// <summary>Inside the call that adds it, even while its tree is being built: the place to make children and set a size.</summary>
    protected internal virtual void OnAttached() { }

    /// <summary>Once, when its object is first shown. The tree that it was built with is whole by then.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before its first update and before it is first drawn.</summary>
    protected internal virtual void OnFirstFrame() { }

    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected virtual void OnDisabled() { }

    /// <summary>Only for a component that was created.</summary>
    protected virtual void OnDestroyed() { }

    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnQuit() { }

    internal void Attach(SceneObject owner, SceneTree sceneTree)
    {
        if (tree != null)
            throw new InvalidOperationException($"{this} lies on an object already.");

        (Owner, tree, Id) = (owner, sceneTree, sceneTree.NextId());
    }

    /// <summary>Runs the hooks that are owed, if any.</summary>
    internal void Sync()
    {
        if (tree == null || creating)
            return;

        if (!created && Owner.IsShown && !IsDestroyed)
        {
            created = creating = true;
            Log.Guard(static self => self.OnCreated(), this);
            creating = false;
        }

        bool running = Enabled && Owner.IsShown && !IsDestroyed;
        if (running == IsRunning)
            return;

        IsRunning = running;
        if (running)
            tree.List(this);

        Log.Guard(running ? static self => self.OnEnabled() : static self => self.OnDisabled(), this);
    }

    internal void End()
    {
        if (IsDestroyed)
            return;

        IsDestroyed = true;
        StopRoutines();
        Sync();
        if (created)
            Log.Guard(OnDestroyed);
    }
}
