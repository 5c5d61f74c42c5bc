using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Lexiglade.Server;

/// <summary>Writes settings.json with the defaults, and reads it again after a change. Ignores a file that is not valid.</summary>
internal sealed class SettingsFile(BackendSetup setup)
{
    public const string FileName = "settings.json";

    private readonly string? path = setup.Folder == null ? null : Path.Combine(setup.Folder, FileName);
    private (DateTime Written, long Length)? seen;

    public Settings Current { get; private set; } = new();

    /// <summary>Returns whether the file has changed since the last time.</summary>
    public bool Refresh()
    {
        if (path == null)
            return false;

        var file = new FileInfo(path);
        var now = (file.LastWriteTimeUtc, file.Exists ? file.Length : -1);
        if (now == seen)
            return false;

        seen = now;
        try
        {
            if (file.Exists)
                Current = Parse(File.ReadAllText(path));
            else
                DataFolder.Write(path, JsonConvert.SerializeObject(Current, Formatting.Indented, SmallFirstLetters()) + "\n");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException or OverflowException)
        {
            setup.Warn($"{path} cannot be used, so the settings stay as they were: {error.GetBaseException().Message}");
        }

        return true;
    }

    // A member that is null keeps its default.
    private static Settings Parse(string text) =>
        Json.Read<JToken>(text) is JObject members
            ? Json.Read<Settings>(Json.Write(new JObject(members.Properties().Where(member => member.Value.Type != JTokenType.Null))))!
            : throw new JsonException("It holds no object.");

    private static JsonSerializerSettings SmallFirstLetters() =>
        new() { ContractResolver = new DefaultContractResolver { NamingStrategy = new CamelCaseNamingStrategy() } };
}
