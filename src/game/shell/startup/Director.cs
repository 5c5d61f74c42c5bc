using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Net;

namespace Lexiglade.Shell;

/// <summary>The session: it brings the services up, opens the first page, and holds what pages and popups tell each other.</summary>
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

    /// <summary>The platform's start-up has begun, whoever runs it.</summary>
    public static bool isPlatformInitialized { get => Own.PlatformBegun; set => Own.PlatformBegun = value; }

    /// <summary>The change to the first page has begun.</summary>
    public static bool InitEnd { get => Own.InitEnd; private set => Own.InitEnd = value; }

    /// <summary>No gift was waiting at the start, or the wallet has changed since.</summary>
    public static bool isYuleReceived { get => Own.YuleReceived; set => Own.YuleReceived = value; }

    /// <summary>In double precision: a single would stop counting frames after some days of play.</summary>
    public static double lifetimePlayTimeSec { get => Own.PlayTime; private set => Own.PlayTime = value; }

    public DataSync dataSync { get; } = new();
    public LogFileUploader logFileUploader { get; private set; } = null!;

    /// <summary>The letters of board and answer list: the usual font, then that of the weekend game.</summary>
    public IReadOnlyList<Font> fonts { get; } = [Font.ExtraBold, Font.ExtraBold];

    public bool isServerTimeValid { get; set; }

    /// <summary>The weekly ranking's set-up waits for the hosted services.</summary>
    public bool isInitDatabaseRunning { get; private set; }

    /// <summary>How often the home page has been entered in this run.</summary>
    public int mainSceneEnterCount { get; set; }

    /// <summary>Where the purchase under way was opened: "popup" or "banner".</summary>
    public string iapWhere { get; set; } = "";

    /// <summary>The level just cleared has completed a chapter; the clear popup takes the mark away.</summary>
    public bool chapterEnd { get; set; }

    /// <summary>The video of the free booster was watched to its end.</summary>
    public bool isBooster { get; set; }

    /// <summary>How often in a row the free booster was turned down.</summary>
    public int nothanksCount { get; set; }

    public bool isRemoveAds { get; set; }

    /// <summary>The home page has opened the weekend popup by itself, and does not do so again.</summary>
    public bool isEmojiPopup { get; set; }

    /// <summary>The weekend popup has a score to count up.</summary>
    public bool isCollectItem { get; set; }

    public int continueCount { get; set; }
    public int continueBuyCount { get; set; }

    private static State Own => Run.State<State>();
}
