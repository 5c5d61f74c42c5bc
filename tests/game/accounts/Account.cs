using System.Net;
using Lexiglade.Accounts;

namespace Lexiglade.Tests.Accounts;

/// <summary>Helpers for the tests of the account.</summary>
internal static class Account
{
    public const LoginBridge.TYPE Kit = LoginBridge.TYPE.FACEBOOK;
    public const string Password = "fernleaf";

    public static LoginResult SignInAs(this Game game, string name, LoginBridge.TYPE type = Kit)
    {
        game.Enter();
        var login = OrrinHelper.SocialLogin(type);
        game.Play($"signin {name} {Password}");
        return game.Await(login, 20);
    }

    public static Game UntilLoggedIn(this Game game)
    {
        game.Until(() => OrrinHelper.IsInitFinished, 40);
        return game;
    }

    /// <summary>Returns the last part of the path of each request to these services since the last call.</summary>
    public static string[] Asked(this Game game, params string[] services) =>
    [
        .. from line in game.Net.TakeRequests()
           let path = line.Split(' ')[1].Split('/')
           where services.Contains(path[1])
           select path[^1],
    ];

    /// <summary>Replies to one route instead of the server.</summary>
    public static void Fake(this Game game, string route, string reply, int status = 200) => game.Outside.Peer = (request, cancellation) =>
        request.RequestUri!.AbsolutePath.EndsWith(route, StringComparison.Ordinal)
            ? Task.FromResult(new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(reply) })
            : game.Net.Send(request, cancellation);

    /// <summary>Fails unless every error so far is the complaint about a reply that could not be read.</summary>
    public static void ForgiveGarbled(this Game game) => Assert.All(game.TakeErrors(), line => Assert.Contains("fail_deserialize", line));
}
