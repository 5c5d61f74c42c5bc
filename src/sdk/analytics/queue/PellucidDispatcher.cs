using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Sends the stored events in rounds, one request each. One is deleted when it has arrived, or failed six times.</summary>
public sealed class PellucidDispatcher : IDisposable
{
    private const int MaxTryCount = 5, DaysKept = 3;
    private const double TimeOutSeconds = 3;

    private readonly LogQueue database;
    private readonly PellucidDataBuilder dataBuilder;

    /// <summary>The requests under way. One that is taken out was aborted.</summary>
    private readonly HashSet<Transfer> requestSet = [];

    private readonly Routine? loop;
    private bool isDisposed;

    public PellucidDispatcher(string url, LogQueue database, PellucidDataBuilder dataBuilder, int interval, int requestCount)
    {
        (JavelinLogUrl, this.database, this.dataBuilder) = (url, database, dataBuilder);
        (Interval, RequestCountAtOnce) = (interval, requestCount);
        Run.MayQuit += WantsToQuit;
        loop = TaskManager.StartCoroutine(Start());
    }

    private enum Outcome { Arrived, Failed, Aborted }

    public string JavelinLogUrl { get; }

    /// <summary>Milliseconds of game time between two rounds.</summary>
    public int Interval { get; set; }

    public int RequestCountAtOnce { get; set; }

    /// <summary>Past the rounds and the file, and whatever comes of it.</summary>
    public void SendLogImmediately(LogSchema record)
    {
        if (PellucidDataBuilder.TryCreateJavelinLogLoadingData(record, out var map))
            SendLogInternal(map).Forget();
        else
            Debugger.Error("AnalyticsJavelinSender.SendLogImmediatelyAsync:: Error - parsing logdata");
    }

    /// <summary>What is aborted is sent again in the next run.</summary>
    public bool WantsToQuit()
    {
        if (requestSet.Count == 0)
            return true;

        Debugger.Verbose("-------- AnalyticsJavelinSender :: WantsToQuit");
        Debugger.Verbose($"AnalyticsJavelinSender Abort count: {requestSet.Count}");
        AbortAll();
        return true;
    }

    public void Dispose()
    {
        if (isDisposed || Run.Current.HasEnded)
            return;

        isDisposed = true;
        Run.MayQuit -= WantsToQuit;
        loop?.Stop();
        AbortAll();
        Debugger.Warning("AnalyticsJavelinSender.PellucidDispatcher:: Stopped due to cancellation :The sender was disposed.");
    }

    private IEnumerator<Wait> Start()
    {
        yield return Wait.Until(() => PellucidDataBuilder.HasFinishedInit && database.IsOpen);
        Debugger.Verbose($"AnalyticsJavelinSender.Condition:: {PellucidDataBuilder.HasFinishedInit} {database.IsOpen}");
        ClearExpiredData();
        MakeStateFresh();

        // With nothing to send no round is due, so a game at rest does not wake for one.
        var (somethingWaits, timeIsValid) = (Wait.Until(() => database.Records.Count > 0), Wait.Until(() => dataBuilder.IsValidServerTime));
        while (true)
        {
            yield return somethingWaits;
            yield return Interval < 1 ? Wait.NextFrame : Wait.Seconds(Interval / 1000.0);
            yield return timeIsValid;
            if (Run.Outside.IsReachable)
                RequestLogs(RequestCountAtOnce);
        }
    }

    private void ClearExpiredData()
    {
        var oldest = Run.Clock.UtcNow.AddDays(-DaysKept);
        var expired = database.Records.Where(record => record.TimeStamp < oldest).ToList();
        expired.ForEach(database.Delete);
        if (expired.Count > 0)
            Debugger.Verbose($"AnalyticsJavelinSender.ClearExpiredData:: Deleted Log Count {expired.Count}");
    }

    /// <summary>A request that the end of a run cut off was no attempt.</summary>
    private void MakeStateFresh()
    {
        var cutOff = database.Records.Where(record => record.State == LogState.SENDING).ToList();
        cutOff.ForEach(record => database.Update(record, LogState.PENDING, tryCount: 0));
        if (cutOff.Count > 0)
            Debugger.Verbose($"AnalyticsJavelinSender.MakeStateFresh:: {cutOff.Count} logs was refreshing");
    }

    private void RequestLogs(int maxRequestCount)
    {
        var waiting = database.Records.Where(record => record.State != LogState.SENDING);
        foreach (var record in waiting.Take(maxRequestCount - requestSet.Count).ToList())
            SendAndDeleteLog(record).Forget();
    }

    private async Task SendAndDeleteLog(LogSchema record)
    {
        var outcome = Outcome.Failed;
        if (PellucidDataBuilder.TryCreateJavelinLogLoadingData(record, out var map))
        {
            database.Update(record, LogState.SENDING, record.TryCount);
            outcome = await SendLogInternal(map);
        }
        else
        {
            Debugger.Error("AnalyticsJavelinSender.CreateJavelinLogData:: Error - parsing logdata");
        }

        if (outcome == Outcome.Aborted)
            return;

        if (outcome == Outcome.Arrived || record.TryCount >= MaxTryCount)
            database.Delete(record);
        else
            database.Update(record, LogState.FAILURE, record.TryCount + 1);
    }

    private async Task<Outcome> SendLogInternal(OrderedDictionary<string, string> map)
    {
        string url;
        try
        {
            url = AnalyticsUtils.AddDict2Uri(JavelinLogUrl, map);
        }
        catch (UriFormatException trouble)
        {
            Debugger.Error($"AnalyticsJavelinSender.SendLog:: Exception {trouble.Message}");
            return Outcome.Failed;
        }

        Debugger.Verbose($"AnalyticsJavelinSender.SendLog::url: {url}");
        using var request = new Transfer(HttpMethod.Get, url);
        requestSet.Add(request);
        string? error = (await request.SendWithin(TimeOutSeconds)).text;
        if (!requestSet.Remove(request))
            return Outcome.Aborted;

        if (request.Status is >= 1 and < 400)
        {
            Debugger.Verbose($"AnalyticsJavelinSender.SendLog:: Complete url: {url}, err:{error}, code:{request.Status}");
            return Outcome.Arrived;
        }

        Debugger.Verbose($"AnalyticsJavelinSender.SendLog:: Complete with error code response: {url}, err:{error}, code:{request.Status}");
        return Outcome.Failed;
    }

    private void AbortAll()
    {
        var underWay = requestSet.ToList();
        requestSet.Clear();
        underWay.ForEach(request => request.Abort());
    }
}
