using Newtonsoft.Json;

namespace Q7VXConfig;

/// <summary>Reads and writes the JSON of the back end's clients. Works from the first load stage on, before a serializer is set.</summary>
public static class JsonConverter
{
    public static string Serialize(object? value) => JsonConvert.SerializeObject(value);
    public static string SerializePretty(object? value) => JsonConvert.SerializeObject(value, Formatting.Indented);
    public static T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json);
}
