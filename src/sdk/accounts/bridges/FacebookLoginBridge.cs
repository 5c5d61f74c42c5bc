/*
 * Signs the player in through the social kit and reports the outcome to the callback given to
 * Login. A stored Info ends a login at once; otherwise the kit asks the player, its callback
 * checks the token, and a second request fetches the picture or profile before Info is stored.
 * Success, failure and timeout all end in OnCompleteWithResult, which clears isProcessingLogin,
 * the flag that tells later replies they are too late. The timeout starts when the player comes
 * back to the game, not when Login is called.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Base;

namespace Lexiglade.Accounts;

/// <summary>Signs in through the social kit. The game's sign-in button uses this bridge.</summary>
[SendInterface(typeof(LoginBridge))]
public sealed class FacebookLoginBridge : LoginBridge, IApplicationEventListener
{
    public const string InfoKey = "FB_LB_INFO";

    /// <summary>
    /// With redirect=false the reply is JSON that holds the picture's address, not the picture
    /// itself. FacebookLoginCallbackWithATT reads data.url from it.
    /// </summary>
    private const string PictureQuery = "me/picture?type=normal&redirect=false";
    private const string FriendsQuery = "/me/friends?fields=id,name";
    private const int LateResultSeconds = 3;

    private readonly BridgeRecord<LoginInfo> record = new(InfoKey, nameof(FacebookLoginBridge));
    private bool isProcessingLogin;
    private bool isCompleteFacebookLoginCallback = true;
    /// <summary>
    /// Set in a Login that has to ask the kit. Until then it is the enum's first value,
    /// NOT_DETERMINED, so MayTrack is false.
    /// </summary>
    private ATTrackingAuthorizationStatus authorizingStatus;
    private Action<bool>? OnCompleteLogin;

    public FacebookLoginBridge() => ApplicationEventHelper.AddListener(this);

    public sealed class LoginInfo
    {
        /// <summary>Always empty: what an older version stored here is not read.</summary>
        public string token => "";

        public string? userId { get; init; }
        public string? picture { get; init; }
    }

    public override string BridgeName { get; protected set; } = "FACEBOOK";
    public override bool IsReady => SocialSdk.IsInitialized;
    public override bool IsCurrentPlatformSupported => true;
    public override TYPE Type => TYPE.FACEBOOK;
    public LoginInfo? Info { get => record.Value; set => record.Value = value; }

    public override string? UniqueId
    {
        get
        {
            if (Info == null)
                Debugger.Log("OrrinFacebook :: FacebookLoginBridge's Info is null !!");

            return Info?.userId;
        }
    }

    private bool MayTrack => authorizingStatus == ATTrackingAuthorizationStatus.AUTHORIZED;

    public override void Login(Action<bool>? callback)
    {
        Debugger.Assert(callback != null, "callback is null");
        (isProcessingLogin, OnCompleteLogin, WasCancelled) = (true, callback, false);
        // A stored sign-in is enough: the callback gets true before Login returns, and the kit is
        // not asked.
        if (Info != null)
        {
            OnCompleteWithResult(true);
            return;
        }

        // This must come before the call to the kit, whose callback sets the flag to true. Set
        // afterwards, it could overwrite an answer that had already arrived.
        isCompleteFacebookLoginCallback = false;
        string[] permissions = ["public_profile", "email"];
        authorizingStatus = ATTChecker.GetAuthorizationStatus();
        if (MayTrack)
            SocialSdk.LogInWithReadPermissions(permissions, FacebookLoginCallbackWithATT);
        else
            SocialSdk.LogInLimited(permissions, FacebookLoginCallbackWithoutATT);

        string? advertisingId = ATTChecker.GetIdentifierForAdvertising();
        Debugger.Log($"OrrinFacebook :: Users AdvertisingID :: {advertisingId}");
    }

    public override void Logout()
    {
        Debugger.Log("FacebookLoginBridge :: Logout !!");
        // Without this the stored Info would let the next Login succeed without asking the player.
        // Reset alone does not end the kit's own session, so LogOut follows.
        Reset();
        SocialSdk.LogOut();
    }

    public override void Reset() => record.Reset();

    /// <summary>Passes one text for each field of each friend, such as "id : 7".</summary>
    public override void GetFriends(Action<List<string>>? callback)
    {
        // The callback gets an empty list when nobody is signed in, and also when the request
        // fails, so the caller cannot tell these from a player without friends.
        if (!SocialSdk.IsLoggedIn)
            callback?.Invoke([]);
        else if (MayTrack)
            SocialSdk.Get(FriendsQuery, reply => callback?.Invoke(FriendsIn(reply)));
        else
            SocialSdk.CurrentProfile(reply => callback?.Invoke(FriendsIn(reply)));
    }

    public void OnAppPause(bool paused)
    {
        if (!paused && isProcessingLogin)
            WaitAndHandleLoginResult().Forget();
    }

    /// <summary>
    /// For the reply {"data":[{"id":"7","name":"Fox"}]} the list is "id : 7", "name : Fox": two
    /// texts for one friend. An error, unreadable JSON or data that is no array gives an empty
    /// list, and array items that are not objects are skipped.
    /// </summary>
    internal static List<string> FriendsIn(SocialReply reply)
    {
        List<string> friends = [];
        if (!string.IsNullOrEmpty(reply.Error))
        {
            Debugger.Error(reply.Error);
            return friends;
        }

        Debugger.Log($"OrrinFacebook :: raw result : {reply.RawResult}");
        foreach (var friend in (DataOf(reply) as JArray ?? []).OfType<JObject>())
        {
            foreach (var (key, value) in friend)
            {
                friends.Add($"{key} : {value}");
                Debugger.Log(friends[^1]);
            }

            Debugger.Log("---------------------------------------");
        }

        return friends;
    }

    /// <summary>
    /// Returns null both for text that is not a JSON object and for an object without data. The
    /// callers cast the result with "as", so data of the wrong kind becomes null as well.
    /// </summary>
    private static JToken? DataOf(SocialReply reply)
    {
        try
        {
            return JObject.Parse(reply.RawResult)["data"];
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void FacebookLoginCallbackWithATT(SocialLoginResult? result)
    {
        Debugger.Log("OrrinFacebook :: call FacebookLoginCallbackWithATT !!");
        if (IsLoginResultError(result, result?.AccessToken))
            return;

        SocialSdk.Get(PictureQuery, reply =>
        {
            // A reply without a usable url still completes the login, with a null picture, but a
            // reply with an error fails it. The token cannot be null here, because
            // IsLoginResultError has returned false.
            if (string.IsNullOrEmpty(reply.Error))
                CompleteAs(result!.AccessToken!.UserId, ((DataOf(reply) as JObject)?["url"] as JValue)?.Value as string);
            else
                Fail($"OrrinFacebook :: {PictureQuery} : {reply.Error}");
        });
    }

    private void FacebookLoginCallbackWithoutATT(SocialLoginResult? result)
    {
        Debugger.Log("OrrinFacebook :: call FacebookLoginCallbackWithoutATT !!");
        if (IsLoginResultError(result, result?.AuthenticationToken))
            return;

        SocialSdk.CurrentProfile(reply =>
        {
            // An empty error is not enough, because the user id comes from the profile: without
            // one the login fails.
            if (reply is { Error: null or "", Profile: { } profile })
                CompleteAs(profile.UserId, profile.ImageUrl);
            else
                Fail(reply.Error);
        });
    }

    /// <summary>Returns true if the login has failed or timed out. The caller of <see cref="Login"/> has its result by then.</summary>
    private bool IsLoginResultError<TToken>(SocialLoginResult? result, TToken? token) where TToken : class
    {
        // Set before any return, so that a running wait ends at its next look at the flag, whether
        // the login succeeded or not.
        isCompleteFacebookLoginCallback = true;
        if (!isProcessingLogin)
        {
            Debugger.Log("OrrinFacebook :: FacebookLoginCallback :: has already failed by timeout");
            return true;
        }

        if (token != null && SocialSdk.IsLoggedIn)
            return false;

        // Set before the callback runs, so that the callback can read it. No result at all counts
        // as cancelled; a missing token in a result that is not cancelled counts as a failure.
        WasCancelled = result is null or { Cancelled: true };
        OnCompleteWithResult(false);
        Debugger.Log(result != null && token == null
            ? $"OrrinFacebook :: result.{typeof(TToken).Name} is NULL"
            : "OrrinFacebook :: User cancelled login");
        return true;
    }

    private void CompleteAs(string userId, string? picture)
    {
        // The login may have timed out meanwhile. Storing its result would let the next login succeed without asking the player.
        if (!isProcessingLogin)
            return;

        Debugger.Log($"OrrinFacebook :: FacebookLoginBridge _ UserId : {userId}");
        Info = new LoginInfo { userId = userId, picture = picture };
        OnCompleteWithResult(true);
    }

    private void Fail(string? error)
    {
        Debugger.Error(error);
        OnCompleteWithResult(false);
    }

    /// <summary>
    /// Ends the login. The callback is cleared on the first call, so a timeout and a late failure
    /// of the same login cannot both reach the caller.
    /// </summary>
    private void OnCompleteWithResult(bool result)
    {
        Debugger.Log($"OrrinFacebook :: OnCompleteWithResult !! : {result}");

        // Reset the state first, because the callback may start the next login.
        var callback = OnCompleteLogin;
        (OnCompleteLogin, isProcessingLogin) = (null, false);
        callback?.Invoke(result);
    }

    /// <summary>Fails the login if it has no result soon after the player has returned to the game.</summary>
    private async Task WaitAndHandleLoginResult()
    {
        Debugger.Log("OrrinFacebook :: WaitAndHandleLoginResult");
        // The first two waits go back to check the flag, and the third fails the login, about
        // three seconds after the return. If the kit has already answered, the loop body does not
        // run.
        for (int waits = 1; !isCompleteFacebookLoginCallback; waits++)
        {
            await Wait.Seconds(1);
            if (waits < LateResultSeconds)
                continue;

            Debugger.Log("--------------------- OrrinFacebook :: WaitAndHandleLoginResult : timeout !! call fail callback");
            OnCompleteWithResult(false);
            break;
        }

        Debugger.Log("OrrinFacebook :: WaitAndHandleLoginResult :: wait complete");
    }
}
