/*
 * Counts down to an end time in a text, which a routine rewrites every second. SetTimer stops the
 * previous routine first, so two never write to the same text. Once the end has passed, the
 * routine writes the closing text and invokes the callback.
 */
using System.Globalization;

namespace Lexiglade.Rankings;

/// <summary>Shows a countdown by the device's clock. The rush's popups use <see cref="Shell.TimerHolder"/> instead.</summary>
public sealed class RushTimerHolder(Text timerText) : Component
{
    private DateTime destTime;
    private Routine? ticking;
    private Action? OnFinishTimer;

    public bool IsEnd => destTime < Run.Clock.Now;

    public void SetTimer(DateTime end, Action? onFinish)
    {
        StopTimer();
        (destTime, OnFinishTimer) = (end, onFinish);
        Debugger.Log($"setted destTime : {destTime}");
        Debugger.Log("Start CoUpdateTimer");
        ticking = StartRoutine(CoUpdateTimer());
    }

    /// <summary>
    /// Leaves the last text standing and does not invoke the callback.
    /// </summary>
    public void StopTimer() => ticking?.Stop();
    public void TimerOff() => timerText.Value = "--:--:--";

    private IEnumerator<Wait> CoUpdateTimer()
    {
        while (!IsEnd)
        {
            var left = destTime - Run.Clock.Now;
            // 29 hours left reads "1D 05h", and 5 hours left reads "05:00:00".
            timerText.Value = left.ToString(left.Days >= 1 ? "d'D 'hh'h'" : @"hh\:mm\:ss", CultureInfo.InvariantCulture);
            yield return Wait.Seconds(1);
        }

        Debugger.Log("---------- finish");
        timerText.Value = "Finished!";
        OnFinishTimer?.Invoke();
    }
}
