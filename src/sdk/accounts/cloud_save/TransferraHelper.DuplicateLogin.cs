/*
 * Settles a sign-in to a second account in two phases. ResolveDuplicateLogin compares the copies
 * and notes the choice, marking the conflict as undecided and holding a chosen server copy in
 * Own.HeldServerData. FinishChangeOfAccount then registers the device and writes the held copy,
 * which ends the conflict; if the device's copy was chosen, the conflict stays open until the next
 * sync uploads it. NoteDuplicateLogin keeps the outcome of the change for SyncStep to report.
 */
using Lexiglade.Accounts;

namespace Q7RPlatform.Transferra;

// A sign-in that belongs to another account than the device's. The device changes over to that account, whichever copy is chosen.
public partial class TransferraHelper
{
    public static bool IsReadyToResolveDuplicateLogin =>
        IsGiven(Own.Resolver, "IsReadyToResolveDuplicateLogin dataConflictResolver") && Own.Resolver.IsReadyToResolve;

    /// <summary>
    /// Lets the game choose between the two accounts' copies. The server's copy is held until <see cref="SaveTempServerDataToClient"/>.
    /// </summary>
    public static async Task<ResolveDuplicateLoginResult> ResolveDuplicateLogin(
        string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey)
    {
        ExpectText(clientUserId, "ResolveDuplicateLogin clientUserId");
        ExpectText(clientSessionKey, "ResolveDuplicateLogin clientSessionKey");
        ExpectText(serverUserId, "ResolveDuplicateLogin serverUserId");
        ExpectText(serverSessionKey, "ResolveDuplicateLogin serverSessionKey");

        // Reads with the other account's session key, and also sets Own.CloudStamp, which a later
        // ReplaceDataIfNotEqual sends along.
        var reply = await LoadDataIfNotEqual(serverSessionKey, LastUpdatedAt);
        switch (reply)
        {
            case null:
                Debugger.Log("Transferra :: ResolveDuplicateLogin : fail LoadDataIfNotEqual. response is null");
                return ResolveDuplicateLoginResult.NoReply;
            // There is no copy to choose from, so the resolver is not asked. The open conflict
            // makes SyncStep run Sync, which uploads the device's sets.
            case { result: Constants.FirstSync }:
                BeginConflict();
                return ResolveDuplicateLoginResult.SelectClient;
            case { result: Constants.Success }:
                return await ChooseCopy(reply);
            default:
                Debugger.Log(
                    $"Transferra :: ResolveDuplicateLogin : fail LoadDataIfNotEqual : result {reply.result} / reason {reply.reason}");
                return ResolveDuplicateLoginResult.Error;
        }
    }

    public static void SaveTempServerDataToClient()
    {
        // The pattern does not match null, so with nothing held SaveToClient(null) only logs and
        // the device's progress stays.
        if (Own.HeldServerData is var (data, stamp))
            TakeServerData(data, stamp);
        else
            SaveToClient(null);

        Own.HeldServerData = null;
    }

    /// <summary>Registers this device with the other account, and restores that account's copy.</summary>
    internal static async Task<bool> FinishChangeOfAccount()
    {
        var registered = await UpdateDeviceId();
        if (registered == null)
            Debugger.Log("Transfera :: UpdateDeviceId fail !! response is null");

        // Returning here keeps both the held copy and the undecided flag, and the device's sets
        // are untouched.
        if (registered == null || !IsRegistered(registered, "Transfera"))
            return false;

        // Time has passed since the choice, so the copy is read afresh; without a usable reply the
        // held one is kept with its stamp.
        if (Own.HeldServerData is var (data, stamp))
            Own.HeldServerData = await ReadAgain(data, stamp);

        SaveTempServerDataToClient();
        return true;
    }

    private static async Task<ResolveDuplicateLoginResult> ChooseCopy(LoadDataIfNotEqualResult reply)
    {
        var serverData = DeserializeWithDataObjects(reply.serverData);
        if (!IsGiven(serverData, "ResolveDuplicateLoginResult serverDatas"))
            return ResolveDuplicateLoginResult.Error;

        if (!await WaitUntilReadyToResolveConflict())
        {
            Debugger.Assert(false, "TransferraHelper.ResolveDuplicateLoginResult IsReadyToResolve is null");
            return ResolveDuplicateLoginResult.Error;
        }

        // The account changes before the data does. If the connection breaks off between them, the next sync uploads the device's
        // copy, or asks again if the player had chosen the cloud's.
        switch (await Own.Resolver!.Execute(LastUpdatedAt, GetAllClientDataObjects(), reply.lastUpdatedAt, serverData))
        {
            case ResolveDataConflictResult.SelectClient:
                // Sync finds this stamp through OwnStamps.Has and uploads instead of calling the
                // resolver again.
                BeginConflict(replaced: reply.lastUpdatedAt);
                return ResolveDuplicateLoginResult.SelectClient;
            case ResolveDataConflictResult.SelectServer:
                BeginConflict();
                Own.HeldServerData = (serverData, reply.lastUpdatedAt);
                return ResolveDuplicateLoginResult.SelectServer;
            default:
                return ResolveDuplicateLoginResult.Error;
        }
    }

    /// <summary>
    /// Any success other than SelectServer counts as SelectClient: (true, NoReply) gives
    /// SelectClient, while (false, SelectServer) gives Error.
    /// </summary>
    private static void NoteDuplicateLogin(bool succeeded, ResolveDuplicateLoginResult result) => Own.DuplicateLoginResult =
        !succeeded ? ResolveDuplicateLoginResult.Error
        : result == ResolveDuplicateLoginResult.SelectServer ? result
        : ResolveDuplicateLoginResult.SelectClient;

    /// <summary>
    /// Reads the outcome and resets it to Error in one assignment, the right side being evaluated
    /// first. A choice is thus reported once, and a second call without a new note returns Error.
    /// </summary>
    private static ResolveDataConflictResult TakeDuplicateLoginChoice()
    {
        (var result, Own.DuplicateLoginResult) = (Own.DuplicateLoginResult, ResolveDuplicateLoginResult.Error);
        return result switch
        {
            ResolveDuplicateLoginResult.SelectClient => ResolveDataConflictResult.SelectClient,
            ResolveDuplicateLoginResult.SelectServer => ResolveDataConflictResult.SelectServer,
            _ => ResolveDataConflictResult.Error,
        };
    }
}
