namespace Q7RPlatform.Core;

// Switches for testers and groups of players, as bits of one number. The server can set them.
public partial class Profile
{
    public const int SUPERUSER = 1 << 30;
    public const int LOG_LOCAL = 1 << 29;
    public const int LOG_REMOTE = 1 << 28;
    public const int ENABLE_CHEAT = 1 << 27;
    public const int AD_TEST = 1 << 26;
    public const int DUMMY_AD = 1 << 24;
    public const int ECHO_INPUT = 1 << 23;
    public const int BIG_MOUTH = 1 << 22;
    public const int IAP_WHALE = 1 << 14;
    public const int AD_FREQ = 15 << AdFrequencyShift;

    /// <summary>Values of the ad frequency's four bits, which count quarters.</summary>
    public const int F_QUARTER = 1, F_HALF = 2, F_ONE = 4, F_TWO = 8, F_THREE = 12;

    public const int DEFAULT_USER_LV = F_ONE << AdFrequencyShift;

    /// <summary>The command-line option that turns on cheats and the remote log for one run.</summary>
    public const string TesterOption = "--tester";

    /// <summary>The command-line option that prints the whole log.</summary>
    public const string VerboseOption = "--verbose";

    private const int AdFrequencyShift = 8;
    private const string UserLvKey = "Profile.userLv";

    public delegate void OnCompleteSetUserLvEvent();

    public static event OnCompleteSetUserLvEvent OnCompleteSetUserLv
    {
        add => Own.UserLvSet.Add(value);
        remove => Own.UserLvSet.Remove(value);
    }

    /// <summary>All flags as one number. The default until <see cref="Init"/> has loaded the stored number.</summary>
    public static int UserLv => Own.UserLv;

    public static bool IsSuperUser => Has(SUPERUSER);
    public static bool IsLogLocal => Has(LOG_LOCAL) || IsVerboseRun;
    public static bool IsLogRemote => Has(LOG_REMOTE) || IsTesterRun;
    public static bool IsEnableCheat => Has(ENABLE_CHEAT) || IsTesterRun;
    public static bool IsAdTest => Has(AD_TEST);
    public static bool IsDummyAD => Has(DUMMY_AD);
    public static bool IsEchoInput => Has(ECHO_INPUT);

    /// <summary>A player who is shown no ads.</summary>
    public static bool IsBigMouth => Has(BIG_MOUTH);

    public static bool IsIapWhale => Has(IAP_WHALE);
    public static float AdFrequency => GetFloat4Bit((UserLv & AD_FREQ) >> AdFrequencyShift);

    internal static bool IsVerboseRun => Run.Outside.Arguments.Contains(VerboseOption);

    private static bool IsTesterRun => Run.Outside.Arguments.Contains(TesterOption);

    public static float GetFloat4Bit(int value) => value * .25f;

    public static void SetUserLv(int value)
    {
        if (value < 1)
        {
            Debugger.Error($"Profile.SetUserLv out of range set to default : {value}");
            value = DEFAULT_USER_LV;
        }

        Own.UserLv = value;
        Preferences.Set(UserLvKey, value);
        Debugger.EnableLocalLog = IsLogLocal;
        Debugger.Verbose($"Profile.SetUserLv: {value}  {ToString()}");
        Own.UserLvSet.Handlers?.Invoke();
    }

    public static new string ToString() =>
        $"SU({IsSuperUser}) LL({IsLogLocal}) LR({IsLogRemote}) EC({IsEnableCheat}) AT({IsAdTest}) DA({IsDummyAD}) " +
        FormattableString.Invariant($"EI({IsEchoInput}) IW({IsIapWhale}) FQ({AdFrequency})");

    private static bool Has(int flag) => (UserLv & flag) != 0;
}
