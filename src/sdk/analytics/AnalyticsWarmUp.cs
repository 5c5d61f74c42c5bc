using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Analytics;

/// <summary>Makes on a worker the slow first uses of the JSON that the first events and the counters' configuration need.</summary>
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
