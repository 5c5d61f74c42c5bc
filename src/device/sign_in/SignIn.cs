namespace Lexiglade.Device;

/// <summary>Stands in for the phone's sign-in providers. The player enters a name and a password, which the game's server checks.</summary>
/// <remarks>The device only stores which player is signed in, but no password or token.</remarks>
public static class SignIn
{
    private const string Service = "sign-in";

    private sealed class State
    {
        public readonly Dictionary<string, SignedIn?> ByServer = DeviceFile.Read<Dictionary<string, SignedIn?>>(Service);
    }

    /// <summary>The player who is signed in on this server, or null.</summary>
    public static SignedIn? Current =>
        ByServer.GetValueOrDefault(ServerAddress.Current) is { Id: not null, Name: not null } who ? who : null;

    /// <summary>Also true after signing out, because that does not delete the file.</summary>
    public static bool HasEverSignedIn => DeviceFile.Exists(Service);

    private static Dictionary<string, SignedIn?> ByServer => Run.State<State>().ByServer;
    private static SignInTrouble Trouble => Run.Outside.Mode<SignInMode>().Trouble;

    /// <summary>Opens the sign-in sheet, even if a player is signed in: the server links the name to this session's account.</summary>
    public static void Show(string? sessionKey, Action<SignInResult> done) =>
        new SignInSheet(sessionKey ?? "", who => Finish(who, done).Forget()).Open();

    public static void SignOut()
    {
        if (ByServer.Remove(ServerAddress.Current))
            DeviceFile.Write(Service, ByServer);
    }

    private static async Task Finish(SignedIn? who, Action<SignInResult> done)
    {
        await Wait.Until(static () => Trouble != SignInTrouble.Silent);
        if (who == null || Trouble == SignInTrouble.Fail)
        {
            done(new SignInResult(Who: null, AccessToken: null, Cancelled: who == null));
            return;
        }

        ByServer[ServerAddress.Current] = who;
        DeviceFile.Write(Service, ByServer);
        done(new SignInResult(who, Trouble == SignInTrouble.NoToken ? null : who.Id, Cancelled: false));
    }
}
