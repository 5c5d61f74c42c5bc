using Newtonsoft.Json;

namespace Q7RModule.SimpleJsonBase;

/// <summary>The JSON that servers and stored entries expect: compact, nulls written, enumerations as numbers.</summary>
public sealed class StandardSimpleJsonSerializer : ISimpleJsonSerializer
{
    // Keeps a text that looks like a date as text in an untyped dictionary. Members of type DateTime are still read as dates.
    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None };

    public static void Initialize() => SimpleJsonConverter.Serializer = new StandardSimpleJsonSerializer();

    public string Serialize(object? value) => JsonConvert.SerializeObject(value);
    public string SerializePretty(object? value) => JsonConvert.SerializeObject(value, Formatting.Indented);
    public T? Deserialize<T>(string text) => JsonConvert.DeserializeObject<T>(text, Reading);
}
