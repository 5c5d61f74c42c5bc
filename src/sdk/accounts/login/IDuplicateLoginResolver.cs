namespace Lexiglade.Accounts;

/// <summary>Decides whose progress goes on, if a sign-in belongs to another account than this device's.</summary>
public interface IDuplicateLoginResolver
{
    /// <summary>Of two resolvers, the one with the lower number is kept.</summary>
    int executeOrder { get; }

    bool IsReadyToResolve { get; }

    Task<ResolveDuplicateLoginResult> Execute(string clientUserId, string clientSessionKey, string serverUserId, string serverSessionKey);

    /// <summary>Applies the decision to the resolver's own data, after the account's. Returns whether that succeeded.</summary>
    Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result);
}
