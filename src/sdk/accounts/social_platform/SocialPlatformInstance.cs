/*
 * Connects the game to GameService and supplies it with achievements and leaderboards read from a
 * resource. Initialize publishes the instance, drops loaded records and calls Activate, which
 * signs in silently if the stored flag allows. Authenticate is the sign-in on request, and both
 * write their outcome back to that flag. Steps particular to one store go through the replaceable
 * helper. Records are read at first use, then turned into the service's own types and cached.
 */
using Lexiglade.Device;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Core;
using static Lexiglade.Social.SocialPlatformContext;
using PlatformID = Lexiglade.Social.SocialPlatformContext.PlatformID;

namespace Lexiglade.Social;

/// <summary>The module of the game service: signing in, and the records of achievements and leaderboards.</summary>
[SendInterface(typeof(IModuleContext))]
public sealed class SocialPlatformInstance : IModuleContext
{
    private const string AutoAuthKey = "AutoSocialAuth", RecoverPoint = "social", ResourcePath = "SocialPlatformScriptable.json";

    /// <summary>
    /// Null means not read yet; the scriptable property then reads the resource.
    /// </summary>
    private SocialPlatformScriptable? loaded;
    /// <summary>
    /// This list and the next are built once from the records and then kept. LoadScriptable does
    /// not reset them, and neither does assigning new achievements or leaderboards.
    /// </summary>
    private List<GameService.Leaderboard>? boards;
    private List<GameService.AchievementDescription>? descriptions;

    private sealed class State
    {
        public SocialPlatformInstance? Instance;
        /// <summary>
        /// Starts as the helper that does nothing, so callers need no null check before a store's
        /// own helper is set.
        /// </summary>
        public ISocialThirdPartyHelper Helper = new SocialThirdPartyMockHelper();
    }

    public static SocialPlatformInstance? Instance => Own.Instance;

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static ISocialThirdPartyHelper SocialThirdPartyHelper { get => Own.Helper; set => Own.Helper = value; }

    /// <summary>True if the last sign-in succeeded. The next start then signs in by itself.</summary>
    public static bool AutoSocialAuth { get => Preferences.Get(AutoAuthKey, 0) == 1; set => Preferences.Set(AutoAuthKey, value ? 1 : 0); }

    /// <summary>
    /// The setters here and below change only the loaded copy in memory, which LoadScriptable
    /// discards.
    /// </summary>
    public PlatformID platform { get => scriptable.platform; set => scriptable.platform = value; }
    public bool GpgsEnableSavedGames { get => scriptable.GpgsEnableSavedGames; set => scriptable.GpgsEnableSavedGames = value; }
    public bool GpgsRequireGooglePlus { get => scriptable.GpgsRequireGooglePlus; set => scriptable.GpgsRequireGooglePlus = value; }
    public SeAchievementDescription[] achievements { get => scriptable.achievements; set => scriptable.achievements = value; }
    public SeLeaderboard[] leaderboards { get => scriptable.leaderboards; set => scriptable.leaderboards = value; }
    public bool Authenticated => GameService.IsSignedIn;

    private static State Own => Run.State<State>();

    /// <summary>
    /// The Apple check comes first, and a store that is neither gives Mock.
    /// </summary>
    private static PlatformID StorePlatform => ApplicationUtil.IsAppleStore ? PlatformID.AppleGameCenter
        : ApplicationUtil.IsGoogleStore ? PlatformID.GooglePlayGames : PlatformID.Mock;

    private SocialPlatformScriptable scriptable => loaded ??= ReadScriptable();

    /// <summary>Makes the game service print its own log whenever the player's flags turn on the game's log.</summary>
    public static void InitializeGooglePlayGames() =>
        Profile.OnCompleteSetUserLv += static () => GameService.HasDebugLog = Profile.IsLogLocal;

    public void Initialize()
    {
        Debugger.Log("SocialPlatformContext.Initialize");
        // Set before Activate, so code reached from there already finds the instance. Until then
        // Instance is null.
        Own.Instance = this;
        LoadScriptable();
        // Only logs. The platform itself is set in ReadScriptable.
        if (StorePlatform == PlatformID.Mock)
            Debugger.Log($"<color=red>{PlatformContext.storeType} is not supported. SocialPlatformContext.platform set to Mock</color>");

        Activate();
    }

    /// <summary>Makes the records load again at their next use, which keeps the start short. Without the resource there are none.</summary>
    public void LoadScriptable()
    {
        Debugger.Assert(Resources.Exists(ResourcePath), "SocialPlatformScriptable리소스를 로드할 수 없습니다. Platform 가이드에 따라 생성되었는지 확인해주세요.");
        loaded = null;
    }

    /// <summary>
    /// The helper goes first, ahead of any sign-in. A failed silent attempt turns the flag off, so
    /// later starts stay signed out until Authenticate succeeds.
    /// </summary>
    public void Activate()
    {
        SocialThirdPartyHelper.Activate();
        if (!AutoSocialAuth)
            return;

        GameService.SignIn(success =>
        {
            Debugger.Log($"SocialPlatformContext.Authenticate on Activate : {success}");
            AutoSocialAuth = success;
        });
    }

    /// <summary>
    /// The recover point spans the time the service has control and is cleared first in the reply,
    /// whether or not it succeeded. The flag is stored before the callback runs, so the callback
    /// reads the new value. Player statistics follow a frame later, and only after a success.
    /// </summary>
    public void Authenticate(Action<bool>? callback = null)
    {
        Platform.SetRecoverPoint(RecoverPoint);
        GameService.SignIn(success =>
        {
            ClearRecoverPoint();
            Debugger.Log($"SocialPlatformContext.Authenticate : {success}");
            AutoSocialAuth = success;
            callback?.Invoke(success);
            if (success)
                TaskManager.DoNextFrame(() => SocialThirdPartyHelper.SendPlayerStatData());
        });
    }

    /// <summary>
    /// Turning the flag off stops the next start from signing in. The rest is up to the helper; the
    /// mock one does nothing.
    /// </summary>
    public void UnAuthenticate()
    {
        AutoSocialAuth = false;
        SocialThirdPartyHelper.UnAuthenticate();
    }

    public void ShowAchievementsUI()
    {
        Platform.SetRecoverPoint(RecoverPoint);
        GameService.ShowAchievements(GetAchievementDescription(), ClearRecoverPoint);
    }

    public void ShowLeaderboardUI()
    {
        Platform.SetRecoverPoint(RecoverPoint);
        // Fetching the boards here also fills the list that the board lookups search. The recover
        // point is cleared by the callback handed over with them.
        GameService.ShowLeaderboards(GetLeaderboards(), ClearRecoverPoint);
    }

    /// <summary>
    /// The achieved text is passed before the unachieved one, the reverse of their order in
    /// SeAchievementDescription. Both are strings, so the compiler would not notice a swap.
    /// </summary>
    public List<GameService.AchievementDescription> GetAchievementDescription() => descriptions ??=
    [
        .. achievements.Select(each => new GameService.AchievementDescription(
            each.id, each.title, each.icon, each.achievedDesc, each.unAchievedDesc, each.hidden, each.points)),
    ];

    public GameService.AchievementDescription? GetAchievementDescription(string id) =>
        GetAchievementDescription().Find(each => each.id == id);

    /// <summary>Returns the leaderboards. The three lookups below find nothing until this was called.</summary>
    public List<GameService.Leaderboard> GetLeaderboards() =>
        boards ??= [.. leaderboards.Select(each => new GameService.Leaderboard(each.id, each.title))];

    /// <summary>
    /// Null means either an unknown id or that the boards are not built yet.
    /// </summary>
    public GameService.Leaderboard? GetBoardByID(string lbid) => boards?.Find(board => board.id == lbid);
    /// <summary>
    /// An index below 0 or past the end gives null instead of throwing.
    /// </summary>
    public GameService.Leaderboard? GetBoardByIndex(int index) => boards?.ElementAtOrDefault(index);

    /// <summary>Returns 0, the first board, for an unknown id.</summary>
    public int GetBoardIndexByID(string lbid) => Math.Max(0, boards?.FindIndex(board => board.id == lbid) ?? 0);

    public string? GetSocialKey(string key) => ToGooglePlayGamesKey(key);
    /// <summary>
    /// An unknown ID gives null, because the default of the tuple has null in both parts. A record
    /// without a googleKey gives null as well.
    /// </summary>
    public string? ToGooglePlayGamesKey(string ID) => Keys().FirstOrDefault(each => each.Id == ID).Key;
    public string? ToGooglePlayGamesID(string key) => Keys().FirstOrDefault(each => each.Key == key).Id;

    private static SocialPlatformScriptable ReadScriptable()
    {
        // A null result becomes an empty set of records, so the arrays can be read without a
        // check.
        var read = Resources.Data(ResourcePath, SimpleJsonConverter.Deserialize<SocialPlatformScriptable>) ?? new();
        // Overrides whatever platform the resource names with the one for the running store.
        read.platform = StorePlatform;
        return read;
    }

    private static void ClearRecoverPoint() => Platform.ClearRecoverPoint(RecoverPoint);

    /// <summary>
    /// Achievements come before leaderboards, so an achievement wins if both use the same id or
    /// key.
    /// </summary>
    private IEnumerable<(string Id, string? Key)> Keys() =>
        achievements.Select(each => (each.id, each.googleKey)).Concat(leaderboards.Select(each => (each.id, each.googleKey)));
}
