using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>Creates settings.json without a setting, and reads it again after a change. Ignores a file that is not valid.</summary>
public sealed class SettingsFile(BackendSetup setup)
{
    public const string FileName = "settings.json";

    /// <summary>The settings in each new file of earlier versions. Never change a value here, also when its default changes.</summary>
    private const string FormerFile = """
        {
          "remoteConfig": {}, "hostedValues": {}, "storeVersions": {}, "ecpmCaps": {}, "country": "", "timeJumpSeconds": 0,
          "channelKey": "LexigladeChannel", "sheetId": "", "publishers": [], "seasonDays": 7, "tiers": [], "highestLevel": 309,
          "highestRushScore": 3000, "rate": 1200, "proxy": "", "connections": 200, "megabytesADay": 200, "accountsADay": 2000,
          "mostMegabytes": 10000
        }
        """;

    /// <summary>A file of an earlier version has this setting, which operators have no reason to write.</summary>
    private const string FormerMark = "channelKey";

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
                Current = Json.Read<Settings>(Json.Write(WrittenIn(File.ReadAllText(path))))!;
            else
                DataFolder.Write(path, "{}\n");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException or OverflowException)
        {
            setup.Warn($"{path} cannot be used, so the settings stay as they were: {error.GetBaseException().Message}");
        }

        return true;
    }

    /// <summary>Returns the settings that the operator wrote. The others follow the defaults of this version.</summary>
    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static JObject WrittenIn(string text)
    {
        var members = Json.Read<JToken>(text) as JObject ?? throw new JsonException("It holds no object.");
        var former = Json.Read<JObject>(members.ContainsKey(FormerMark) ? FormerFile : "{}")!;
        return new JObject(members.Properties().Where(member =>
            member.Value.Type != JTokenType.Null && !JToken.DeepEquals(member.Value, former[member.Name])));
    }
}
