using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Sends the stored events in rounds, one request each. Deletes an event that has arrived, or has failed six times.</summary>
/// <remarks>An outage is no failure. While no request is answered, the rounds become rarer and send only the newest event.</remarks>
public sealed class PellucidDispatcher : IDisposable
{
    private const int MaxTryCount = 5, DaysKept = 3;
    private const double TimeOutSeconds = 3, LongestPause = 30;
    private static readonly TimeSpan CleaningInterval = TimeSpan.FromMinutes(1);

    private readonly LogQueue database;
    private readonly PellucidDataBuilder dataBuilder;

    /// <summary>The requests under way. A request that was removed from here before its end was aborted.</summary>
    private readonly HashSet<Transfer> requestSet = [];

    private readonly Routine? loop;
    private bool isDisposed;
    private DateTime cleanedAt;

    /// <summary>How many events have arrived in this run.</summary>
    private int arrivals;

    /// <summary>When the outage began, in real time. Null while requests are answered.</summary>
    private double? silentSince;

    public PellucidDispatcher(string url, LogQueue database, PellucidDataBuilder dataBuilder, int interval, int requestCount)
    {
        (JavelinLogUrl, this.database, this.dataBuilder) = (url, database, dataBuilder);
        (Interval, RequestCountAtOnce) = (interval, requestCount);
        Run.MayQuit += WantsToQuit;
        loop = TaskManager.StartCoroutine(Start());
    }

    private enum Outcome { Arrived, Failed, Unanswered, Aborted }

    public string JavelinLogUrl { get; }

    /// <summary>Milliseconds of game time between two rounds, while requests are answered.</summary>
    public int Interval { get; set; }

    public int RequestCountAtOnce { get; set; }

    /// <summary>Seconds until the next round. Each pause of an outage is as long as the outage has been.</summary>
    private double Pause
    {
        get
        {
            double silence = silentSince is { } start ? Run.Clock.RealTime - start : 0;
            return Math.Max(Interval / 1000.0, Math.Min(silence, LongestPause));
        }
    }

    /// <summary>Sends the event at once, outside the rounds. Nothing is stored or repeated.</summary>
    public void SendLogImmediately(LogSchema record)
    {
        if (PellucidDataBuilder.TryCreateJavelinLogLoadingData(record, out var map))
            SendLogInternal(map).Forget();
        else
            Debugger.Error("AnalyticsJavelinSender.SendLogImmediatelyAsync:: Error - parsing logdata");
    }

    /// <summary>Aborts the requests under way. The next run sends their events again.</summary>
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
        MakeStateFresh();

        // While nothing is waiting there are no rounds, so a game at rest is not woken.
        var (somethingWaits, timeIsValid) = (Wait.Until(() => database.Records.Count > 0), Wait.Until(() => dataBuilder.IsValidServerTime));
        var probeIsOver = Wait.Until(() => silentSince == null || requestSet.Count == 0);
        while (true)
        {
            yield return probeIsOver;
            yield return somethingWaits;
            yield return Wait.Seconds(Pause);
            yield return timeIsValid;
            if ((Run.Clock.UtcNow - cleanedAt).Duration() >= CleaningInterval)
                ClearExpiredData();

            if (Run.Outside.IsReachable)
                RequestLogs(RequestCountAtOnce);
            else
                silentSince = null;
        }
    }

    private void ClearExpiredData()
    {
        cleanedAt = Run.Clock.UtcNow;
        var oldest = cleanedAt.AddDays(-DaysKept);
        var expired = database.Records.Where(record => record.TimeStamp < oldest).ToList();
        expired.ForEach(database.Delete);
        if (expired.Count > 0)
            Debugger.Verbose($"AnalyticsJavelinSender.ClearExpiredData:: Deleted Log Count {expired.Count}");
    }

    /// <summary>Resets the events whose requests were cut off by the end of a run, which is no failed attempt.</summary>
    private void MakeStateFresh()
    {
        var cutOff = database.Records.Where(record => record.State == LogState.SENDING).ToList();
        cutOff.ForEach(record => database.Update(record, LogState.PENDING, tryCount: 0));
        if (cutOff.Count > 0)
            Debugger.Verbose($"AnalyticsJavelinSender.MakeStateFresh:: {cutOff.Count} logs was refreshing");
    }

    private void RequestLogs(int maxRequestCount)
    {
        // The oldest events may be ones that the server never answers. So in what looks like an outage, try only the newest.
        IEnumerable<LogSchema> due = silentSince == null ? database.Records : database.Newest;
        var waiting = due.Where(record => record.State != LogState.SENDING);
        foreach (var record in waiting.Take(maxRequestCount - requestSet.Count).ToList())
            SendAndDeleteLog(record).Forget();
    }

    private async Task SendAndDeleteLog(LogSchema record)
    {
        if (record.State == LogState.PENDING)
            record.ArrivalsBefore = arrivals;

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

        bool isOutage = outcome == Outcome.Unanswered && record.ArrivalsBefore == arrivals;
        record.ArrivalsBefore = arrivals;
        if (isOutage)
        {
            silentSince ??= Run.Clock.RealTime;
            database.Update(record, LogState.FAILURE, record.TryCount);
        }
        else if (outcome == Outcome.Arrived || record.TryCount >= MaxTryCount)
        {
            database.Delete(record);
        }
        else
        {
            database.Update(record, LogState.FAILURE, record.TryCount + 1);
        }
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
        var error = await request.SendWithin(TimeOutSeconds);
        if (!requestSet.Remove(request))
            return Outcome.Aborted;

        if (request.Status is >= 1 and < 400)
        {
            (arrivals, silentSince) = (arrivals + 1, null);
            Debugger.Verbose($"AnalyticsJavelinSender.SendLog:: Complete url: {url}, err:{error.text}, code:{request.Status}");
            return Outcome.Arrived;
        }

        Debugger.Verbose($"AnalyticsJavelinSender.SendLog:: Complete with error code response: {url}, err:{error.text}, code:{request.Status}");
        if (error.IsOutage)
            return Outcome.Unanswered;

        silentSince = null;
        return Outcome.Failed;
    }

    private void AbortAll()
    {
        var underWay = requestSet.ToList();
        requestSet.Clear();
        underWay.ForEach(request => request.Abort());
    }
}
