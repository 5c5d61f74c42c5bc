namespace TimeUtility;

/// <summary>Where the user of the <see cref="TimerManager"/> keeps its timers, by the numbers of their types.</summary>
public interface ITimerDataSource
{
    bool GetTimer(int key, out DateTime startTime, out DateTime endTime);
    void SaveTimer(int key, DateTime startTime, DateTime endTime);
    void ClearTimer(int key);
}
