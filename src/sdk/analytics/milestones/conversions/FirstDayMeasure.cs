using Q7RModule.CommonLog;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Turns the time played within a day of the install into values from 1 to 63, and reports each one when it is reached.</summary>
/// <param name="next">Returns the lowest value that was not reported yet.</param>
internal sealed class FirstDayMeasure(Func<int> next, Action<int> reached) : IApplicationEventListener
{
    public const int HighestValue = 63;

    private const string EarlierSessionsKey = "24SessionTime";
    private const int Hours = 24, FirstGrowingMinute = 11;

    private readonly ChanceClock stopwatch = new();

    private float TotalSeconds => Preferences.Get(EarlierSessionsKey, 0f) + (float)stopwatch.GetSeconds();

    /// <summary>One value for each of the first minutes. After that, each value takes a tenth longer than the last.</summary>
    public static int GetPlayConversionValue(float totalSeconds)
    {
        int minutes = (int)(totalSeconds / 60);
        return minutes < FirstGrowingMinute ? minutes : (int)MathF.Floor(MathF.Log(minutes, 1.1f) - 14);
    }

    public void Start()
    {
        ApplicationEventHelper.AddListener(this);
        stopwatch.WorkOn();
        TaskManager.StartCoroutine(Loop());
    }

    public void OnAppPause(bool paused)
    {
        if (!paused)
        {
            stopwatch.WorkOn();
            return;
        }

        SavedPreference.Set(EarlierSessionsKey, TotalSeconds);
        stopwatch.ResetAll();
    }

    /// <summary>Stores the time here too, because closing the window sends no pause first.</summary>
    public void OnAppQuit() => OnAppPause(true);

    private IEnumerator<Wait> Loop()
    {
        while (CheckPlayTime())
            yield return Wait.Seconds(1);
    }

    /// <summary>Reports the values that were reached. Returns false when none can follow.</summary>
    private bool CheckPlayTime()
    {
        if (ActionEventBase.SinceInstallTime.TotalHours is > Hours and var hours)
        {
            Debugger.Log($"ConversionValue: {hours} : {Hours}");
            return false;
        }

        int first = next();
        if (first > HighestValue)
            return false;

        float total = TotalSeconds;
        int now = GetPlayConversionValue(total);
        for (int value = first; value <= Math.Min(now, HighestValue); value++)
        {
            Debugger.Log($"SendConversionValue: {value}, {now}, {total}");
            reached(value);
        }

        return true;
    }
}
