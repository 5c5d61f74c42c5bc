using Newtonsoft.Json;

namespace Q7RPlatform.Core;

// The app's configuration from the build. It can be read before the start-up.
public partial class PlatformContext
{
    public const string ConfigurationResource = "q7rplatform.configuration.json";

    public enum StoreType { None, AppleStore, GoogleStore, AmazonStore, MacAppStore, WindowsStore, WindowsStandAlone, LinuxStandAlone }

    /// <summary>Read once a run; an empty table when the resource is missing or malformed. A test may change its values.</summary>
    public static ConfigurationTable ConfigurationTable => Run.State<State>().Table ??= LoadConfigurationTable();

    public static StoreType storeType => ConfigurationTable.storeType;
    public static string AppID => (ConfigurationTable.bundle ?? "").Split('.')[^1];

    public string appID => AppID;
    public string appDisplayName => Run.Outside.Facts.ProductName;

    public static ConfigurationTable? DeserializeConfigurationTable(string json)
    {
        var table = JsonConvert.DeserializeObject<ConfigurationTable>(json);
        if (table is { appsflyer_sdk_token: null or "", appsflyer_appid.Length: > 0 })
            table.appsflyer_sdk_token = table.appsflyer_appid;

        return table;
    }

    private static ConfigurationTable LoadConfigurationTable()
    {
        try
        {
            return DeserializeConfigurationTable(Resources.Text(ConfigurationResource) ?? "")
                ?? throw new JsonException($"'{ConfigurationResource}' is missing or empty.");
        }
        catch (JsonException error)
        {
            Log.Info($"PlatformContext.ConfigurationTable::exception: {error.Message}");
            return new ConfigurationTable();
        }
    }
}
