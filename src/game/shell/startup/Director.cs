using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Net;

namespace Lexiglade.Shell;

/// <summary>The session. Starts the services, opens the first page, and holds values that pages and popups share.</summary>
public sealed partial class Director : Tessel.Singleton<Director>
{
    public const string UX_TEST_DATASET_KEY = "DATASET_UX_2021Q3_ENGINE2020";
    public const string MasterDataSet = "MASTER";

    /// <summary>The minutes between two offers of the bundle for hard levels.</summary>
    public const int challengerTime = 20;

    private sealed class State
    {
        public bool PlatformBegun;
        public bool InitEnd;
        public bool YuleReceived;
        public bool IsSyncing;
        public readonly Retry LateGifts = new(ClaimLateGifts);
        public double PlayTime;
    }

    /// <summary>Whether the platform's start has begun.</summary>
    public static bool isPlatformInitialized { get => Own.PlatformBegun; set => Own.PlatformBegun = value; }

    /// <summary>Whether the change to the first page has begun.</summary>
    public static bool InitEnd { get => Own.InitEnd; private set => Own.InitEnd = value; }

    /// <summary>Whether no gift was waiting at the start, or the wallet has changed since then.</summary>
    public static bool isYuleReceived { get => Own.YuleReceived; set => Own.YuleReceived = value; }

    /// <summary>The seconds played in all sessions. A float would be too coarse to add single frames after some days of play.</summary>
    public static double lifetimePlayTimeSec { get => Own.PlayTime; private set => Own.PlayTime = value; }

    public DataSync dataSync { get; } = new();
    public LogFileUploader logFileUploader { get; private set; } = null!;

    /// <summary>The fonts of the letters on the board and in the answer list: the usual font, then that of the weekend game.</summary>
    public IReadOnlyList<Font> fonts { get; } = [Font.ExtraBold, Font.ExtraBold];

    public bool isServerTimeValid { get; set; }

    /// <summary>Whether the weekly ranking still waits for the hosted services.</summary>
    public bool isInitDatabaseRunning { get; private set; }

    /// <summary>How often the home page has been entered in this run.</summary>
    public int mainSceneEnterCount { get; set; }

    /// <summary>Where the purchase under way was opened: "popup" or "banner".</summary>
    public string iapWhere { get; set; } = "";

    /// <summary>Whether the level just cleared has completed a chapter. The clear popup resets this.</summary>
    public bool chapterEnd { get; set; }

    /// <summary>Whether the player has watched the video for a free booster to its end.</summary>
    public bool isBooster { get; set; }

    /// <summary>How often in a row the free booster was turned down.</summary>
    public int nothanksCount { get; set; }

    public bool isRemoveAds { get; set; }

    /// <summary>Whether the home page has opened the weekend popup by itself. It does so only once.</summary>
    public bool isEmojiPopup { get; set; }

    /// <summary>Whether the weekend popup should show what the last game has brought for the day's mission.</summary>
    public bool isCollectItem { get; set; }

    public int continueCount { get; set; }
    public int continueBuyCount { get; set; }

    private static State Own => Run.State<State>();
}
