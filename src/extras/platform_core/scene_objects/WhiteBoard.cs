using Q7RPlatform.Core;

namespace Q7RModule.Utility;

/// <summary>Finds scene objects by name, for code that has no other way to get them. They still end with their scene.</summary>
public sealed class WhiteBoard : Singleton<WhiteBoard>
{
    private readonly Dictionary<string, SceneObject> boards = [];

    public void Write(string key, SceneObject thing) => boards[key] = thing;
    public void Erase(string key) => boards.Remove(key);

    /// <summary>Returns the object, which may have been destroyed since.</summary>
    public SceneObject? Read(string key) => boards.GetValueOrDefault(key);

    public T? Read<T>(string key) where T : class => Read(key) is { IsDestroyed: false } thing ? thing.Get<T>() : null;
}
