/*
 * Runs the client of the leaderboards on two TimerCache objects, one for players and one for
 * teams, whose update events fill the four collections that readers get. After SetOrrinCallback
 * has subscribed to the login events, a completed init calls Start, which builds the caches and
 * collections, requests both lists and then sets IsReady. Until then reads return null, and work
 * on the caches waits in WhenReady. A successful upload marks both caches, so that the next read
 * fetches them again. Friends have no cache and are requested on each call.
 */
using Lexiglade.Accounts;
using Lexiglade.Rankings;
using Q7RPlatform.Core;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.Tallyboard;

/// <summary>The client of the leaderboards. Keeps the lists of players and teams for an hour, and uploads the player's entry.</summary>
public static class TallyboardHelper
{
    public const string FirstUploadKey = "TALLYBOARD_FIRST_UPLOAD";

    /// <summary>
    /// The patience is in seconds. WhenReady drops its action if the client is not ready by then.
    /// </summary>
    private const int CacheHours = 1, MarkingPatience = 5;

    private sealed class State
    {
        public TimerCache<PlayersListResponse>? PlayersListCache;
        public TimerCache<TeamsListResponse>? TeamsListCache;
        public TallyboardPlayerItemDataCollection? LocalPlayers, GlobalPlayers;
        public TallyboardTeamItemDataCollection? LocalTeams, GlobalTeams;
        public TallyboardFriendItemDataCollection? Friends;
        public IExternalFunctionsDelegate? Hooks;
        /// <summary>
        /// IsFirstUpload is a copy of the stored preference, taken in Start. UploadPlayerData
        /// writes the preference only while this copy is true.
        /// </summary>
        public bool IsFirstUpload, IsReady;
        public int TeamCapacity;
    }

    public static IExternalFunctionsDelegate? ExFunctions => Own.Hooks;

    /// <summary>True until the first upload from this device has succeeded.</summary>
    public static bool IsFirstUpload
    {
        // A missing key reads as 1, so a device that has stored nothing counts as before its first
        // upload.
        get => Preferences.Get(FirstUploadKey, 1) != 0;
        set
        {
            Preferences.Set(FirstUploadKey, value ? 1 : 0);
            Preferences.Save();
        }
    }

    /// <summary>
    /// Without a PlatformContext instance the pattern does not match, and the result is false.
    /// </summary>
    public static bool IsNeedMigration => IsFirstUpload && PlatformContext.Instance is { isFirstRun: false };

    /// <summary>True once both lists were requested, successfully or not.</summary>
    public static bool IsReady => Own.IsReady;

    /// <summary>
    /// 0 until a team list has arrived.
    /// </summary>
    public static int TeamCapacity => Own.TeamCapacity;
    /// <summary>
    /// Only null falls back to the device's locale. An empty text from the game is used as it is.
    /// </summary>
    public static string Country => ExFunctions?.MyCountry ?? NativeInterface.GetCurrentLocaleID();
    /// <summary>
    /// Before Start has made the cache, the answer is true.
    /// </summary>
    public static bool IsWillUpdatePlayersCache => Own.PlayersListCache?.IsWillUpdate ?? true;
    public static bool IsWillUpdateTeamsCache => Own.TeamsListCache?.IsWillUpdate ?? true;

    private static State Own => Run.State<State>();

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetExternalFunctionsDelegate(IExternalFunctionsDelegate? hooks) => Own.Hooks = hooks;

    /// <summary>
    /// Call this once. A second call would add the handlers again, and Start would then run twice
    /// for one login.
    /// </summary>
    public static void SetOrrinCallback()
    {
        OrrinHelper.OnCompleteInit += OnCompleteInitOrrin;
        OrrinHelper.OnCompleteSocialLogin += OnCompleteOrrinSocialLogin;
    }

    /// <summary>Returns the list, fetched again if it is too old. Null before the client is ready.</summary>
    public static Task<TallyboardPlayerItemDataCollection?> GetLocalPlayerItemDataCollection() =>
        Read(Own.PlayersListCache, Own.LocalPlayers);

    public static Task<TallyboardPlayerItemDataCollection?> GetGlobalPlayerItemDataCollection() =>
        Read(Own.PlayersListCache, Own.GlobalPlayers);

    public static Task<TallyboardTeamItemDataCollection?> GetLocalTeamItemDataCollection() => Read(Own.TeamsListCache, Own.LocalTeams);
    public static Task<TallyboardTeamItemDataCollection?> GetGlobalTeamItemDataCollection() => Read(Own.TeamsListCache, Own.GlobalTeams);

    /// <summary>Fetches the list of friends each time. It is empty if the fetch fails.</summary>
    public static async Task<TallyboardFriendItemDataCollection> GetFriendItemDataCollection()
    {
        var reply = await RequestPlayersFriends();
        var friends = Own.Friends ??= new TallyboardFriendItemDataCollection(null);
        // A failed request passes null here, which clears the old rows and makes HasData false.
        friends.Update(reply?.friends);
        return friends;
    }

    public static Task<PlayersListResponse?> RequestPlayersList() => Request(key => Backend.PlayersList(key, new(Country)));
    public static Task<PlayersFriendsResponse?> RequestPlayersFriends() => Request(key => Backend.PlayersFriends(key, new([])));

    public static async Task<TeamsListResponse?> RequestTeamsList()
    {
        var reply = await Request(key => Backend.TeamsList(key, new(Country)));
        // A failed request keeps the last known capacity.
        Own.TeamCapacity = reply?.capacity ?? TeamCapacity;
        return reply;
    }

    /// <summary>Uploads the player's entry once, and returns whether it arrived.</summary>
    public static async Task<bool> UploadPlayerData(string name, int score1, int score2, Dictionary<string, object?>? metaData)
    {
        if (!await OrrinHelper.WaitReady())
            return false;

        Debugger.Assert(!string.IsNullOrEmpty(name), "Tallyboard :: TallyboardHelper :: UploadPlayerData : name is NullOrEmpty");
        var reply = await Backend.PlayersUpdate(OrrinHelper.SessionKey, new(OrrinHelper.UserId, name, score1, score2, Country, metaData));
        // The pattern fails for a missing reply as well as for a reported failure, so both end
        // here.
        if (reply is not { IsFailure: false })
        {
            string why = reply == null ? "response is null" : $"result is failure / reason : {reply.reason}";
            Debugger.Log($"TallyboardHelper :: fail UploadPlayerData : {why}");
            return false;
        }

        Debugger.Log("TallyboardHelper :: success UploadPlayerData");
        if (Own.IsFirstUpload)
            IsFirstUpload = Own.IsFirstUpload = false;

        // Only marks the caches. The new entry shows up in the lists after the next read has
        // fetched them.
        UpdateCacheIfNeed();
        return true;
    }

    /// <summary>
    /// Does not look at the age of the lists, but marks both in any case.
    /// </summary>
    public static void UpdateCacheIfNeed() => ReserveUpdateAllCaches();

    public static void ReserveUpdateAllCaches() => WhenReady(static () =>
    {
        Own.PlayersListCache!.ReserveUpdate();
        Own.TeamsListCache!.ReserveUpdate();
    }).Forget();

    /// <summary>
    /// Starts both fetches at once instead of waiting for a read. A cache that is already fetching
    /// ignores the call.
    /// </summary>
    public static void UpdateAllCaches() => WhenReady(static () =>
    {
        Own.PlayersListCache!.Update().Forget();
        Own.TeamsListCache!.Update().Forget();
    }).Forget();

    public static async Task<bool> WaitReady(int timeoutSec)
    {
        // The wait also ends at the timeout, so the flag is read again to tell the two cases
        // apart.
        await Wait.Until(static () => IsReady, timeoutSec);
        return IsReady;
    }

    /// <summary>
    /// The login's result is not examined, so Start runs whatever it was.
    /// </summary>
    private static void OnCompleteInitOrrin(LoginResult result, LoginBridge.TYPE type) => Start().Forget();

    private static void OnCompleteOrrinSocialLogin(LoginResult result, LoginBridge.TYPE type)
    {
        if (result is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin)
            ReserveUpdateAllCaches();

        // The account may be another one now. Its name must be known before the first upload.
        if (result == LoginResult.SuccessWithResolveDuplicateLogin)
            GetGlobalPlayerItemDataCollection().Forget();
    }

    // Create new collections for the new caches. After a second login, a reader would otherwise get the old ones.
    private static async Task Start()
    {
        var own = Own;
        own.IsFirstUpload = IsFirstUpload;
        var players = own.PlayersListCache = new(TimeSpan.FromHours(CacheHours), RequestPlayersList);
        var teams = own.TeamsListCache = new(TimeSpan.FromHours(CacheHours), RequestTeamsList);
        // The handlers below capture these locals and not the fields of the state. A late reply to
        // an earlier cache therefore fills the earlier collections, not these.
        var (localPlayers, globalPlayers) = (own.LocalPlayers = new(null), own.GlobalPlayers = new(null));
        var (localTeams, globalTeams) = (own.LocalTeams = new(null), own.GlobalTeams = new(null));
        // Subscribe before the first fetch, because the event is not raised again for a value that
        // is already cached.
        players.OnUpdateCache += reply =>
        {
            localPlayers.Update(reply.local);
            globalPlayers.Update(reply.global);
            // The global list takes precedence. If the player is in neither list, null is passed.
            PlayerName.Follow((globalPlayers.MyItemData ?? localPlayers.MyItemData)?.Name);
        };
        teams.OnUpdateCache += reply =>
        {
            localTeams.Update(reply.local);
            globalTeams.Update(reply.global);
        };

        await players.GetDataAsync();
        await teams.GetDataAsync();
        // A later Start does not set this back to false, so reads go on during its fetches and
        // wait for the new caches.
        own.IsReady = true;
    }

    private static async Task<TList?> Read<TReply, TList>(TimerCache<TReply>? cache, TList? list) where TReply : class where TList : class
    {
        // Start sets IsReady after it has created the caches, which is why the cache cannot be
        // null below.
        if (!IsReady)
            return null;

        // Wait for a fetch that is under way. It may have started before the change, and its old rows would stay for an hour.
        if (cache!.IsReservedUpdate)
            await Wait.Until(() => cache.IsReady);

        // The cache raises its update event before it reports ready, so the list is already
        // refilled when this wait ends. If the fetch brings nothing, the list keeps its old rows.
        await cache.UpdateCacheIfNeed();
        return list;
    }

    /// <summary>
    /// Returns null in three cases: the login was not ready, there was no reply, or the reply is a
    /// failure. The session key is read only after the wait.
    /// </summary>
    private static async Task<T?> Request<T>(Func<string?, Task<T?>> send) where T : Response =>
        await OrrinHelper.WaitReady() && await send(OrrinHelper.SessionKey) is { IsFailure: false } reply ? reply : null;

    private static async Task WhenReady(Action act)
    {
        if (await WaitReady(MarkingPatience))
            act();
    }
}
