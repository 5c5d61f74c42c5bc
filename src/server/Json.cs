using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>Reads and writes the server's JSON. A text that looks like a date stays a text.</summary>
public static class Json
{
    public static T? Read<T>(string text) => JsonConvert.DeserializeObject<T>(text, new JsonSerializerSettings
    {
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        CheckAdditionalContent = true,
    });

    public static string Write(object? value) => JsonConvert.SerializeObject(value);
}
