using Lexiglade.Device;

namespace Lexiglade.Accounts;

/// <summary>Stands in for the social kit. A login is the device's sign-in. Other requests get a fixed reply, one frame later.</summary>
public static class SocialSdk
{
    private const string EveryPermission =
        """{"data":[{"permission":"public_profile"},{"permission":"user_friends"},{"permission":"publish_actions"}]}""";

    public sealed class Modes
    {
        /// <summary>For tests: a request whose path contains this text gets an error.</summary>
        public string? FailingPath { get; set; }
    }

    private sealed class State
    {
        public bool IsInitialized;
    }

    public static bool IsInitialized => Run.State<State>().IsInitialized;
    public static bool IsLoggedIn => SignIn.Current != null;

    /// <summary>Starts the kit if it is not running, and reports that the game is in use.</summary>
    public static void InitAndActivateApp()
    {
        Run.State<State>().IsInitialized = true;
        Calls.Note("social", "activate");
    }

    public static void SetDataProcessingOptions(IEnumerable<string> options, int country, int state) =>
        Calls.Note("social", FormattableString.Invariant($"options {string.Join(',', options)} {country} {state}"));

    /// <summary>Every permission is granted. The result has an access token.</summary>
    public static void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<SocialLoginResult?> done) =>
        LogIn(done, id => new SocialLoginResult { AccessToken = new AccessToken(id, DateTime.MaxValue, permissions) });

    public static void LogInWithPublishPermissions(IReadOnlyList<string> permissions, Action<SocialLoginResult?> done) =>
        LogInWithReadPermissions(permissions, done);

    /// <summary>For a player who may not be tracked. The result has an authentication token instead.</summary>
    public static void LogInLimited(IReadOnlyList<string> permissions, Action<SocialLoginResult?> done) =>
        LogIn(done, id => new SocialLoginResult { AuthenticationToken = new AuthenticationToken(id, Nonce: "", permissions) });

    public static void LogOut() => SignIn.SignOut();

    public static void Get(string query, Action<SocialReply> done) => Request("GET", query, [], done);

    /// <summary>Answers a request to the kit's graph. There are no pictures and no friends, and a post is only recorded.</summary>
    public static void Request(string method, string path, IEnumerable<(string Name, object Value)> form, Action<SocialReply> done)
    {
        if (method != "GET")
            Calls.Note("social", string.Join(' ', [method, path, .. form.Select(field => $"{field.Name}={field.Value}")]));

        Answer(done, method switch
        {
            _ when Run.Outside.Mode<Modes>().FailingPath is { } failing && Has(failing) => new("", Error: "The request has failed."),
            "GET" when Has("/picture") => new("""{"data":{"url":null}}"""),
            "GET" when Has("/permissions") => new(EveryPermission),
            "GET" => new("""{"data":[]}"""),
            "POST" => new("""{"id":"0"}"""),
            _ => new("""{"success":true}"""),
        });

        bool Has(string part) => path.Contains(part, StringComparison.Ordinal);
    }

    /// <summary>Opens the device's share sheet in place of the kit's dialog.</summary>
    public static void FeedShare(string linkDescription, string? picture, Action<SocialReply> done) => ShareSheet.Show(
        new ShareSheet.Offer(Title: "", linkDescription, picture), cancelled => done(new(cancelled ? """{"cancelled":true}""" : "{}")));

    public static void CurrentProfile(Action<SocialReply> done) =>
        Answer(done, new("""{"data":[]}""") { Profile = SignIn.Current is { } who ? new SocialProfile(who.Id, ImageUrl: null) : null });

    private static void LogIn(Action<SocialLoginResult?> done, Func<string, SocialLoginResult> withToken) =>
        SignIn.Show(OrrinHelper.SessionKey, result => done(result switch
        {
            { AccessToken: { } id } => withToken(id),
            _ => new SocialLoginResult { Cancelled = result.Cancelled },
        }));

    private static void Answer(Action<SocialReply> done, SocialReply reply)
    {
        Later().Forget();

        async Task Later()
        {
            await Wait.NextFrame;
            done(reply);
        }
    }
}
