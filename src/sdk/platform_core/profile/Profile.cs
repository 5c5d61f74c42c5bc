namespace Q7RPlatform.Core;

/// <summary>
/// Facts about the player and this installation. This file has the player's ids, and the campaign that led them to the game.
/// </summary>
public static partial class Profile
{
    private sealed class State
    {
        public readonly Multicast<OnCompleteSetUserLvEvent> UserLvSet = new();
        public readonly Multicast<Action> PrefixSet = new();
        public readonly Multicast<Action> EduUserSet = new();
        public readonly Queue<float> FrameRates = new();
        public readonly string OldVersion;
        public string InstallVersion;
        public int UserLv = DEFAULT_USER_LV;
        public double SessionStart, CreditedUntil;
        public bool IsCountryDataDownloading;
        public string Prefix = "", EduUserCode = "";
        public string? Uuid, Vid;
        public DateTime? InstallTime;

        public State()
        {
            InstallVersion = SavedPreference.GetOrMake(InstallVersionKey, () => CurrentVersion);
            OldVersion = Preferences.Get(CurrentVersionKey, InstallVersion);
        }
    }

    public static event Action OnSetEduUserCode
    {
        add => Own.EduUserSet.Add(value);
        remove => Own.EduUserSet.Remove(value);
    }

    /// <summary>The id of this installation. A new one is made if the preference store is deleted.</summary>
    public static string UUID => Own.Uuid ??= SavedPreference.GetOrMake("UUID", () => $"{Run.Random.NewGuid()}_GUID");

    /// <summary>The id of this device; it stays the same when the preference store is wiped.</summary>
    public static string VID => Own.Vid ??= FindVendorId();

    public static string EduUserCode => Own.EduUserCode;
    public static bool IsEduUser => EduUserCode.Length > 0;

    public static string Campaign { get => Preferences.Get("Campaign", ""); set => SavedPreference.Set("Campaign", value); }
    public static string AFSiteID { get => Preferences.Get("AFSiteID", ""); set => SavedPreference.Set("AFSiteID", value); }
    public static string MediaSource { get => Preferences.Get("MediaSource", ""); set => SavedPreference.Set("MediaSource", value); }
    public static string AFKeywords { get => Preferences.Get("AFKeywords", ""); set => SavedPreference.Set("AFKeywords", value); }

    public static string LastStageName
    {
        get => Preferences.Get("ZOVAV.LastStage", "initial");
        set => SavedPreference.Set("ZOVAV.LastStage", value);
    }

    private static State Own => Run.State<State>();

    /// <summary>Loads the profile during the start-up.</summary>
    public static Task Init(IProgress<float>? progress)
    {
        SetUserLv(Preferences.Get(UserLvKey, UserLv));
        CheckCurrentVersion();
        UpdateSessionStartTime();
        UpdateExtraDailySessionTime();
        return progress.Finish();
    }

    /// <summary>The code holds for this run only.</summary>
    public static void AuthorizeEduUser(string? userCode)
    {
        if (string.IsNullOrEmpty(userCode))
        {
            Debugger.Warning("Profile.AuthorizeEduUser::Null or Empty userCode");
            return;
        }

        Own.EduUserCode = userCode;
        Own.EduUserSet.Handlers?.Invoke();
    }

    private static string FindVendorId()
    {
        string id = NativeInterface.VendorIdentifier();
        if (id.Length == 0)
            Debugger.Warning("Profile.VID not found");

        return id;
    }
}
