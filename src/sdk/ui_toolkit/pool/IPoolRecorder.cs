namespace Q7RModule.CXPool;

/// <summary>Keeps count of how the pool is used, for tuning its warm-up.</summary>
public interface IPoolRecorder
{
    void WriteProfile();
}
