using Lexiglade.Puzzle;

namespace Q7RModule.SimpleJsonBase;

/// <summary>The JSON of the progress records behind the same facade. It is in force only where someone installs it.</summary>
public sealed class AlternateSimpleJsonSerializer : ISimpleJsonSerializer
{
    public string Serialize(object? value) => JsonWriter.Serialize(value);
    public T? Deserialize<T>(string text) => JsonReader.Deserialize<T>(text);
}
