namespace TimeUtility;

/// <summary>Stores the timers of the <see cref="TimerManager"/>, by the number of their type.</summary>
public interface ITimerDataSource
{
    bool GetTimer(int key, out DateTime startTime, out DateTime endTime);
    void SaveTimer(int key, DateTime startTime, DateTime endTime);
    void ClearTimer(int key);
}
