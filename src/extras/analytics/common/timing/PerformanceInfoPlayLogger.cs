/*
 * Counts the play when it is created and starts a loop that measures one window of ten seconds
 * after another and sends an event after each. Finish and Dispose both cancel the token that the
 * loop waits on.
 */
using System.Globalization;

namespace Q7RModule.CommonLog;

/// <summary>Reports the frame rate of a level, every ten seconds of game time.</summary>
public sealed class PerformanceInfoPlayLogger : IDisposable
{
    public const int LOGGING_SECONDS = 10;

    private readonly DailyCounter order = new("PERFORMANCE_INFO_PLAY_LOGGER_ORDER", "PERFORMANCE_INFO_PLAY_LOGGER_ORDER_DATE");
    private readonly CancellationTokenSource tokenSource = new();
    /// <summary>
    /// This is never reset, so each event contains the moves made so far and not those of its own
    /// window.
    /// </summary>
    private int moveCount;
    private FinishReason finishReason;

    public PerformanceInfoPlayLogger()
    {
        order.Raise();
        Loop().Forget();
    }

    public enum FinishReason { EXIT = -1, NONE, CLEAR }

    public void AddMoveCount(int n) => moveCount += n;

    /// <summary>Stops the reports. The ten seconds that have begun are not reported.</summary>
    public void Finish(FinishReason reason)
    {
        finishReason = reason;
        tokenSource.Cancel();
    }

    public void Dispose() => tokenSource.Cancel();

    private async Task Loop()
    {
        var (plain, device) = (CultureInfo.InvariantCulture, CultureInfo.CurrentCulture);
        for (int index = 1; ; index++)
        {
            // A new meter for each pass keeps the frames of earlier windows out of the rate.
            var window = new FrameRateMeter();
            await Wait.Seconds(LOGGING_SECONDS).AsTask(tokenSource.Token);
            // The seconds come from the number of the window, not from a clock: the third event
            // says 30.
            LogHelper.Log(
                Constants.PerformanceInfoEventName, "performance", order.Count.ToString(plain), (index * LOGGING_SECONDS).ToString(plain),
                TillMasterStage.StageName, moveCount.ToString(device), window.Rate, ((int)finishReason).ToString(device));
        }
    }
}
