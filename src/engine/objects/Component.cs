namespace Lexiglade.Engine;

/// <summary>Gives an object its look or its behaviour. If a hook throws, the error is logged, and only that call ends.</summary>
public abstract class Component
{
    private SceneTree? tree;
    private bool created, creating;

    /// <summary>The object that the component was added to.</summary>
    public SceneObject Owner { get; private set; } = null!;

    public int Id { get; private set; }
    public string Name => Owner.Name;
    public bool IsDestroyed { get => field || Owner is { IsDestroyed: true }; private set; }

    /// <summary>Switches the component on or off. Its routines go on while it is off, because they belong to the object.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Sync();
        }
    } = true;

    /// <summary>Whether the component is enabled and its object is shown.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The order of updates: components with smaller numbers come first.</summary>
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

    /// <summary>Called when the component is added, even while its tree is still being built. Make children and set a size here.</summary>
    protected internal virtual void OnAttached() { }

    /// <summary>Called once, when the object is first shown. The tree that it was built with is complete by then.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first update and before the component is first drawn.</summary>
    protected internal virtual void OnFirstFrame() { }

    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected virtual void OnDisabled() { }

    /// <summary>Called only if <see cref="OnCreated"/> was called.</summary>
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

    /// <summary>Calls the hooks for everything that has changed since the last call.</summary>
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
