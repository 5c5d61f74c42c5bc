using Newtonsoft.Json;

namespace Q7VXConfig;

/// <summary>The JSON of the back end's clients. It works from the first load stage on, before a serialiser is installed.</summary>
public static class JsonConverter
{
    public static string Serialize(object? value) => JsonConvert.SerializeObject(value);
    public static string SerializePretty(object? value) => JsonConvert.SerializeObject(value, Formatting.Indented);
    public static T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json);
}
