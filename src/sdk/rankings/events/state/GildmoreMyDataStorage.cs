using Newtonsoft.Json;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.Gildmore;

/// <summary>What is stored of the seasons that the player is in.</summary>
public sealed class GildmoreMyDataSet
{
    /// <summary>The account that is in the seasons. Null until a login has told it, and in sets from older versions.</summary>
    public string? userId;

    /// <summary>The key of the kind of ranking, by the unique id of its season.</summary>
    public Dictionary<string, string> rankingUniqueIdTable = [];

    /// <summary>By the key of the kind of ranking.</summary>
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

    /// <summary>A damaged set counts as an empty one: the server restores the seasons.</summary>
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

    /// <summary>A season that it replaces leaves the table too, or its documents would rename the new one.</summary>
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

    /// <summary>Forgets the seasons in which the server knows no group of the player.</summary>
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
