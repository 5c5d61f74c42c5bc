namespace Q7RModule.CXPool;

/// <summary>Where a pooled object stands between its pool and its user.</summary>
public readonly record struct RECYCLE_STATE(int value)
{
    /// <summary>Given back, and waiting for the next frame.</summary>
    public static RECYCLE_STATE ABANDONED => new(0);

    public static RECYCLE_STATE PREPARED => new(1);
    public static RECYCLE_STATE OCCUPIED => new(2);

    public static bool operator ==(RECYCLE_STATE state, int number) => state.value == number;
    public static bool operator !=(RECYCLE_STATE state, int number) => state.value != number;

    public override int GetHashCode() => value;
}
