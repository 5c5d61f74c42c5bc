/*
 * Holds keys that can be passed to ConfigManager.GetConfig, which looks them up among the services
 * of one environment. That lookup is case-sensitive, so each text must equal the member's name in
 * the configuration.
 */
namespace Q7VXConfig;

/// <summary>The names of the back end's services in its configuration.</summary>
public static class ConfigKey
{
    public const string Orrin = "orrin";
    public const string Transferra = "transferra";
    public const string Giftwell = "giftwell";
    public const string Tallyboard = "tallyboard";
    public const string Covey = "covey";
    public const string CoveyChest = "coveychest";
    public const string CoveyBattle = "coveybattle";
    public const string Gildmore = "gildmore";
    public const string LevelPatch = "levelpatch";
    public const string CommonDB = "commondb";
    public const string Kavo = "kavo";
    public const string RemoteConfig = "remoteconfig";
}
