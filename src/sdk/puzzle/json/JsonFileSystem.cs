/*
 * Forwards each read and write to the one file system kept in the run's state. SetFileSystem must
 * be called first, and a later call replaces the object for all following reads and writes.
 */
namespace Lexiglade.Puzzle;

/// <summary>The run's <see cref="IJsonFileSystem"/>. The content loader sets it before it creates any node.</summary>
public static class JsonFileSystem
{
    /// <summary>
    /// Looked up again at each call, so a replacement takes effect at once.
    /// </summary>
    private static IJsonFileSystem Installed =>
        Run.State<State>().FileSystem ?? throw new InvalidOperationException("The content has not been loaded yet.");

    public static bool HasVaileFileSystem() => Run.State<State>().FileSystem is not null;

    public static void SetFileSystem(IJsonFileSystem newFS) => Run.State<State>().FileSystem = newFS;

    public static string Read(string path) => Installed.Read(path);

    public static void Write(string path, string content) => Installed.Write(path, content);

    public static string LoadContext(string key) => Installed.LoadContext(key);

    public static void SaveContext(string key, string content) => Installed.SaveContext(key, content);

    private sealed class State
    {
        public IJsonFileSystem? FileSystem;
    }
}
