using Newtonsoft.Json;

namespace Tessel;

/// <summary>A daily reminder: its time of day, and the texts that take turns.</summary>
public sealed class TZLLNMessageData
{
    [JsonProperty("_key")]
    public string Key { get; private init; } = "";

    [JsonProperty("_hour")]
    public int Hour { get; private init; }

    [JsonProperty("_minute")]
    public int Minute { get; private init; }

    [JsonProperty("_title")]
    public string Title { get; private init; } = "";

    [JsonProperty("_descriptions", NullValueHandling = NullValueHandling.Ignore)]
    public string[] Descriptions { get; private init; } = [];
}
