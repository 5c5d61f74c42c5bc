using Lexiglade.Accounts;

namespace Q7RPlatform.Transferra;

/// <summary>Lets the game choose between the copies of two accounts, and then updates the cloud or the device to match.</summary>
[SendInterface(typeof(IDuplicateLoginResolver))]
public sealed class DuplicateLoginResolver : IDuplicateLoginResolver
{
    public int executeOrder => 100;
    public bool IsReadyToResolve => TransferraHelper.IsReadyToResolveDuplicateLogin;

    public Task<ResolveDuplicateLoginResult> Execute(
        string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey) =>
        TransferraHelper.ResolveDuplicateLogin(clientUserId, clientSessionKey, serverUserId, serverSessionKey);

    public Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result) => result switch
    {
        ResolveDuplicateLoginResult.SelectServer => TransferraHelper.FinishChangeOfAccount(),

        // Do not wait for the account: it becomes ready only after this method has ended.
        ResolveDuplicateLoginResult.SelectClient => TransferraHelper.ReplaceDataIfNotEqual(ignoreReadyToSync: true),
        _ => Task.FromResult(false),
    };
}
