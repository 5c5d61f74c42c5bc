using System.Globalization;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Analytics;

/// <summary>The parameters of one event: named ones in their order, and values without names, which each sender names itself.</summary>
public sealed class EventParameters
{
    /// <summary>Backups are stored in this form too.</summary>
    public sealed class Data
    {
        public OrderedDictionary<string, object?> dict = [];
        public object?[]? array = [];
    }

    public EventParameters() => data = new Data();

    /// <summary>Uses the same map and values as the record, without copying them.</summary>
    public EventParameters(Data source) => data = new Data { dict = source.dict ?? [], array = source.array };

    public Data data { get; }
    public OrderedDictionary<string, object?> dict { get => data.dict; set => data.dict = value; }
    public object?[]? array { get => data.array; set => data.array = value; }

    /// <summary>Names the values "v1", "v2", ... and writes them as text.</summary>
    public static EventParameters CreateDictFromValues(params object?[] values)
    {
        var made = new EventParameters();
        foreach (var (index, value) in values.Index())
            made.Add($"v{index + 1}", TextOf(value));

        return made;
    }

    public static EventParameters CreateFromStringDict(IEnumerable<KeyValuePair<string, string?>> map)
    {
        var made = new EventParameters();
        foreach (var (key, value) in map)
        {
            Debugger.Assert(key != null, "EventParameters.CreateFromStringDict entry.Key is null");
            if (key != null)
                made.Add(key, value ?? "");
        }

        return made;
    }

    /// <exception cref="ArgumentException">The key exists already.</exception>
    public EventParameters Add(string key, string? value) => With(key, value);

    /// <inheritdoc cref="Add(string, string)"/>
    public EventParameters Add(string key, double value) => With(key, value);

    public EventParameters SetValues(params object?[]? values)
    {
        array = values;
        return this;
    }

    /// <summary>Adds the properties, except those whose name is taken by a parameter.</summary>
    public EventParameters AddUserProperties(IEnumerable<KeyValuePair<string, string?>> map)
    {
        foreach (var (key, value) in map)
            Debugger.Assert(dict.TryAdd(key, value), $"UserProperty Key {key}가 이미 존재합니다.");

        return this;
    }

    public string ToJson()
    {
        try
        {
            return SimpleJsonConverter.Serialize(dict);
        }
        catch (Exception error)
        {
            Debugger.Log($"EventParameters ToJson Failed {error}");
            return "";
        }
    }

    public Dictionary<string, string> ToStringDictionary()
    {
        foreach (object? value in dict.Values)
            Debugger.Assert(value != null, "EventParameters.ToStringDictionary param.Value is null");

        return dict.ToDictionary(entry => entry.Key, entry => TextOf(entry.Value));
    }

    public OrderedDictionary<string, object?> GetDict() => new(dict);

    public EventParameters Clone() => new(new Data { dict = GetDict(), array = array?.ToArray() });

    /// <summary>Cleans the names, and replaces missing values by an empty text.</summary>
    /// <exception cref="ArgumentException">A cleaned name exists already.</exception>
    public void CheckAndConvert()
    {
        foreach (var (key, value) in dict.ToArray())
        {
            if (AnalyticsUtils.IsAlphanumericOrUnderscore(key))
            {
                dict[key] = value ?? "";
                continue;
            }

            dict.Remove(key);
            dict.Add(AnalyticsUtils.Convert2AlphanumericOrUnderscore(key), value ?? "");
        }
    }

    /// <summary>Names the values for one sender. Returns a copy, so that what this sender adds does not reach the next one.</summary>
    public EventParameters Build(IAnalyticsSender sender)
    {
        var built = Clone();
        if (built.array is { } values)
        {
            foreach (var (key, value) in sender.MakeParamsFromValues(values).dict)
                built.With(key, value);

            built.array = [];
        }

        Debugger.Log($"EventParameters Build. sender: {sender.AnalyticsType}, value:{built.ToJson()}");
        return built;
    }

    internal static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private EventParameters With(string key, object? value)
    {
        dict.Add(key, value);
        return this;
    }
}
