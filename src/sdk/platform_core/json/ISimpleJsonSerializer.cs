namespace Q7RModule.SimpleJsonBase;

/// <summary>A JSON library behind <see cref="SimpleJsonConverter"/>.</summary>
public interface ISimpleJsonSerializer
{
    string Serialize(object? value);
    T? Deserialize<T>(string text);
}
