using System.Collections.Concurrent;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The art of the resources, by the names of its files. Any thread may ask.</summary>
public static class Sprites
{
    private sealed class State
    {
        public readonly ConcurrentDictionary<string, Lazy<Sprite?>> ByName = new();
    }

    /// <summary>A sprite that is missing or broken is none, and one log line says so.</summary>
    public static Sprite? Find(string name) =>
        Run.State<State>().ByName.GetOrAdd(name, static name => new Lazy<Sprite?>(() => Read(name))).Value;

    /// <summary>Asks without a log line, for names that came from outside.</summary>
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
