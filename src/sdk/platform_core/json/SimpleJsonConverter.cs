namespace Q7RModule.SimpleJsonBase;

/// <summary>Turns records into JSON and back, on any thread, so that no module has to name a JSON library.</summary>
public static class SimpleJsonConverter
{
    private sealed class State
    {
        public ISimpleJsonSerializer? Serializer;
    }

    public static ISimpleJsonSerializer Serializer
    {
        get => Run.State<State>().Serializer ??= FindSerializer();
        set => Run.State<State>().Serializer = value;
    }

    public static ISimpleJsonSerializer FindSerializer() => new StandardSimpleJsonSerializer();

    public static string Serialize(object? value) => Serializer.Serialize(value);

    /// <summary>Returns null for an empty text. Malformed JSON throws the library's own exception.</summary>
    public static T? Deserialize<T>(string text) => Serializer.Deserialize<T>(text);
}
