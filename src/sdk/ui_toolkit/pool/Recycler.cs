namespace Q7RModule.CXPool;

/// <summary>What makes an object fit for the <see cref="Pool"/>: it lies on the root of every pooled template.</summary>
public class Recycler : Component
{
    public RECYCLE_STATE State { get; set; } = RECYCLE_STATE.PREPARED;

    /// <summary>The name that it was made under; the pool sets it.</summary>
    public string itemName { get; set; } = "";

    public virtual bool IsRecyclable => !Owner.Active;
    public bool IsPrepared => State == RECYCLE_STATE.PREPARED && IsRecyclable;

    internal bool WasHandedOut { get; set; }

    public virtual void Release() => Owner.Active = false;

    public virtual void Reset() => Owner.Active = true;
}
