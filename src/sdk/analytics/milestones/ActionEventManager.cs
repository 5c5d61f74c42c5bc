namespace Lexiglade.Analytics;

/// <summary>Where the game reports what counts towards a milestone. No counter exists yet, so it is all forgotten.</summary>
public static class ActionEventManager
{
    /// <summary>The item whose gains and uses count as money.</summary>
    public const string CoinInventoryId = "coin";

    public static void AddValue(string key, int n) { }
    public static void SetValue(string key, int value) { }
    public static void AddPrice(string key, float price) { }
}
