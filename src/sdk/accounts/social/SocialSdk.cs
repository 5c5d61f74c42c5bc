using Lexiglade.Device;

namespace Lexiglade.Accounts;

/// <summary>The social kit. Its login is the device's sign-in; all else gets a plain answer, a frame later, and goes nowhere.</summary>
public static class SocialSdk
{
    private sealed class State
    {
        public bool IsInitialized;
    }

    public static bool IsInitialized => Run.State<State>().IsInitialized;
    public static bool IsLoggedIn => SignIn.Current != null;

    /// <summary>Starts the kit unless it runs already, then tells it that the game is in use.</summary>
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

    /// <summary>For a player who may not be tracked. The result has an authentication token instead.</summary>
    public static void LogInLimited(IReadOnlyList<string> permissions, Action<SocialLoginResult?> done) =>
        LogIn(done, id => new SocialLoginResult { AuthenticationToken = new AuthenticationToken(id, Nonce: "", permissions) });

    public static void LogOut() => SignIn.SignOut();

    /// <summary>A GET of the kit's graph: a picture has no address, and every list is empty.</summary>
    public static void Get(string query, Action<SocialReply> done) =>
        Answer(done, new(query.Contains("/picture", StringComparison.Ordinal) ? """{"data":{"url":null}}""" : """{"data":[]}"""));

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
