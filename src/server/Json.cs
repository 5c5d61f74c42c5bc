using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>Reads and writes the server's JSON. A text that looks like a date stays a text.</summary>
public static class Json
{
    /// <summary>How deeply a body may be nested. Games read 64 levels, and the server's lists add a few.</summary>
    private const int DeepestBody = 50;

    public static T? Read<T>(string text) => JsonConvert.DeserializeObject<T>(text, new JsonSerializerSettings
    {
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        CheckAdditionalContent = true,
    });

    /// <summary>Checks a request's body. If games cannot read one player's values, they cannot read any list that contains them.</summary>
    /// <exception cref="JsonException">The body is no JSON, is nested too deeply, or has a name such as "$ref", which the games' library
    /// takes for an instruction.</exception>
    public static void CheckBody(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text))
        {
            MaxDepth = DeepestBody,
            DateParseHandling = DateParseHandling.None,
        };
        while (reader.Read())
        {
            // The library also accepts what is no JSON.
            if (reader.TokenType is JsonToken.StartConstructor or JsonToken.Undefined or JsonToken.Comment
                || reader is { TokenType: JsonToken.PropertyName, Value: string and ['$', ..] })
                throw new JsonException($"A game cannot read {reader.TokenType} {reader.Value}.");
        }
    }

    public static string Write(object? value) => JsonConvert.SerializeObject(value);
}
