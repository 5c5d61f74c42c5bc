/*
 * Each Facebook action is handed to OnceReady, which gets the permission to publish if this run
 * does not have it yet, runs the action and passes its result to the callback. GetPermission logs
 * in, reads the granted permissions and, if publishing is not among them, revokes them and logs in
 * again. Ask and LogIn turn the kit's callbacks into tasks. The done and cancel flags live in the
 * run's state and are shared with the event methods, so they are cleared before a step that relies
 * on them.
 */
using Lexiglade.Accounts;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Core;
using SkiaSharp;

namespace Lexiglade.Social;

/// <summary>Posts a message, a picture or a like through the social kit, and first logs in where that is needed.</summary>
public static partial class Boaster
{
    private const string Publish = "publish_actions", PermissionsPath = "/me/permissions", RecoverPoint = "fb";

    /// <summary>A picture to post. Its file is named after it.</summary>
    public sealed record Picture(string Name, SKImage Image);

    private sealed class State
    {
        public bool FbInit, FbCancel, FbDone, TwCancel, TwDone;
        public List<string>? Permissions;
    }

    /// <summary>The player has allowed posts, in this run.</summary>
    public static bool fbInit => Own.FbInit;

    /// <summary>
    /// Also true after an error, not only when the player cancels.
    /// </summary>
    public static bool fbCancel => Own.FbCancel;
    public static bool fbDone => Own.FbDone;

    /// <summary>Null until they have been read.</summary>
    public static IReadOnlyList<string>? permissions => Own.Permissions;

    private static State Own => Run.State<State>();

    /// <summary>
    /// The action itself does nothing, so the callback's result tells only whether posting is
    /// permitted.
    /// </summary>
    public static void FacebookReadyToPublish(Action<bool>? callback) => OnceReady(() => Task.FromResult(true), callback);

    public static void FacebookPost(string message, string? pictureUrl, Action<bool>? callback) => OnceReady(async () =>
    {
        ClearOutcome();
        Platform.SetRecoverPoint(RecoverPoint);
        SocialSdk.FeedShare(message, pictureUrl, reply =>
        {
            // A reply can have no error and still hold "cancelled": true, which raises both flags.
            // A missing key, or a value that is not a JSON bool, does not count as cancelled.
            Own.FbCancel = reply.Error != null || parseResult(reply.RawResult).GetValueOrDefault("cancelled") is true;
            Own.FbDone = reply.Error == null;
        });
        // Waits on the flags rather than on the reply, because the event methods can raise them
        // too.
        await Wait.Until(() => fbDone || fbCancel);
        Platform.ClearRecoverPoint(RecoverPoint);
        // Both flags can be up at once, and a cancel wins.
        return fbDone && !fbCancel;
    }, callback);

    public static void FacebookPostImage(Picture? img, string message, Action<bool>? callback)
    {
        // Checked before OnceReady, so the player is not asked to log in for a picture that does
        // not exist.
        if (img == null)
        {
            Debugger.Error("FacebookPostImage Fail : image is null");
            callback?.Invoke(false);
            return;
        }

        OnceReady(async () =>
        {
            ClearOutcome();
            using var png = img.Image.Encode(SKEncodedImageFormat.Png, 100);
            var reply = await Ask("POST", "me/photos", ("image", new SocialFile($"{img.Name}.png", png.ToArray())), ("message", message));
            Debugger.Log($"_imageID  : {(reply.Error == null ? parseResult(reply.RawResult).GetValueOrDefault("id") : "")}");
            (Own.FbDone, Own.FbCancel) = (reply.Error == null, reply.Error != null);
            return fbDone;
        }, callback);
    }

    /// <summary>
    /// Takes its result straight from the reply and leaves the done and cancel flags alone.
    /// </summary>
    public static void FacebookLikePage(string url, Action<bool>? callback) => OnceReady(async () =>
    {
        var reply = await Ask("POST", "/me/og.likes", ("object", url));
        Debugger.Log(reply.RawResult);
        return reply.Error == null;
    }, callback);

    /// <summary>Does nothing and never calls back, because this network is not available here.</summary>
    public static void Twit(string message, Action<bool>? callback) { }

    /// <summary>
    /// False as long as no list has been read.
    /// </summary>
    public static bool isPermissionExist(string perm) => permissions?.Contains(perm) ?? false;

    /// <summary>Reads the permissions. If the reply contains no list, the known one stays.</summary>
    public static async Task buildPermissionList()
    {
        var reply = await Ask("GET", PermissionsPath);
        Debugger.Log($"Boaster.buildPermissionList response : {reply.RawResult}");
        if (parseResult(reply.RawResult).GetValueOrDefault("data") is not JArray granted)
        {
            Debugger.Assert(false);
            return;
        }

        // Entries without a text under "permission" are skipped:
        // [{"permission":"publish_actions"}, 5, {}] gives one name.
        Own.Permissions = [.. granted.OfType<JObject>().Select(each => (each["permission"] as JValue)?.Value).OfType<string>()];
        Debugger.Log($"permissionList : {string.Join(", ", Own.Permissions)}");
    }

    /// <summary>Returns an empty dictionary if the text is not a JSON object.</summary>
    public static Dictionary<string, object?> parseResult(string res)
    {
        try
        {
            // An empty text or a JSON null deserializes to null, which becomes an empty dictionary
            // here.
            return JsonConvert.DeserializeObject<Dictionary<string, object?>>(res) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    /// <summary>
    /// Returns at once, and the work goes on by itself. Only a success is remembered in FbInit, so
    /// after a refusal the next action asks again.
    /// </summary>
    private static void OnceReady(Func<Task<bool>> post, Action<bool>? callback)
    {
        Work().Forget();

        async Task Work()
        {
            if (!fbInit && await GetPermission())
                Own.FbInit = true;

            bool posted = fbInit && await post();
            callback?.Invoke(posted);
        }
    }

    private static async Task<bool> GetPermission()
    {
        ClearOutcome();
        // LogIn also reads the permissions. If it succeeds but the list is still null, the reply
        // could not be used and nothing more is tried. A player who is already logged in skips
        // this step and is judged by the list known so far.
        if (!SocialSdk.IsLoggedIn && (!await LogIn() || permissions == null))
            return false;

        if (isPermissionExist(Publish))
            return true;

        // The kit asks the player again only after the earlier permissions have been revoked.
        Platform.SetRecoverPoint(RecoverPoint);
        await Ask("DELETE", PermissionsPath);
        bool isGranted = await LogIn();
        // Cleared whether or not the login succeeded, to match the call that set it.
        Platform.ClearRecoverPoint(RecoverPoint);
        return isGranted;
    }

    private static async Task<bool> LogIn()
    {
        var login = new TaskCompletionSource<SocialLoginResult?>();
        SocialSdk.LogInWithPublishPermissions([Publish], login.SetResult);
        // No result at all and a result without a token are both taken as a cancel.
        if (await login.Task is not { AccessToken: not null })
            Own.FbCancel = true;

        // Reads the flag and not only the login's result, because facebookLoginFailed may have
        // raised it meanwhile. GetPermission must therefore clear it before the first login.
        if (fbCancel)
            return false;

        await buildPermissionList();
        return true;
    }

    /// <summary>
    /// A failed request does not throw: it arrives as a reply whose Error is set. The kit must
    /// answer once, since a second SetResult throws.
    /// </summary>
    private static Task<SocialReply> Ask(string method, string path, params (string Name, object Value)[] form)
    {
        var reply = new TaskCompletionSource<SocialReply>();
        SocialSdk.Request(method, path, form, reply.SetResult);
        return reply.Task;
    }

    private static void ClearOutcome() => Own.FbCancel = Own.FbDone = false;
}
