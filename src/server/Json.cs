using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>JSON as the server reads and writes it: a text that looks like a date stays the text that it was.</summary>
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
