using Newtonsoft.Json;

namespace Q7RModule.Utility;

/// <summary>Reads a record from a JSON resource; one that is missing or malformed gives the default.</summary>
public sealed class JsonTextAssetLoader<T>(string path, T defaultInstance)
{
    public bool TryLoad(out T instance)
    {
        instance = defaultInstance;
        if (Resources.Text(path) is not { } text)
            return false;

        try
        {
            instance = JsonConvert.DeserializeObject<T>(text) ?? throw new JsonException();
            return true;
        }
        catch (JsonException)
        {
            ColoredDebug.Log($"Json 전환에 실패했습니다. {text}", DebugColor.Red);
            return false;
        }
    }

    /// <summary>Writes nothing: resources are made by the build.</summary>
    public void Save(T instance) => ColoredDebug.Log($"'{path}' can be saved only in an editor. Please check the caller.", DebugColor.Red);
}
