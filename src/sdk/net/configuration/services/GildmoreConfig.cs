namespace Q7VXConfig;

/// <summary>The settings of the ranking events.</summary>
public sealed class GildmoreConfig() : AddressSettings<GildmoreConfig>(ConfigKey.Gildmore)
{
    /// <summary>Whether the client of the ranking events starts together with the account, and not at its first use.</summary>
    public static bool UsePreInit => Config is { usePreInit: true };

    public bool usePreInit { get; set; }
}
