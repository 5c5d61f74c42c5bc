using Newtonsoft.Json;

namespace Lexiglade.Device;

/// <summary>The data that the practice store keeps in a file: purchases, and the player's rating.</summary>
internal sealed class StoreData
{
    private const string Service = "store";

    public enum Stage { Pending, Paid, Confirmed }

    public sealed class Entry
    {
        public string Product { get; set; } = "";
        public string Transaction { get; set; } = "";
        public DateTime BoughtUtc { get; set; }
        public Stage Stage { get; set; }
    }

    public List<Entry> Purchases { get; set; } = [];
    public int Sold { get; set; }
    public int Stars { get; set; }

    /// <summary>False if there is a file, but it cannot be read. The data are then empty, and are not written.</summary>
    [JsonIgnore]
    public bool IsRead => !DeviceFile.IsUnread(Service);

    public static StoreData Read() =>
        DeviceFile.Read<StoreData>(Service, data => data.Purchases.TrueForAll(entry => entry is { Product: not "", Transaction: not "" }));

    /// <summary>Returns false if the file cannot be written.</summary>
    public bool Write() => DeviceFile.Write(Service, this);
}
