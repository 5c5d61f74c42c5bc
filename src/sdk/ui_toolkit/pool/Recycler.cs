namespace Q7RModule.CXPool;

/// <summary>Holds the state of a pooled object. Every template of the <see cref="Pool"/> has this component on its root.</summary>
public class Recycler : Component
{
    public RECYCLE_STATE State { get; set; } = RECYCLE_STATE.PREPARED;

    /// <summary>The name that the object was requested by. Set by the pool.</summary>
    public string itemName { get; set; } = "";

    public virtual bool IsRecyclable => !Owner.Active;
    public bool IsPrepared => State == RECYCLE_STATE.PREPARED && IsRecyclable;

    internal bool WasHandedOut { get; set; }

    public virtual void Release() => Owner.Active = false;

    public virtual void Reset() => Owner.Active = true;
}
