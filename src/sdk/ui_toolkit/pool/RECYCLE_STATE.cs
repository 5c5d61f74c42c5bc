namespace Q7RModule.CXPool;

/// <summary>Whether a pooled object is free (PREPARED), in use (OCCUPIED) or returned (ABANDONED).</summary>
public readonly record struct RECYCLE_STATE(int value)
{
    /// <summary>Returned in this frame, and free from the next one on.</summary>
    public static RECYCLE_STATE ABANDONED => new(0);

    public static RECYCLE_STATE PREPARED => new(1);
    public static RECYCLE_STATE OCCUPIED => new(2);

    public static bool operator ==(RECYCLE_STATE state, int number) => state.value == number;
    public static bool operator !=(RECYCLE_STATE state, int number) => state.value != number;

    public override int GetHashCode() => value;
}
