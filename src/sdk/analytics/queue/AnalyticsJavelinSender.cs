/*
 * Takes events from SendLog or DispatchLog, has the data builder make a record of each, and puts
 * it in the LogQueue before any sending is considered. The queue is opened on first use, and the
 * dispatcher is created later, by the first event that finds both a network and an address. From
 * then on the dispatcher works from the same queue and builder. Dispose is registered for the end
 * of the run and takes these parts down in order.
 */
using Lexiglade.Net;

namespace Lexiglade.Analytics;

/// <summary>The studio's own sender. Stores every event, and sends them to the game's server when there is a connection.</summary>
/// <remarks>The file opens with the first event. Sending starts with the first event that is logged while there is a network.</remarks>
[SendInterface(typeof(IAnalyticsSender))]
public sealed class AnalyticsJavelinSender : IAnalyticsRequestableSender, IDisposable
{
    public const string DatabaseCollectionName = "pellucid";

    private readonly Dictionary<string, string?> userProperties = [];
    private readonly PellucidDataBuilder dataBuilder;
    private LogQueue? database;
    private PellucidDispatcher? dispatcher;
    /// <summary>
    /// Kept here as well as in the dispatcher, because the setters may be called before there is
    /// one. Its constructor then receives the latest values.
    /// </summary>
    private int interval = 1000, requestCountAtOnce = 10;

    public AnalyticsJavelinSender()
    {
        dataBuilder = new PellucidDataBuilder(userProperties);
        Run.Ending.Register(Dispose);
    }

    public static string? JavelinLogUrl => ServiceAddresses.Events;
    public static string LogDatabasePath => Path.Combine(Run.DataFolder, "analyticsjavelinsender.db");

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.JAVELIN;

    public int Interval
    {
        set
        {
            interval = value;
            dispatcher?.Interval = value;
        }
    }

    public int RequestCountAtOnce
    {
        set
        {
            requestCountAtOnce = value;
            dispatcher?.RequestCountAtOnce = value;
        }
    }

    /// <summary>
    /// Opening starts a read of the file on a worker, so nothing is read until an event needs the
    /// queue.
    /// </summary>
    private LogQueue Database => database ??= new LogQueue(LogDatabasePath);

    public string GetUserProperty(string key)
    {
        if (string.IsNullOrEmpty(key))
        {
            Debugger.Assert(false, "AnalyticsJavelinSender.GetUserProperty key is null or empty and return empty string");
            return "";
        }

        if (userProperties.TryGetValue(key, out string? value))
            Debugger.Verbose($"AnalyticsJavelinSender.GetUserProperty::{key}-{value}");
        else
            Debugger.Warning($"AnalyticsJavelinSender.GetUserProperty::{key} is empty");

        // An unknown key and a stored null both give an empty string, and only the unknown key
        // logs a warning.
        return value ?? "";
    }

    public void SetUserProperty(string key, string? value)
    {
        if (string.IsNullOrEmpty(key))
        {
            Debugger.Assert(false, "AnalyticsJavelinSender.SetUserProperty key is null or empty");
            return;
        }

        Debugger.Assert(value != null, "AnalyticsJavelinSender.SetUserProperty value is null");
        Debugger.Verbose($"AnalyticsJavelinSender.SetUserProperty::{key}-{value}");
        // A null value fails the assertion above but is stored all the same, and replaces an
        // earlier value.
        userProperties[key] = value;
    }

    public void SendLog(string eventName, EventParameters? eventParameters)
    {
        Debugger.Assert(!string.IsNullOrEmpty(eventName), "AnalyticsJavelinSender.SendLog eventName is null or empty");
        Debugger.Assert(eventParameters != null, "AnalyticsJavelinSender.SendLog eventParameters is null");
        if (!string.IsNullOrEmpty(eventName) && eventParameters != null)
            DispatchLog(eventName, eventParameters.ToStringDictionary());
    }

    /// <exception cref="ArgumentException">A parameter has the name of one of the facts that go with every event.</exception>
    public void DispatchLog(string? eventName, IReadOnlyDictionary<string, string>? parameters)
    {
        Debugger.Assert(!string.IsNullOrEmpty(eventName), "AnalyticsJavelinSender.QueueLog eventName is null or empty");
        Debugger.Assert(parameters != null, "AnalyticsJavelinSender.QueueLog ps is null");
        // Nothing is stored or sent if the builder makes no record.
        if (string.IsNullOrEmpty(eventName) || parameters == null
            || !dataBuilder.TryCreateJavelinLogSavingData(eventName, parameters, out var record))
            return;

        // Comes before the network check, so events logged offline are in the queue when a
        // dispatcher is created later.
        SaveToDatabase(record);
        Debugger.Verbose(
            $"AnalyticsJavelinSender.QueueLog::LogData -{eventName} [{record.TimeStamp}] {record.LogSchemaId}| {record.Log?.Count} params");
        // Tested at each event until a dispatcher exists. Without an address, events are only
        // stored.
        if (dispatcher == null && Run.Outside.IsReachable && JavelinLogUrl is { } url)
        {
            Debugger.Verbose("AnalyticsJavelinSender.QueueLog::dispatcher initialized - start to dispatching");
            dispatcher = new PellucidDispatcher(url, Database, dataBuilder, interval, requestCountAtOnce);
        }

        // The session event is the run's last, and the next round may be days away. The stored copy is sent too, and the server keeps one
        // of the two.
        if (eventName == Constants.SESSION_EVENT)
            DispatchEndSessionLogWithoutSave(record);
    }

    public void SaveToDatabase(LogSchema record) => Database.Insert(record);
    /// <summary>
    /// Does nothing while there is no dispatcher; the record then remains only in the queue.
    /// </summary>
    public void DispatchEndSessionLogWithoutSave(LogSchema record) => dispatcher?.SendLogImmediately(record);

    public void Dispose()
    {
        // The dispatcher goes first because it was given the queue and the builder. Disposing the
        // queue last writes its remaining changes.
        dispatcher?.Dispose();
        dataBuilder.Dispose();
        database?.Dispose();
    }
}
