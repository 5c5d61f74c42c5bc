using Q7RPlatform.Core;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.CommonDB;

/// <summary>Preferences that follow the account, and that other players see in rankings and teams.</summary>
public static class CommonDBPrefs
{
    private sealed class State
    {
        public readonly Multicast<Action> Replaced = new();
        public readonly Multicast<Action<UpdateRequest>> Saved = new();
        public Environment? Environment;
        public CommonDBData? DataSet;
        public bool IsReady;
    }

    public static event Action OnReplaceData
    {
        add => Own.Replaced.Add(value);
        remove => Own.Replaced.Remove(value);
    }

    /// <summary>Raised by <see cref="Save"/> with the values that have changed since the last save. There may be none.</summary>
    public static event Action<UpdateRequest> OnSave
    {
        add => Own.Saved.Add(value);
        remove => Own.Saved.Remove(value);
    }

    /// <summary>True once it is settled whether the device's values count or the server's.</summary>
    public static bool IsReady { get => Own.IsReady; set => Own.IsReady = value; }

    public static string SaveKey => $"CommonDBPrefs_{EnvironmentsString.From(Own.Environment ?? ConfigManager.TargetEnvironment)}";

    public static CommonDBData DataSet
    {
        get
        {
            if (Own.DataSet == null)
                Init(ConfigManager.TargetEnvironment);

            return Own.DataSet!;
        }
    }

    private static State Own => Run.State<State>();

    private static CommonDBData Ready
    {
        get
        {
            Debugger.Assert(IsReady, "Please use CommonDBPrefs when after IsReady set true");
            return DataSet;
        }
    }

    /// <summary>Loads the device's copy; what was not saved is dropped.</summary>
    public static void Init(Environment environment)
    {
        Own.Environment = environment;
        Own.DataSet = CommonDBData.Stored(SaveKey);
    }

    public static void SetReady(bool isReady = true) => IsReady = isReady;

    public static bool HasKey(string key) => Ready.HasKey(key);
    public static int GetInt(string key, int defaultValue = 0) => Ready.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Ready.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue = "") => Ready.GetString(key, defaultValue);
    public static void SetInt(string key, int value) => Ready.SetInt(key, value);
    public static void SetFloat(string key, float value) => Ready.SetFloat(key, value);
    public static void SetString(string key, string value) => Ready.SetString(key, value);

    public static void Save()
    {
        // Save the values and the list of unsent ones together, so that a kill cannot separate them.
        using var together = Preferences.SaveTogether();
        Ready.Store(SaveKey);
        var delta = GetUpdateRequestFromDirty();
        ClearDirty();
        Own.Saved.Handlers?.Invoke(delta);
    }

    /// <summary>Replaces the values in memory only. The preference store follows at the next <see cref="Save"/>.</summary>
    public static void ReplaceDataSet(Common? common)
    {
        DataSet.Replace(common);
        Own.Replaced.Handlers?.Invoke();
    }

    public static void ReplaceDataSet(CommonDBData dataSet)
    {
        Own.DataSet = dataSet;
        Own.Replaced.Handlers?.Invoke();
    }

    public static ReplaceRequest ToReplaceRequest() => new(DataSet.intData, DataSet.floatData, DataSet.stringData);
    public static UpdateRequest GetUpdateRequestFromDirty() => DataSet.GetUpdateRequestFromDirty();
    public static void ClearDirty() => DataSet.ClearDirty();
    public static void RestoreDirty(UpdateRequest request) => DataSet.RestoreDirty(request);
}
