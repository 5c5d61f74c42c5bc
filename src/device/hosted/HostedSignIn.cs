using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>This device's anonymous users of the hosted services, one for each server, in a file that only the user can read.</summary>
public static class HostedSignIn
{
    private const string FileName = "hosted-users";

    private sealed record User(string Uid, string Token)
    {
        // Id and token are written into addresses and headers.
        public bool IsSound => IsPlain(Uid) && IsPlain(Token);

        private static bool IsPlain(string? text) => text is { Length: > 0 and <= 128 } && text.All(char.IsAsciiLetterOrDigit);
    }

    private sealed class State
    {
        public readonly Dictionary<string, User> Users =
            DeviceFile.Read<Dictionary<string, User>>(FileName, users => users.Values.All(user => user is { IsSound: true }));

        public Task<User>? Signing;
    }

    /// <summary>Null before the first sign-in. Changes if the server has lost its users.</summary>
    public static string? UserId => Own.Users.GetValueOrDefault(ServerAddress.Current)?.Uid;

    private static State Own => Run.State<State>();

    /// <summary>Returns the user's id, at once if there is one. The other services call this when they need it.</summary>
    /// <exception cref="HostedException">The server cannot be reached.</exception>
    public static async Task<string> SignIn() => (await Find(refused: null)).Uid;

    internal static async Task<string> Token(string? refused = null) => (await Find(refused)).Token;

    private static Task<User> Find(string? refused)
    {
        if (Own.Users.GetValueOrDefault(ServerAddress.Current) is { } known && known.Token != refused)
            return Task.FromResult(known);

        // All callers that need a user at the same time get the same one.
        return Own.Signing is { IsCompleted: false } running ? running : Own.Signing = Create();
    }

    private static async Task<User> Create()
    {
        var reply = HostedRequest.Read(await new HostedRequest("POST", "signin", []).SendWith(token: null));
        var user = new User(TextOf(reply["uid"]), TextOf(reply["token"]));
        Own.Users[ServerAddress.Current] = user.IsSound ? user : throw HostedRequest.Garbled();
        DeviceFile.Write(FileName, Own.Users);
        return user;

        static string TextOf(JToken? member) => (member as JValue)?.Value as string ?? "";
    }
}
