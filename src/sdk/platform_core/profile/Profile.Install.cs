using System.Net;

namespace Q7RPlatform.Core;

// When, as which version and with which content the game was installed.
public partial class Profile
{
    public const string INSTALL_PREFIX_KEY = "InstallPrefix";

    private const string InstallVersionKey = "InstallVersion";
    private const string CurrentVersionKey = "CurrentVersion";
    private const string InstallTimeKey = "InstallTime";
    private const string InstallTimeFormat = "yyyy-MM-dd HH:mm:ss 'GMT'";

    public static event Action OnSetPrefix
    {
        add => Own.PrefixSet.Add(value);
        remove => Own.PrefixSet.Remove(value);
    }

    public static string CurrentVersion => Run.Outside.Facts.Version;

    /// <summary>The version of the run before this one.</summary>
    public static string OldVersion => Own.OldVersion;

    public static bool IsVersionChanged => OldVersion != CurrentVersion;

    public static string InstallVersion
    {
        get => Own.InstallVersion;
        set => SavedPreference.Set(InstallVersionKey, Own.InstallVersion = value);
    }

    /// <summary>A dot and the name of the content's data set, such as ".MASTER". Analytics groups players by it.</summary>
    public static string Prefix => Own.Prefix;

    /// <summary>Equals <see cref="Prefix"/> until the game is first updated, and does not change after that.</summary>
    public static string InstallPrefix
    {
        get
        {
            if (CurrentVersion == InstallVersion)
                SavedPreference.Set(INSTALL_PREFIX_KEY, Prefix);

            return Preferences.Get(INSTALL_PREFIX_KEY, Prefix);
        }
    }

    /// <summary>In UTC. If no time is stored, the first read stores the current time.</summary>
    public static DateTime InstallTime
    {
        get => Own.InstallTime ??= ReadInstallTime() ?? (InstallTime = Run.Clock.UtcNow);
        set
        {
            Own.InstallTime = value.Kind == DateTimeKind.Utc ? value : Run.Clock.ToUtc(value);
            Debugger.Verbose($"Profile.InstallTime is set to {value}");
            SavedPreference.Set(InstallTimeKey, InstallTimeStr);
        }
    }

    public static string InstallTimeStr => WebUtility.UrlEncode(SafeConvertUtil.DateTimeToString(InstallTime, InstallTimeFormat));

    /// <summary>The number of midnights (UTC) since the installation.</summary>
    public static short DaysAfterInstall => (short)(Run.Clock.UtcNow - InstallTime.Date).Days;

    public static string GetPrefix() => Prefix;

    public static void SetPrefix(string prefix)
    {
        Own.Prefix = prefix;
        Own.PrefixSet.Handlers?.Invoke();
    }

    private static void CheckCurrentVersion()
    {
        if (IsVersionChanged)
        {
            Debugger.Verbose($"Profile.OnAppVersionChanged {OldVersion} => {CurrentVersion}");
            Platform.BroadcastMessage("OnAppVersionChanged", new[] { OldVersion, CurrentVersion });
        }

        Preferences.Set(CurrentVersionKey, CurrentVersion);
    }

    private static DateTime? ReadInstallTime()
    {
        string text = WebUtility.UrlDecode(Preferences.Get(InstallTimeKey, ""));
        if (SafeConvertUtil.TryParse(text, out var time, InstallTimeFormat))
            return DateTime.SpecifyKind(time, DateTimeKind.Utc);

        if (text.Length > 0)
            Debugger.Error($"Profile.InstallTime parse Error : {text}");

        return null;
    }
}
