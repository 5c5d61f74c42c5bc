using System.Collections.Concurrent;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The art files of the resources, by name. Any thread may use this.</summary>
public static class Sprites
{
    private sealed class State
    {
        public readonly ConcurrentDictionary<string, Lazy<Sprite?>> ByName = new();
    }

    /// <summary>Returns null if the sprite is missing or broken, and logs that once.</summary>
    public static Sprite? Find(string name) =>
        Run.State<State>().ByName.GetOrAdd(name, static name => new Lazy<Sprite?>(() => Read(name))).Value;

    /// <summary>Returns whether there is such a sprite. Use this for names from outside the program, because it logs nothing.</summary>
    public static bool Exists(string name) => Resources.Exists(PathOf(name));

    private static string PathOf(string name) => $"Art/{name}.skp";

    private static Sprite? Read(string name)
    {
        if (Resources.Bytes(PathOf(name)) is not { } bytes)
        {
            Log.Error($"There is no sprite named '{name}'.");
            return null;
        }

        if (bytes.Length > 0 && SKPicture.Deserialize(bytes) is { CullRect: { Width: > 0, Height: > 0 } } shapes)
            return new Sprite(name, shapes);

        Log.Error($"The sprite '{name}' is damaged.");
        return null;
    }
}
