namespace Lexiglade.Net;

/// <summary>Checks again and again whether the network can be reached, and calls back when the result changes.</summary>
public abstract class CheckRoutine
{
    protected const float CheckTimeOut = 15;

    private readonly byte maxTryCount;
    private readonly float tryInterval, reachableInterval;
    private readonly Action<bool> callback;
    private readonly CancellationTokenSource cancelTokenSrc = new();
    private byte currTryCount;
    private float intervalAcc;

    /// <summary>The first check comes a frame later.</summary>
    /// <param name="maxTryCount">How many checks must fail in a row before the result is "not reachable".</param>
    protected CheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    {
        (this.maxTryCount, this.tryInterval, this.reachableInterval, this.key, this.callback) =
            (maxTryCount, tryInterval, reachableInterval, key, callback);
        UpdateLoop(cancelTokenSrc.Token).Forget();
    }

    public enum Status { None, Reachable, NotReachable }

    public int key { get; }
    public Status status { get; private set; }

    public void StopUpdateLoop() => cancelTokenSrc.Cancel();

    protected abstract Task<bool> Check();

    private async Task UpdateLoop(CancellationToken stopped)
    {
        while (true)
        {
            await Wait.NextFrame.AsTask(stopped);
            await Wait.Until(IsCheckDue).AsTask(stopped);
            bool passed = await Check().WaitAsync(stopped);
            stopped.ThrowIfCancellationRequested();

            currTryCount = passed ? (byte)0 : (byte)(currTryCount + 1);
            intervalAcc = passed ? reachableInterval : tryInterval;
            if (passed || currTryCount >= maxTryCount)
                Report(passed);
        }
    }

    // While the device itself has no network, no check is made and the countdown stands still.
    private bool IsCheckDue()
    {
        if (Run.Outside.IsReachable)
            return (intervalAcc -= Run.Clock.UnscaledDelta) <= 0;

        if (status != Status.NotReachable)
            intervalAcc = 0;

        Report(false);
        return false;
    }

    private void Report(bool reachable)
    {
        var verdict = reachable ? Status.Reachable : Status.NotReachable;
        if (verdict == status)
            return;

        status = verdict;
        Log.Guard(callback, reachable);
    }
}
