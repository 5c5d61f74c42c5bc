/*
 * Parses a text with the library's serializer plus one converter. FieldReader takes the types that
 * have public instance fields and an object contract; numbers, texts, lists and maps stay with the
 * library. It hands each field's value back to the same serializer, so nested objects come to it
 * again. Parsing errors leave Deserialize as one exception type that carries the position.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Lexiglade.Puzzle;

/// <summary>Reads JSON text into plain objects. A member fills the public field with exactly its name. Other members are ignored.</summary>
public sealed class JsonReader(string text)
{
    public static T? Deserialize<T>(string text) => new JsonReader(text).Deserialize<T>();

    public T? Deserialize<T>() => Deserialize(typeof(T)) is T value ? value : default;

    /// <exception cref="JsonDeserializationException">The text is not one JSON value that fits the type.</exception>
    public object? Deserialize(Type type)
    {
        // Text after the first value is an error, and a string that looks like a date stays as it
        // was written.
        var serializer = new JsonSerializer { CheckAdditionalContent = true, DateParseHandling = DateParseHandling.None };
        serializer.Converters.Add(new FieldReader(serializer.ContractResolver));
        using var tokens = new JsonTextReader(new StringReader(text));
        try
        {
            return serializer.Deserialize(tokens, type);
        }
        catch (Exception error) when (error is JsonException or InvalidCastException or FormatException or OverflowException)
        {
            throw new JsonDeserializationException(error.Message, tokens.LineNumber, tokens.LinePosition, error);
        }
    }

    /// <summary>Reads objects. The library's own reader would ignore case, fill properties and replace defaults by nulls.</summary>
    private sealed class FieldReader(IContractResolver contracts) : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type type) => type.GetFields().Any(field => !field.IsStatic)
            && contracts.ResolveContract(type) is JsonObjectContract;

        public override object? ReadJson(Newtonsoft.Json.JsonReader tokens, Type type, object? existing, JsonSerializer serializer)
        {
            if (tokens.TokenType == JsonToken.Null)
                return null;
            if (tokens.TokenType != JsonToken.StartObject)
                throw new JsonSerializationException($"Expected an object for {type.Name}.");

            // Held as an object, so that for a struct SetValue fills this one box and not a copy.
            object? value = Activator.CreateInstance(type);
            while (Next(tokens) == JsonToken.PropertyName)
            {
                var field = type.GetField((string)tokens.Value!);
                // Steps onto the value before any test, so that Skip passes over the whole of an
                // unknown object or array. A null keeps the default: if the class sets n = 5, a
                // null for n leaves 5.
                if (Next(tokens) == JsonToken.Null || field is null or { IsStatic: true })
                    tokens.Skip();
                else
                    field.SetValue(value, serializer.Deserialize(tokens, field.FieldType));
            }

            return value;
        }

        public override void WriteJson(Newtonsoft.Json.JsonWriter writer, object? value, JsonSerializer serializer) =>
            throw new NotSupportedException();

        private static JsonToken Next(Newtonsoft.Json.JsonReader tokens)
        {
            // Without this, a text cut off inside an object could end the loop and return a
            // half-filled object.
            if (!tokens.Read())
                throw new JsonSerializationException("The text ends inside an object.");

            return tokens.TokenType;
        }
    }
}
