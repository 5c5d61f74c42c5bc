using Lexiglade.Accounts;
using Q7RModule.Core;

namespace Q7RPlatform.Transferra;

// The sync after a login: compare, let the game choose, and overwrite the copy that was not chosen.
public partial class TransferraHelper
{
    private static readonly (SyncResult, ResolveDataConflictResult) Failed = (SyncResult.Fail, ResolveDataConflictResult.None);

    public static Task<SyncResult> SyncWithInitLoginResult(LoginResult result, LoginBridge.TYPE type) =>
        SyncStep(result, type, nameof(SyncWithInitLoginResult), "invoke callback with ");

    public static Task<SyncResult> SyncWithSocialLoginResult(LoginResult result, LoginBridge.TYPE type) =>
        SyncStep(result, type, nameof(SyncWithSocialLoginResult), "");

    /// <summary>Repeats a failed sync without locking the screen, so it may take as long as a slow server needs.</summary>
    public static Task<SyncResult> SyncUnnoticed() =>
        SyncStep(LoginResult.Success, OrrinHelper.LoggedInType, nameof(SyncUnnoticed), "", locks: false);

    public static async Task<(SyncResult result, ResolveDataConflictResult choice)> Sync()
    {
        Debugger.Log("TransferraHelper :: Sync");
        if (!await WaitUntilReadyToSync())
        {
            Debugger.Log("TransferraHelper :: Sync Fail. IsReady is false");
            return Failed;
        }

        if (await LoadDataIfNotEqual(OrrinHelper.SessionKey, LastUpdatedAt) is not { } reply)
            return Failed;

        Debugger.Log($"TransferraHelper :: LoadDataIfNotEqual. result : {reply.result} / reason : {reply.reason}");
        Debugger.Log($"local saved LastUpdatedAt : {LastUpdatedAt}");
        switch (reply.result)
        {
            // The server only compares stamps, and cannot know of a choice that is still open.
            case Constants.Success when reply.isEqual && !IsConflictUndecided:
                UploadWhatIsMissing(reply.serverData);
                return (SyncResult.Success, ResolveDataConflictResult.None);
            case Constants.Success when OwnStamps.Has(reply.lastUpdatedAt):
                // The reply to an upload was lost, or another device has taken this copy without changing it. After a choice, only the
                // upload of the chosen copy has such a stamp, and the cloud's copy if the player has given it up for the device's.
                SetLastUpdatedAt(reply.lastUpdatedAt);
                return (ResultOf(await ReplaceDataIfNotEqual(ignoreReadyToSync: false)), ResolveDataConflictResult.None);
            case Constants.Success:
                return await ResolveConflict(reply);
            case Constants.FirstSync:
                return (ResultOf(await ReplaceDataIfNotEqual(ignoreReadyToSync: false)), ResolveDataConflictResult.None);
            default:
                Debugger.Assert(reply.result == Constants.Failure, $"not supported sync result : {reply.result}");
                return Failed;
        }
    }

    public static async Task<LoadDataIfNotEqualResult?> LoadDataIfNotEqual(string? sessionKey, string lastUpdatedAt)
    {
        ExpectText(sessionKey, "LoadDataIfNotEqual sessionKey");
        ExpectText(lastUpdatedAt, "LoadDataIfNotEqual lastUpdatedAt");
        int keyCounts = GetAllDataKeyCounts();
        Debugger.Log($"------ Transferra :: LoadDataIfNotEqualParam : deviceId : {DeviceId} / "
            + $"lastUpdatedAt : {lastUpdatedAt} / keyCounts : {keyCounts}");
        var reply = await Backend.LoadDataIfNotEqual(sessionKey, new LoadDataIfNotEqualParam(DeviceId, lastUpdatedAt, keyCounts));
        Own.CloudStamp = reply?.lastUpdatedAt;
        return reply;
    }

    /// <summary>Makes this device the one whose uploads the server accepts.</summary>
    public static Task<UpdateDeviceIdResult?> UpdateDeviceId() => Backend.UpdateDeviceId(OrrinHelper.SessionKey, new(DeviceId));

    /// <summary>
    /// Writes every data set of the device over the server's. Fails if another device has uploaded since the server's copy was last read.
    /// </summary>
    public static async Task<bool> ReplaceDataIfNotEqual(bool ignoreReadyToSync)
    {
        Debugger.Log("TransferraHelper :: ReplaceDataIfNotEqual");
        if (!ignoreReadyToSync && !await WaitUntilReadyToSync())
        {
            Debugger.Log("TransferraHelper :: ReplaceDataIfNotEqual Fail. IsReady is false");
            return false;
        }

        if (await SaveWithStamp() is not { } stamp)
            return false;

        var reply = await Backend.ReplaceDataIfNotEqual(
            OrrinHelper.SessionKey, new(DeviceId, LastUpdatedAt, SerializeAllClientData(), stamp, Own.CloudStamp));
        if (!HasArrived(reply, "TransferraHelper.ReplaceDataIfNotEqual replaceDataResult is null"))
            return false;

        Debugger.Log($"TransferraHelper :: ReplaceDataIfNotEqual : replace response : {reply.result} / {reply.reason}");
        if (reply.result is not (Constants.Success or Constants.NoNeedForSync))
            return false;

        using var together = Preferences.SaveTogether();
        if (reply.result == Constants.Success)
            SetLastUpdatedAt(reply.lastUpdatedAt);
        else
            Debugger.Log($"TransferraHelper :: {reply.result} , {reply.reason}");

        IsConflictUndecided = false;
        return true;
    }

    private static SyncResult ResultOf(bool succeeded) => succeeded ? SyncResult.Success : SyncResult.Fail;

    private static async Task<SyncResult> SyncStep(
        LoginResult login, LoginBridge.TYPE type, string name, string outcomeWords, bool locks = true)
    {
        if (!IsAllowedDataSync)
        {
            Debugger.Log(NotAllowedLine);
            Own.SyncEnded.Handlers?.Invoke(SyncResult.NotAllowed, ResolveDataConflictResult.None);
            return SyncResult.NotAllowed;
        }

        var (result, choice) = Failed;
        switch (login)
        {
            case LoginResult.SuccessWithResolveDuplicateLogin when !IsConflictUndecided:
                Debugger.Log("TransferraHelper :: Login callback result is SuccessWithResolveDuplicateLogin. "
                    + "already synced when resolve duplicate login");
                (result, choice) = (SyncResult.Success, TakeDuplicateLoginChoice());
                break;
            case LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin:
                (result, choice) = await SyncSafely(locks);
                Debugger.Log($"Transferra :: {name} : {outcomeWords}{result}, {type}");
                break;
            default:
                Debugger.Log($"TransferraHelper :: Login callback result is .. {login}");
                break;
        }

        Debugger.Log($"Transferra :: {name} end ?");
        Own.IsSyncInitialized = true;
        Own.HasUploadFailed |= result == SyncResult.Fail;
        if (result == SyncResult.Success)
        {
            UseAlwaysSync = true;
            Own.SyncSucceeded.Handlers?.Invoke();
        }

        Own.SyncEnded.Handlers?.Invoke(result, choice);
        return result;
    }

    private static async Task<(SyncResult, ResolveDataConflictResult)> SyncSafely(bool locks)
    {
        using var held = locks ? ScreenLock.Hold() : null;
        try
        {
            return await Sync();
        }
        catch (Exception error)
        {
            // A converter or the resolver has thrown. Callers that wait for the sync still need a result.
            Log.Exception(error);
            return Failed;
        }
        finally
        {
            Debugger.Log("Transfera :: Sync end ?");
        }
    }

    private static async Task<(SyncResult, ResolveDataConflictResult)> ResolveConflict(LoadDataIfNotEqualResult reply)
    {
        BeginConflict();

        // The server accepts all uploads of a registered device. After a kill, a run that knows of no conflict would replace the copy unasked.
        if (!await Preferences.TrySaveToDisk())
            return Failed;

        var registered = await UpdateDeviceId();
        if (!HasArrived(registered, "Transferra :: UpdateDeviceId fail !! response is null") || !IsRegistered(registered, "Transferra"))
            return Failed;

        var serverData = DeserializeWithDataObjects(reply.serverData);
        Debugger.Assert(serverData != null, "Transferra :: Sync :: serverDatas is null !!");
        Debugger.Assert(serverData == null || Own.Resolver != null, "Transferra :: Sync :: dataconflictResolver is null !!");
        if (serverData == null || Own.Resolver == null || !await WaitUntilReadyToResolveConflict())
            return Failed;

        var choice = await Own.Resolver.Execute(LastUpdatedAt, GetAllClientDataObjects(), reply.lastUpdatedAt, serverData);

        // The server's copy will overwrite whatever the player does before it is loaded.
        using var held = choice == ResolveDataConflictResult.SelectServer ? ScreenLock.Hold() : null;
        switch (choice)
        {
            case ResolveDataConflictResult.SelectClient:
                // If the connection breaks off now, the next sync uploads the device's copy without asking again.
                BeginConflict(replaced: reply.lastUpdatedAt);
                return (ResultOf(await ReplaceDataIfNotEqual(ignoreReadyToSync: false)), choice);
            case ResolveDataConflictResult.SelectServer:
                var (newest, stamp) = await ReadAgain(serverData, reply.lastUpdatedAt);

                // Another device may have synced during the choice. The server would then refuse the next upload, and the player be asked
                // again. Leave it so if that device's copy could not be read, because the upload would overwrite it.
                if (newest != serverData)
                    await UpdateDeviceId();

                TakeServerData(newest, stamp);
                return (SyncResult.Success, choice);
            default:
                return (SyncResult.Fail, choice);
        }
    }

    /// <summary>Reads the server's copy once the player has chosen it, because another device may have changed it meanwhile.</summary>
    /// <returns>The present copy with its stamp, or the shown one if there is no reply.</returns>
    private static async Task<(Dictionary<string, DataObjectBase> Data, string? Stamp)> ReadAgain(
        Dictionary<string, DataObjectBase> shown, string? stamp) =>
        await LoadDataIfNotEqual(OrrinHelper.SessionKey, LastUpdatedAt) is { result: Constants.Success } reply
        && DeserializeWithDataObjects(reply.serverData) is { } present ? (present, reply.lastUpdatedAt) : (shown, stamp);

    private static bool IsRegistered(UpdateDeviceIdResult reply, string logPrefix)
    {
        if (reply.result != Constants.Success)
            Debugger.Log($"{logPrefix} :: UpdateDeviceId fail !! : result : {reply.result} / reason : {reply.reason}");

        return reply.result == Constants.Success;
    }
}
