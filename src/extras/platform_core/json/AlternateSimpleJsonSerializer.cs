using Lexiglade.Puzzle;

namespace Q7RModule.SimpleJsonBase;

/// <summary>
/// Uses the JSON code of the progress records. Takes effect only if it is set as <see cref="SimpleJsonConverter.Serializer"/>.
/// </summary>
public sealed class AlternateSimpleJsonSerializer : ISimpleJsonSerializer
{
    /// <summary>Sets the standard serializer if there is none yet.</summary>
    public static void Initialize() => _ = SimpleJsonConverter.Serializer;

    public string Serialize(object? value) => JsonWriter.Serialize(value);
    public T? Deserialize<T>(string text) => JsonReader.Deserialize<T>(text);
}
