using Newtonsoft.Json;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.Gildmore;

/// <summary>The stored seasons that the player is in.</summary>
public sealed class GildmoreMyDataSet
{
    /// <summary>The account that joined the seasons. Null before the first login, and in data from older versions.</summary>
    public string? userId;

    /// <summary>Leads from a season's unique id to the key of its kind of ranking.</summary>
    public Dictionary<string, string> rankingUniqueIdTable = [];

    /// <summary>The player's part in a season, by the key of its kind of ranking.</summary>
    public Dictionary<string, GildmoreMyData> myDatas = [];
}

/// <summary>Keeps the player's seasons of one environment in the preferences. Only <see cref="Save"/> writes.</summary>
public sealed class GildmoreMyDataStorage(Environment environment)
{
    public const string KeyPrefix = "GildmoreMyDataStorage_";

    private GildmoreMyDataSet dataSet = new();

    public string SaveKey => KeyPrefix + EnvironmentsString.From(environment);
    public bool IsEmpty => dataSet.myDatas.Count == 0;

    public string? UserId { get => dataSet.userId; set => dataSet.userId = value; }

    /// <summary>Loads the seasons. Damaged data counts as empty, because the server restores the seasons.</summary>
    public void Load()
    {
        if (Preferences.Get(SaveKey, "") is not { Length: > 0 } stored)
            return;

        try
        {
            if (JsonConverter.Deserialize<GildmoreMyDataSet>(stored) is not { myDatas: { } seasons } known)
                return;

            dataSet = new GildmoreMyDataSet { userId = known.userId };
            foreach (var (key, myData) in seasons.Where(season => season.Value?.rankingUniqueId != null))
                Add(key, myData);
        }
        catch (JsonException error)
        {
            Debugger.Warning($"Gildmore :: {SaveKey} cannot be read : {error.Message}");
        }
    }

    public void Save()
    {
        Preferences.Set(SaveKey, JsonConverter.Serialize(dataSet));
        Preferences.Save();
    }

    public GildmoreMyData? GetMyData(string key) => dataSet.myDatas.GetValueOrDefault(key);

    public string? GetKeyByRankingUniqueId(string rankingUniqueId) => dataSet.rankingUniqueIdTable.GetValueOrDefault(rankingUniqueId);

    public List<string> GetAllRankingUniqueIds() => [.. dataSet.rankingUniqueIdTable.Keys];

    /// <summary>Adds a season. Also removes the kind's last one from the table, or its documents would change the new one's id.</summary>
    public void Add(string key, GildmoreMyData myData)
    {
        Remove(key);
        dataSet.myDatas[key] = myData;
        dataSet.rankingUniqueIdTable[myData.rankingUniqueId ?? ""] = key;
    }

    public void Remove(string key)
    {
        if (dataSet.myDatas.Remove(key, out var myData))
            dataSet.rankingUniqueIdTable.Remove(myData.rankingUniqueId ?? "");
    }

    /// <summary>Removes the seasons in which the server has no group with the player.</summary>
    public void TrimWithGetRankingDocumentsResponse(GetRankingDocumentsResult? resp)
    {
        Debugger.Assert(resp != null, "Gildmore :: GildmoreMyDataStorage :: TrimWithGetRankingDocumentsResponse : resp is null !");
        if (resp?.groups == null)
            return;

        HashSet<string?> known = [.. resp.groups.Select(group => group.rankingUniqueId)];
        foreach (var (key, _) in dataSet.myDatas.Where(season => !known.Contains(season.Value.rankingUniqueId)).ToList())
            Remove(key);
    }
}
