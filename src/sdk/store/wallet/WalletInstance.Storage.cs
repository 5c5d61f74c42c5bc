using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Store;

// The stored form: a flat JSON array in which each id is followed by its count.
public partial class WalletInstance
{
    public const string InventoryKey = "wallet_inventory";

    /// <summary>The preference for a stored text that could not be read. Further ones get a number behind this key, from 2.</summary>
    public const string BackupKey = "wallet_inventory_backup";

    private const string OldBalanceKey = "wallet_balance";

    /// <summary>Stored items that the catalogue does not list. They are saved again, because the catalogue may be wrong.</summary>
    private readonly OrderedDictionary<string, int> unlisted = [];

    public bool loaded { get; private set; }

    private IEnumerable<KeyValuePair<string, int>> Counts => inventory.Select(item => KeyValuePair.Create(item.id, item.count));

    public bool Load()
    {
        // A new player has nothing stored, which needs no warning.
        string stored = Preferences.Find(InventoryKey)?.ToString() is { Length: > 0 } text ? text : "[]";
        var pairs = Parse(stored, out bool isWhole);
        if (!isWhole)
            KeepBackup(stored);

        unlisted.Clear();
        foreach (var (id, count) in pairs.Where(pair => Find(pair.Id) == null && !IsListed(pair.Id)))
            unlisted[id] = count;

        return Take(pairs, ignoreChangedEvent: false);
    }

    /// <summary>Loads the counts in the text. All other items keep theirs.</summary>
    public bool LoadFromJson(string? json, bool ignoreChangedEvent) => Take(Parse(json ?? "", out _), ignoreChangedEvent);

    public bool Save()
    {
        if (!loaded)
        {
            Debugger.LogError("Can't Save non initialized Wallet");
            return false;
        }

        Preferences.Set(InventoryKey, Written(Counts.Concat(unlisted)));
        Preferences.Save();
        return true;
    }

    public string ToJson() => Written(Counts);

    /// <summary>Takes over the coins of a version that stored nothing else, unless the item already has a count.</summary>
    public void MigrationFromBalanceToInventory(string inventoryItemId)
    {
        if (Find(inventoryItemId) is not { } item)
        {
            Debugger.Assert(false,
                $"MigrationFromBalanceToInventory : you must prepare Inventory Item at Context _ Id : {inventoryItemId}");
            return;
        }

        if (item.count != 0)
        {
            Debugger.Log($"MigrationFromBalanceToInventory : inventoryItemId Already exist _ now count is : {item.count}");
            return;
        }

        Debugger.Assert(item.consumable, "MigrationFromBalaceToInventory : plz set GameMoney's consumable to true ");
        item.count = Preferences.Get(OldBalanceKey, 0);
    }

    private static string Written(IEnumerable<KeyValuePair<string, int>> counts) =>
        $"[{string.Join(", ", counts.Select(pair => FormattableString.Invariant($"{JsonConvert.ToString(pair.Key)}, {pair.Value}")))}]";

    /// <summary>Returns the pairs that can be read, and skips the others.</summary>
    private static List<(string Id, int Count)> Parse(string json, out bool isWhole)
    {
        var array = ParseArray(json);
        List<(string, int)> pairs = [];
        foreach (var pair in array?.Chunk(2) ?? [])
        {
            if (pair is [JValue { Value: string id }, JValue count] && TryReadCount(count, out int number))
                pairs.Add((id, number));
        }

        isWhole = array?.Count == 2 * pairs.Count;
        if (!isWhole)
            Debugger.LogWarning($"Error loading {InventoryKey}");

        return pairs;
    }

    private static bool TryReadCount(JValue value, out int count) =>
        int.TryParse(value.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out count);

    private static JArray? ParseArray(string json)
    {
        try
        {
            return JArray.Parse(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void KeepBackup(string text)
    {
        string key = BackupKey;
        for (int number = 2; Preferences.Get(key, text) != text; number++)
            key = $"{BackupKey}{number}";

        Preferences.Set(key, text);
        Preferences.Save();
    }

    private bool IsListed(string id) => catalogue.inventoryItems.Any(listed => listed.id == id);

    private bool Take(List<(string Id, int Count)> pairs, bool ignoreChangedEvent)
    {
        loaded = true;
        foreach (var (id, count) in pairs)
        {
            var item = Find(id) ?? (IsListed(id) ? Append(id) : null);
            if (item == null)
            {
                Debugger.LogWarning($"Wallet.Load ItemID Not Found : {id}");
                continue;
            }

            item.count = count;
            if (!ignoreChangedEvent)
                Wallet.OnItemChanged(item, count);
        }

        Wallet.OnLoadingDone();
        return true;
    }
}
