using Lexiglade.Puzzle;
using Q7RPlatform.Core;

namespace Q7RModule.SimpleJsonBase;

/// <summary>The first use of the JSON library takes as long as ten frames, so a worker makes it before anyone waits for it.</summary>
public static class JsonWarmUp
{
    /// <summary>The library keeps what it has learnt about a type: these are the types that the start-up reads.</summary>
    public static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        PlatformContext.DeserializeConfigurationTable("""{ "bundle": "a.b", "storeType": "None" }""");
        json.Serialize(json.Deserialize<Dictionary<string, object?>>("""{ "a": "b", "c": 1, "d": 1.5, "e": true }"""));
        ProgressWarmUp.Rehearse();
    }
}
