using System.Collections.Concurrent;
using System.Text;

namespace Lexiglade.Engine;

/// <summary>
/// The files that the build made of the content, by their path below the resource folder. For a missing file, all methods return null
/// without a log line.
/// </summary>
public static class Resources
{
    private sealed class Templates
    {
        public readonly ConcurrentDictionary<string, Template> ByPath = new(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Returns null if the resource is missing. If it cannot be read, logs an error too.</summary>
    public static byte[]? Bytes(string path) => Start(path, most: int.MaxValue)?.Bytes;

    /// <summary>Reads only the first bytes of a resource, with the length of the whole.</summary>
    public static (byte[] Bytes, long Length)? Start(string path, int most)
    {
        if (Run.Current.Setup.ResourceOverrides.TryGetValue(path, out byte[]? replaced))
            return replaced is null ? null : (replaced[..Math.Min(most, replaced.Length)], replaced.Length);

        if (Locate(path) is not { } found || !File.Exists(found))
            return null;

        try
        {
            using var file = new FileStream(found, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
            byte[] bytes = new byte[Math.Min(most, file.Length)];
            file.ReadExactly(bytes);
            return (bytes, file.Length);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The resource '{path}' cannot be read: {error.Message}");
            return null;
        }
    }

    public static string? Text(string path) => Bytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    /// <summary>Returns what <paramref name="read"/> makes of a text. If that throws, logs the error and returns null.</summary>
    public static T? Data<T>(string path, Func<string, T?> read) where T : class
    {
        try
        {
            return Text(path) is { } text ? read(text) : null;
        }
        catch (Exception error)
        {
            Log.Error($"The resource '{path}' is damaged: {error.Message}");
            return null;
        }
    }

    public static bool Exists(string path) =>
        Run.Current.Setup.ResourceOverrides.TryGetValue(path, out byte[]? replaced) ? replaced != null : File.Exists(Locate(path));

    /// <summary>The paths of all resources in a folder, in name order.</summary>
    public static IReadOnlyList<string> List(string folder)
    {
        string prefix = folder.Length == 0 ? "" : folder.TrimEnd('/') + "/";
        var files = Locate(prefix) is { } place && Directory.Exists(place) ? Directory.GetFiles(place) : [];
        var added = Run.Current.Setup.ResourceOverrides.Keys
            .Where(path => path.StartsWith(prefix, StringComparison.Ordinal) && !path[prefix.Length..].Contains('/'));
        return [.. files.Select(file => prefix + Path.GetFileName(file)).Union(added).Where(Exists).Order(StringComparer.Ordinal)];
    }

    /// <summary>Reads a resource of any kind on a worker thread: <c>Resources.Later(() => Resources.Text(path))</c>.</summary>
    public static Load<T> Later<T>(Func<T> read) => new(read);

    public static void Define(string path, Template template) => Run.State<Templates>().ByPath[path] = template;
    public static Template? Template(string path) => Run.State<Templates>().ByPath.GetValueOrDefault(path);

    // Some paths contain names from outside the program. No path may lead out of the folder.
    private static string? Locate(string path) =>
        path.AsSpan().ContainsAny('\\', ':', '\0') || path.StartsWith('/') || path.Split('/').Contains("..")
            ? null
            : Path.Combine(Run.Current.Setup.ResourceFolder, path);
}
