namespace Lexiglade.Accounts;

/// <summary>Decides between this device's account and the one that a sign-in already belongs to.</summary>
public interface IDuplicateLoginResolver
{
    /// <summary>Of two resolvers, the one with the lower number is kept.</summary>
    int executeOrder { get; }

    bool IsReadyToResolve { get; }

    Task<ResolveDuplicateLoginResult> Execute(string clientUserId, string clientSessionKey, string serverUserId, string serverSessionKey);

    /// <summary>Applies the decision to the resolver's own data, after the account's. Returns whether that succeeded.</summary>
    Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result);
}
