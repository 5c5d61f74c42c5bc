using Lexiglade.Analytics;
using Q7RPlatform.Orrin;
using static Lexiglade.Accounts.ResolveDuplicateLoginResult;

namespace Lexiglade.Accounts;

// A sign-in that belongs to another account than this device's. The device changes over to that account, and the game's resolver chooses
// whose progress goes on there.
public static partial class OrrinHelper
{
    /// <summary>The other account that a sign-in belongs to, kept until the player has chosen, so that the next try can continue.</summary>
    private sealed record OtherAccount(LoginBridge.TYPE Type, string? SocialId, GetSocialIdResponse Linked, string? Session = null);

    /// <summary>Raised at the end of every resolution, with whether it went well and the decision as it was carried out.</summary>
    public static event Action<bool, ResolveDuplicateLoginResult> OnCompleteResolveDuplicateLogin
    {
        add => Own.ResolutionEnded.Add(value);
        remove => Own.ResolutionEnded.Remove(value);
    }

    /// <summary>The session key of the other account in the last duplicate login.</summary>
    public static string? ServerSessionKey => Own.ServerSessionKey;

    /// <summary>The account whose copy the player may choose: the other one during a duplicate login, and else the device's.</summary>
    public static string? AccountInQuestion => CurrentState == LoginState.DuplicateLogin ? Own.ServerInfo?.userId : UserId;

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetDuplicateLoginResolver(IDuplicateLoginResolver resolver)
    {
        Debugger.Assert(resolver != null, "OrrinHelper.SetDuplicateLoginResolver resolver is null");
        if (resolver != null && (Own.Resolver == null || resolver.executeOrder < Own.Resolver.executeOrder))
            Own.Resolver = resolver;
    }

    /// <summary>Logs in to the linked account too, and lets the resolver choose. The caller must set the login state.</summary>
    /// <returns>Whether a copy was chosen. Null if the server did not answer, and another login has to follow.</returns>
    private static async Task<bool?> MeetOtherAccount(LoginBridge.TYPE type, GetSocialIdResponse linked)
    {
        var other = new LoginInfo { userId = linked.userId, password = linked.password };
        var found = Own.OtherAccount is { } last && last.Linked == linked ? last : new(type, Own.Bridges[type].UniqueId, linked);
        if (found.Session == null)
        {
            var login = await RequestLogin(other);
            if (login is not { result: ResponseMessages.Success, session.Length: > 0 })
            {
                Own.OtherAccount = login == null ? found : null;
                return login == null ? null : false;
            }

            found = found with { Session = login.session };
        }

        Own.OtherAccount = found;
        (Own.ServerInfo, Own.ServerSessionKey) = (other, found.Session);
        Enter(LoginState.DuplicateLogin);
        return await ResolveDuplicateLogin(type, UserId, SessionKey, other.userId, found.Session);
    }

    private static async Task<bool?> ResolveDuplicateLogin(
        LoginBridge.TYPE type, string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey)
    {
        var (resolved, decision) = (false, Error);
        Debugger.Assert(Own.Resolver != null, "OrrinHelper :: ResolveDuplicateLogin : duplicateLoginResolver is null");
        try
        {
            if (Own.Resolver is { } resolver && await WaitUntilReadyToResolveDuplicateLogin(resolver))
            {
                var chosen = await resolver.Execute(
                    Present(clientUserId, nameof(clientUserId)), Present(clientSessionKey, nameof(clientSessionKey)),
                    Present(serverUserId, nameof(serverUserId)), Present(serverSessionKey, nameof(serverSessionKey)));
                if (chosen != NoReply)
                    Own.OtherAccount = null;

                (resolved, decision) = (await CarryOut(type, chosen, resolver), chosen);
            }
        }
        catch (Exception error)
        {
            // Do not rethrow: everything that waits for the account waits until this method ends.
            Log.Exception(error);
        }

        Raise(Own.ResolutionEnded, handler => handler(resolved, decision == NoReply ? Error : decision));

        // If the choice was made but not completed, null makes the caller log in again. Only one account is left then.
        return resolved || decision == Error ? resolved : null;

        static string Present(string? value, string name)
        {
            Debugger.Assert(value != null, $"OrrinHelper.ResolveDuplicateLogin {name} is null");
            return value ?? "";
        }
    }

    /// <summary>
    /// Changes over to the account of the name, whichever copy of the progress was chosen. So the name keeps its team, prizes and gifts.
    /// The player is signed in from then on, even if the copy arrives only with a later sync.
    /// </summary>
    private static Task<bool> CarryOut(LoginBridge.TYPE type, ResolveDuplicateLoginResult decision, IDuplicateLoginResolver resolver)
    {
        string words = decision switch
        {
            SelectClient => "select client",
            SelectServer => "select server",
            _ => $"fail resolve (select) : {decision}",
        };
        Debugger.Log($"OrrinHelper :: ResolveDuplicateLogin : {words}");
        if (decision is SelectClient or SelectServer)
        {
            using var together = Preferences.SaveTogether();
            SaveInfo(Own.ServerInfo!).Forget();
            AnalyticsHelper.SetUserProperty("OrrinId", UserId);
            LoggedInType = type;
            SessionKey = ServerSessionKey;
        }

        return resolver.ProcessAfterResolve(decision);
    }

    private static Task<bool> WaitUntilReadyToResolveDuplicateLogin(IDuplicateLoginResolver resolver) => ReadyWait.Until(
        () => resolver.IsReadyToResolve, "Orrin :: WaitUntilReadyToResolveDuplicateLogin", "Orrin :: WaitUnitlReadyToResolve");
}
