using Lexiglade.Puzzle;

namespace Q7RModule.SimpleJsonBase;

/// <summary>The JSON of the progress records behind the same facade. It is in force only where someone installs it.</summary>
public sealed class AlternateSimpleJsonSerializer : ISimpleJsonSerializer
{
    /// <summary>Gives the facade its standard serializer if it has none.</summary>
    public static void Initialize() => _ = SimpleJsonConverter.Serializer;

    public string Serialize(object? value) => JsonWriter.Serialize(value);
    public T? Deserialize<T>(string text) => JsonReader.Deserialize<T>(text);
}
