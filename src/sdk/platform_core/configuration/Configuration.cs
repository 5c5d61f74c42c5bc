using System.Globalization;
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Q7RModule.ConfigurationSystem;

/// <summary>
/// The settings that the build gives the modules: one flat JSON object of booleans, whole numbers, real numbers and texts.
/// </summary>
/// <remarks>The first call for a missing key stores its default value, and later calls return that. A malformed resource throws.</remarks>
public static class Configuration
{
    public const string FileName = "q7rmodule.configuration";

    private sealed class State
    {
        public Dictionary<string, object?>? Settings;
    }

    private static Dictionary<string, object?>? Settings { get => Run.State<State>().Settings; set => Run.State<State>().Settings = value; }

    public static T Get<T>(string key, T defaultValue) =>
        IsSupported<T>() && Loaded() is { } settings ? GetValueFromDictionary(settings, key, defaultValue) : defaultValue;

    /// <summary>Like <see cref="Get"/>, but reads the resource on a worker thread if this is the first lookup.</summary>
    public static async Task<T> GetAsync<T>(string key, T defaultValue)
    {
        if (!IsSupported<T>())
            return defaultValue;

        double began = Run.Clock.RealTime;
        if (Settings == null)
            await LoadOrCreateAsync();

        Debugger.Verbose($"Configuration LoadTime : {(float)(Run.Clock.RealTime - began)}");
        return Settings is { } settings ? GetValueFromDictionary(settings, key, defaultValue) : defaultValue;
    }

    /// <summary>Changes a setting for this run only.</summary>
    public static bool Set<T>(string key, T value)
    {
        if (!IsSupported<T>() || Loaded() is not { } settings)
            return false;

        settings[key] = value;
        return true;
    }

    public static bool IsTypeValid(Type kind) =>
        kind == typeof(bool) || kind == typeof(int) || kind == typeof(float) || kind == typeof(string);

    public static void LoadOrCreate() => SetDictionaryFromJson(LoadJson());
    public static async Task LoadOrCreateAsync() => SetDictionaryFromJson(await LoadJsonAsync());
    public static string LoadJson() => GetTextOrDefault(Resources.Text($"{FileName}.json"));
    public static Task<string> LoadJsonAsync() => Workers.Run(LoadJson);

    /// <summary>Returns an empty JSON object if the resource is null.</summary>
    public static string GetTextOrDefault(string? resource) => resource ?? "{}";

    /// <summary>Replaces all settings, also those that were set or remembered.</summary>
    public static void SetDictionaryFromJson(string json)
    {
        try
        {
            Settings = new StandardSimpleJsonSerializer().Deserialize<Dictionary<string, object?>>(json);
        }
        catch (JsonSerializationException)
        {
            Log.Error($"{json}을 json 역직렬화할 수 없습니다.");
            throw;
        }
    }

    private static Dictionary<string, object?>? Loaded()
    {
        if (Settings == null)
            LoadOrCreate();

        return Settings;
    }

    private static bool IsSupported<T>()
    {
        if (IsTypeValid(typeof(T)))
            return true;

        Log.Error($"{typeof(T).Name}는 지원되지 않습니다! Dictionary의 기본 타입만 쓸 수 있습니다");
        return false;
    }

    private static T GetValueFromDictionary<T>(Dictionary<string, object?> settings, string key, T defaultValue)
    {
        if (settings.TryAdd(key, defaultValue))
            return defaultValue;

        try
        {
            return (T)Convert.ChangeType(settings[key], typeof(T), CultureInfo.CurrentCulture)!;
        }
        catch (InvalidCastException)
        {
            Log.Info($"{typeof(T).Name}로 캐스팅에 실패했습니다 >> key : {key}, value : {settings[key]}");
            return defaultValue;
        }
    }
}
