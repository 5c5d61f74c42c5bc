using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Lexiglade.Device;

/// <summary>Stores the data of each service in a JSON file. The files stay when the preference store is wiped.</summary>
public static class DeviceFile
{
    private sealed class State
    {
        /// <summary>The services whose file exists, but could not be read.</summary>
        public readonly ConcurrentDictionary<string, bool> Unread = [];
    }

    public static string PathOf(string service) => Path.Combine(Run.DataFolder, "device", $"{service}.json");

    public static bool Exists(string service) => File.Exists(PathOf(service));

    /// <summary>Returns true if the service's data are in its file, but could not be read. This run then leaves the file alone.</summary>
    public static bool IsUnread(string service) => Run.State<State>().Unread.ContainsKey(service);

    /// <summary>Reads a service's data. Returns a new T if there is none, or if it cannot be read. Renames a damaged file.</summary>
    /// <param name="isSound">Returns false for damaged data that is still valid JSON, such as a list with a null in it.</param>
    public static T Read<T>(string service, Func<T, bool>? isSound = null) where T : class, new()
    {
        string file = PathOf(service);
        try
        {
            if (!File.Exists(file))
                return new T();

            using (var text = new StreamReader(HeldFiles.OpenRead(file)))
            {
                if (Parse<T>(text) is { } read && (isSound?.Invoke(read) ?? true))
                    return read;
            }

            File.Move(file, $"{file}.damaged", overwrite: true);
            Log.Warning($"{file} was damaged and is put aside.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Run.State<State>().Unread[service] = true;
            Log.Warning($"{file} cannot be read, so this run does not write it either: {error.Message}");
        }

        return new T();
    }

    /// <summary>
    /// Writes a service's data to a file that only the user can read. If that fails, returns false and keeps the old file.
    /// </summary>
    public static bool Write<T>(string service, T remembered) where T : class
    {
        if (IsUnread(service))
            return false;

        string file = PathOf(service), draft = $"{file}.new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        try
        {
            // Write a second file and then rename it, so that a kill leaves either the old data or the new.
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (var writer = new StreamWriter(draft, options))
                Serializer().Serialize(writer, remembered);

            File.Move(draft, file, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} cannot be written: {error.Message}");
            return false;
        }
    }

    private static T? Parse<T>(TextReader json) where T : class
    {
        try
        {
            using var reader = new JsonTextReader(json);
            return Serializer().Deserialize<T>(reader);
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }

    private static JsonSerializer Serializer() => new()
    {
        Formatting = Formatting.Indented,
        NullValueHandling = NullValueHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
        CheckAdditionalContent = true,
    };
}
