using Newtonsoft.Json;

namespace Q7RPlatform.Gildmore;

/// <summary>The compact JSON of the ranking events. A team's name that looks like a date stays a text.</summary>
public static class JsonConverter
{
    public static string Serialize(object? value) => JsonConvert.SerializeObject(value);

    public static T? Deserialize<T>(string json) =>
        JsonConvert.DeserializeObject<T>(json, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None });
}
