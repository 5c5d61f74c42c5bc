using Newtonsoft.Json;

namespace Q7RModule.CommonLog;

/// <summary>Keeps an attempt in the preference store while the game is in the background, where it may be ended.</summary>
public static class ClearInfoDataSerializer
{
    private const string MainKey = "ClearInfoLogger_SaveKey";
    private const string StartKey = "ClearInfoMaker_SaveStartLogKey";
    private const string EndKey = "ClearInfoMaker_SaveEndLogKey";

    private static readonly JsonSerializerSettings KeepDefaults = new() { NullValueHandling = NullValueHandling.Ignore };

    public static bool HasSavedLog() => Preferences.Has(MainKey);

    public static void SaveLog(ClearInfoData record)
    {
        Write(MainKey, record.Main);
        Write(StartKey, record.OnStart);
        Write(EndKey, record.OnFinish);
        Preferences.Save();
    }

    /// <summary>None when it cannot be read.</summary>
    public static ClearInfoData? LoadSavedLog()
    {
        try
        {
            return new ClearInfoData
            {
                Main = Read<ClearInfoDataMain>(MainKey, "mainString"),
                OnStart = Preferences.Has(StartKey) ? Read<ClearInfoDataOnStart>(StartKey, "startString") : null,
                OnFinish = Preferences.Has(EndKey) ? Read<ClearInfoDataOnFinish>(EndKey, "endString") : null,
            };
        }
        catch (JsonException error)
        {
            Debugger.LogError($"LoadSavedLog: Exception: {error.Message}");
            return null;
        }
    }

    public static void RemoveSavedLog()
    {
        Preferences.Delete(MainKey);
        Preferences.Delete(StartKey);
        Preferences.Delete(EndKey);
        Preferences.Save();
    }

    private static void Write(string key, object? part)
    {
        if (part != null)
            Preferences.Set(key, JsonConvert.SerializeObject(part));
    }

    private static T Read<T>(string key, string label)
    {
        string json = Preferences.Get(key, "");
        Debugger.Verbose($"LoadSavedLog: {label}: {json}");
        return JsonConvert.DeserializeObject<T>(json, KeepDefaults) ?? throw new JsonSerializationException($"{key} is empty.");
    }
}
