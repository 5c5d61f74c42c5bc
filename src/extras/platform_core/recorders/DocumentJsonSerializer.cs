using Q7RModule.SimpleJsonBase;

namespace Q7RModule.Recorder;

/// <summary>Turns a document into one JSON object, and back.</summary>
public static class DocumentJsonSerializer
{
    private static readonly StandardSimpleJsonSerializer Json = new();

    /// <summary>For a document in the preference store, writes only the entries that are JSON. The others become null.</summary>
    public static string Serialize(IDocument document) =>
        Json.Serialize(document.GetKeys().ToDictionary(key => key, key => document.Get<object?>(key, null)));

    public static T? Deserialize<T>(string text) where T : class, IDocument, new()
    {
        if (Json.Deserialize<Dictionary<string, object?>>(text) is not { } members)
            return null;

        var document = new T();
        foreach (var (key, value) in members)
            document.Set(key, value);

        return document;
    }
}
