using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Analytics;

/// <summary>Runs the JSON code of the first events and of the counters' configuration on a worker, because its first use is slow.</summary>
public static class AnalyticsWarmUp
{
    public static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        json.Serialize(EventParameters.CreateDictFromValues("").Add("value", 1).dict);
        json.Serialize(json.Deserialize<Dictionary<string, string>>("""{"id":""}"""));
        json.Deserialize<ActionEventConfig[]>("""[{"key":"","cv30BoundaryValue":1}]""");
    }
}
