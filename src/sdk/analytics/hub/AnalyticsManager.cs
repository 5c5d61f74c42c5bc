/*
 * Takes an event through a consent check and a cleaning of its names, then gives each sender whose
 * type fits the mask its own copy. On the main thread a copy goes out at once; from another thread
 * it waits in a queue that OnAppPause empties when the game resumes. While the app quits on iOS,
 * LogEvent hands events to BackupHandler instead, and they come back through LogEvent at the next
 * start.
 */
using System.Collections.Concurrent;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>The hub behind <see cref="AnalyticsHelper"/>: it checks consent, cleans an event and passes it to the senders.</summary>
public sealed partial class AnalyticsManager : IApplicationEventListener
{
    private readonly ConcurrentQueue<AnalyticsInfo> analyticsInfos = new();

    /// <summary>Replace the array instead of changing it, because a worker may be reading it.</summary>
    private IAnalyticsSender[] senders = [];

    private bool isApplicationPaused;

    public AnalyticsManager() => ApplicationEventHelper.AddListener(this);

    /// <summary>An event from another thread. It is sent when the game next comes back from the background.</summary>
    private sealed record AnalyticsInfo(IAnalyticsSender sender, string eventName, EventParameters eventParameters);

    internal int SenderCount => senders.Length;

    /// <summary>
    /// Holds only where the platform asks for the agreement; elsewhere events pass even if the
    /// terms are not agreed.
    /// </summary>
    private static bool LacksConsent => Platform.IsNeedTargetingAdsAgree() && !Platform.IsTOSAgreed;

    public void OnAppPause(bool paused)
    {
        isApplicationPaused = paused;
        if (paused)
        {
            OnEndSession();
            return;
        }

        // Sends what other threads queued, oldest first. SendLog belongs on the main thread, so
        // this callback must run there too.
        while (analyticsInfos.TryDequeue(out var info))
            Guarded(() => info.sender.SendLog(info.eventName, info.eventParameters));
    }

    public void OnAppQuit()
    {
        // The pause has already ended the session, so a quit from the background must not end it
        // again.
        if (!isApplicationPaused)
            OnEndSession();
    }

    /// <summary>
    /// Union keeps the element it meets first, so a second sender of a type already present is
    /// ignored and the result is false.
    /// </summary>
    internal bool AddSender(IAnalyticsSender sender) => ChangeSenders(senders.Union([sender], new AnalyticsSenderComparer()));
    /// <summary>
    /// Compares by type alone, so the registered sender goes even if it is another object.
    /// </summary>
    internal bool RemoveSender(IAnalyticsSender sender) => ChangeSenders(senders.Except([sender], new AnalyticsSenderComparer()));

    internal void ForUploaders(Action<IAnalyticsRequestableSender> change)
    {
        foreach (var sender in senders.OfType<IAnalyticsRequestableSender>())
            change(sender);
    }

    internal string GetUserProperty(string key, ANALYTICS_TYPE analyticsType)
    {
        if (SendersOf(analyticsType).FirstOrDefault() is { } sender)
            return sender.GetUserProperty(key);

        Debugger.Log($"AnalyticsManager.GetUserProperty::No sender - {key}, analyticsType : {analyticsType}");
        return "";
    }

    internal void SetUserProperty(string key, string? value)
    {
        if (LacksConsent)
        {
            Debugger.Log("AnalyticsManager.SetUserProperty:: EU/US users who don't consent can not use SetUserProperty");
            return;
        }

        key = Cleaned(key, "UserPropertyKey must contain only alphanumeric or underscore, key : ");
        Debugger.Assert(value != null, "UserProperty value should not be null");
        try
        {
            foreach (var sender in SendersOf(ANALYTICS_TYPE.ALL))
                sender.SetUserProperty(key, value);
        }
        catch (Exception error)
        {
            Debugger.Error($"AnalyticsManager.SetUserProperty:: {key} was not set: {error.Message}");
        }
    }

    internal bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        try
        {
            if (!IsOkToSendLogEvent(eventName, analyticsType, eventParameters))
                return false;

            Debugger.Verbose($"AnalyticsManager.LogEvent: START {eventName}, {analyticsType}");
            eventName = Cleaned(eventName, "eventName must contain only alphanumeric or underscore, eventName : ");
            // Changes the caller's own parameters. If they hold both "a-b" and "a_b", the cleaned
            // names collide, and the exception drops the event for all senders.
            eventParameters!.CheckAndConvert();
            // Build runs inside the guard too, so a sender that fails to name the values misses
            // the event alone.
            foreach (var sender in SendersOf(analyticsType))
                Guarded(() => Deliver(new AnalyticsInfo(sender, eventName, eventParameters.Build(sender))));

            // Means accepted, not delivered: a sender may have failed, or the event may still be
            // queued.
            return true;
        }
        catch (Exception error)
        {
            Debugger.Error($"LogEvent::{error.Message}, {error.StackTrace}");
            return false;
        }
    }

    private static bool IsOkToSendLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        // Comes first, because the backup below clones the parameters and LogEvent relies on them
        // being present.
        if (eventParameters == null)
        {
            Debugger.Assert(false, $"AnalyticsManager.LogEvent:: eventParameters is null {eventName}");
            return false;
        }

        // Checked before the backup, so that an event without consent is not stored either.
        if (LacksConsent)
        {
            Debugger.Log($"AnalyticsManager.LogEvent:: {eventName} is dropped: the terms are not agreed");
            return false;
        }

        if (!BackupHandler.CanOccurCrash)
            return true;

        Debugger.Log("AnalyticsManager.LogEvent::Stop to send a log due to a crash and backup log for Retry SendLog when restart app");
        // Stores the names uncleaned; the replay passes through LogEvent, which cleans them then.
        BackupHandler.BackupLogEvent(eventName, analyticsType, eventParameters);
        return false;
    }

    private static string Cleaned(string name, string complaint)
    {
        if (AnalyticsUtils.IsAlphanumericOrUnderscore(name))
            return name;

        Debugger.Assert(false, complaint + name);
        return AnalyticsUtils.Convert2AlphanumericOrUnderscore(name);
    }

    /// <summary>Catches the exceptions of one sender, so that the others still get the event.</summary>
    private static void Guarded(Action delivery)
    {
        try
        {
            delivery();
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"LogEvent:: sender.AnalyticsType failed. {error.Message}, {error.StackTrace}");
        }
    }

    private void Deliver(AnalyticsInfo info)
    {
        if (Debugger.IsMainThread)
            info.sender.SendLog(info.eventName, info.eventParameters);
        else
            analyticsInfos.Enqueue(info);
    }

    /// <summary>
    /// Keeps a sender if all its type bits lie in the mask. With mask 3, type 2 gives 2 &amp; ~3 =
    /// 0 and stays, while type 4 gives 4 and is left out.
    /// </summary>
    private IEnumerable<IAnalyticsSender> SendersOf(ANALYTICS_TYPE mask) => senders.Where(sender => (sender.AnalyticsType & ~mask) == 0);

    private bool ChangeSenders(IEnumerable<IAnalyticsSender> wanted)
    {
        int before = senders.Length;
        senders = [.. wanted];
        // One call adds or removes at most one sender, so an equal length means that nothing
        // changed.
        return senders.Length != before;
    }
}
