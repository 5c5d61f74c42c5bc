using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Analytics;

/// <summary>One event that waits to be sent, with the query of its request.</summary>
/// <param name="timeStamp">By the device's clock, in UTC.</param>
public sealed class LogSchema(Guid logSchemaId, DateTime timeStamp, string eventName)
{
    public Guid LogSchemaId => logSchemaId;
    public DateTime TimeStamp => timeStamp;
    public string EventName => eventName;

    /// <summary>The escaped query. Null if the stored text cannot be read.</summary>
    public IReadOnlyDictionary<string, string>? Log { get => field ??= Read(StoredLog); init; }

    public LogState State { get; set; }

    /// <summary>How many attempts have failed.</summary>
    public int TryCount { get; set; }

    /// <summary>How many events had arrived at the last attempt. If more have arrived since, a failure is no outage.</summary>
    internal int ArrivalsBefore { get; set; }

    /// <summary>The query of an earlier run, as text. Only read when it is due, because thousands of maps slow the collector.</summary>
    internal string StoredLog { get; init; } = "";

    internal string LogAsJson() =>
        new JObject(Log?.Select(entry => new JProperty(entry.Key, entry.Value)) ?? []).ToString(Formatting.None);

    private static OrderedDictionary<string, string>? Read(string json)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
            return new(JObject.Load(reader).Properties().Select(member => KeyValuePair.Create(member.Name, member.Value.ToString())));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
