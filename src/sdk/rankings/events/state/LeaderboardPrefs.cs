using Newtonsoft.Json;
using Q7RPlatform.CommonDB;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.Gildmore;

/// <summary>Stores standings in the preferences by key, apart for each environment. The game does not use this.</summary>
public sealed class LeaderboardPrefs(Environment environment)
{
    public const string KeyPrefix = "LeaderboardDataStorage_";

    private readonly Dictionary<string, LeaderboardData?> held = [];

    /// <summary>Returns null if nothing is stored, or if it cannot be read.</summary>
    public LeaderboardData? Get(string key) => held.TryGetValue(key, out var known) ? known : held[key] = Read(key);

    public void Set(string key, LeaderboardData value)
    {
        if (held.GetValueOrDefault(key) == value)
            return;

        held[key] = value;
        Preferences.Set(EntryOf(key), JsonConverter.Serialize(value));
        Preferences.Save();
    }

    private string EntryOf(string key) => $"{KeyPrefix}{EnvironmentsString.From(environment)}_{key}";

    private LeaderboardData? Read(string key)
    {
        try
        {
            var reading = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None, Converters = [new RowMaker()] };
            return JsonConvert.DeserializeObject<LeaderboardData>(Preferences.Get(EntryOf(key), ""), reading);
        }
        catch (JsonException error)
        {
            Debugger.Warning($"Gildmore :: {EntryOf(key)} cannot be read : {error.Message}");
            return null;
        }
    }

    private sealed class RowMaker : Newtonsoft.Json.Converters.CustomCreationConverter<GildmoreItemData>
    {
        public override GildmoreItemData Create(Type objectType) => new StoredRow();
    }

    /// <summary>A row as it was stored. The text does not say which kind of ranking it belongs to.</summary>
    private sealed class StoredRow : GildmoreItemData
    {
        public override TeamInfo? TeamInfo => TeamInMetaData();

        public override CommonDBData Common { get; } = new();

        public override void SetData(string name, LeaderboardValue value, int rank) => Take(name, value, rank);
    }
}
