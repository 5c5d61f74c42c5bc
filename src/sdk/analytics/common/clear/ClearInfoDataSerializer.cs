/*
 * Keeps one attempt as three JSON texts in the player preferences, one each for the main data, the
 * start and the end. SaveLog overwrites them, LoadSavedLog puts them together again, and
 * RemoveSavedLog clears them once they are no longer needed. There is a single slot, so a second
 * attempt replaces the first.
 */
using Newtonsoft.Json;
using Q7RModule.Recorder;

namespace Q7RModule.CommonLog;

/// <summary>Stores an attempt while the game is in the background, where the system may end the game.</summary>
public static class ClearInfoDataSerializer
{
    private const string MainKey = "ClearInfoLogger_SaveKey";
    private const string StartKey = "ClearInfoMaker_SaveStartLogKey";
    private const string EndKey = "ClearInfoMaker_SaveEndLogKey";

    private static readonly PlayerPrefsRecorder Recorder = new();
    /// <summary>
    /// Skips a null in the JSON, so that members keep their initial values: usedItems stays an
    /// empty list.
    /// </summary>
    private static readonly JsonSerializerSettings KeepDefaults = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>
    /// The main part is written on every save, so its key alone tells whether an attempt is stored.
    /// </summary>
    public static bool HasSavedLog() => Recorder.HasKey(MainKey);

    public static void SaveLog(ClearInfoData record)
    {
        Write(MainKey, record.Main);
        Write(StartKey, record.OnStart);
        Write(EndKey, record.OnFinish);
        Recorder.SaveAll();
    }

    /// <summary>Returns null if the stored attempt cannot be read.</summary>
    public static ClearInfoData? LoadSavedLog()
    {
        try
        {
            return new ClearInfoData
            {
                Main = Read<ClearInfoDataMain>(MainKey, "mainString"),
                OnStart = Recorder.HasKey(StartKey) ? Read<ClearInfoDataOnStart>(StartKey, "startString") : null,
                OnFinish = Recorder.HasKey(EndKey) ? Read<ClearInfoDataOnFinish>(EndKey, "endString") : null,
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
        Recorder.DeleteKey(MainKey);
        Recorder.DeleteKey(StartKey);
        Recorder.DeleteKey(EndKey);
        Recorder.SaveAll();
    }

    /// <summary>
    /// A null part leaves its key untouched. After RemoveSavedLog the key is therefore absent, and
    /// LoadSavedLog returns null for that part.
    /// </summary>
    private static void Write(string key, object? part)
    {
        if (part != null)
            Recorder.Set(key, JsonConvert.SerializeObject(part));
    }

    private static T Read<T>(string key, string label)
    {
        string json = Recorder.Get(key, "");
        Debugger.Verbose($"LoadSavedLog: {label}: {json}");
        // JSON that yields null raises a JsonException, which LoadSavedLog turns into a null
        // attempt, just as it does for malformed text.
        return JsonConvert.DeserializeObject<T>(json, KeepDefaults) ?? throw new JsonSerializationException($"{key} is empty.");
    }
}
