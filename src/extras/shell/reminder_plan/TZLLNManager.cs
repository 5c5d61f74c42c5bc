using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Tessel;

/// <summary>Plans a reminder a day for each of its messages. Scheduling and cancelling them is left to its listeners.</summary>
public sealed class TZLLNManager
{
    public const string settingsAssetName = "LocalNotification", settingsPath = "Resources", settingsAssetExtension = ".json";

    private const string EnabledKey = "LOCAL_NOTIFICATION", RotationKey = "LAST_PUSH_MESSAGE";
    private const int RotationLength = 7;

    [JsonProperty]
    private readonly int _registerDays = 30;

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    private readonly TZLLNMessageData[] _messages = [];

    private sealed class State
    {
        public readonly TZLLNRegistEvent OnRegister = new();
        public readonly TZLLNUnregistEvent OnUnregister = new();
        public TZLLNManager? Instance;
    }

    public static TZLLNRegistEvent OnRegister => Run.State<State>().OnRegister;
    public static TZLLNUnregistEvent OnUnregister => Run.State<State>().OnUnregister;

    /// <summary>Without the resource there are no messages.</summary>
    public static TZLLNManager Instance => Run.State<State>().Instance ??=
        Resources.Data(settingsAssetName + settingsAssetExtension, JsonConvert.DeserializeObject<TZLLNManager>) ?? new();

    /// <summary>The player's switch. It is on until they say otherwise, and each planning turns it on.</summary>
    public static bool IsEnabled
    {
        get => Preferences.Has(EnabledKey) ? Preferences.Get(EnabledKey, 0) == 1 : IsEnabled = true;
        set => Store(EnabledKey, value ? 1 : 0);
    }

    /// <summary>
    /// Plans the reminders from the next time that each message is due. Begins with a random text, but not with the last one.
    /// </summary>
    public static void Register()
    {
        Instance._Register();
        IsEnabled = true;
    }

    /// <summary>Plans the reminders from tomorrow on. Begins one text later than the last call.</summary>
    public static void RegisterInOrder()
    {
        Instance._RegisterInOrder();
        IsEnabled = true;
    }

    public static void Unregister() => OnUnregister.Invoke();

    private static void Store(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    private static DateTime TimeOn(DateTime day, TZLLNMessageData message) => day.Date + new TimeSpan(message.Hour, message.Minute, 0);

    private void _Register()
    {
        Unregister();
        var now = Run.Clock.Now;
        foreach (var message in _messages)
        {
            var today = TimeOn(now, message);
            int firstText = Run.Random.Range(0, message.Descriptions.Length - 1);
            Plan(message, message.Descriptions, firstText, now > today ? today.AddDays(1) : today);
        }
    }

    private void _RegisterInOrder()
    {
        Unregister();
        var tomorrow = Run.Clock.Now.AddDays(1);
        int last = Math.Max(0, Preferences.Get(RotationKey, 0));
        foreach (var message in _messages)
            Plan(message, [.. message.Descriptions.Select(Regex.Unescape)], last, TimeOn(tomorrow, message));

        Store(RotationKey, last < RotationLength - 1 ? last + 1 : 0);
    }

    private void Plan(TZLLNMessageData message, string[] texts, long firstText, DateTime firstTime)
    {
        for (int day = 0; day < _registerDays && texts.Length > 0; day++)
        {
            string key = FormattableString.Invariant($"{message.Key}{_registerDays - day}");
            OnRegister.Invoke(key, message.Title, texts[(firstText + day) % texts.Length], firstTime.AddDays(day));
        }
    }
}
