using Lexiglade.Accounts;
using Lexiglade.Store;

namespace Q7RPlatform.Transferra;

// Uploads single data sets when they have changed. A set that cannot be sent now goes with its next upload, or with the next sync.
public partial class TransferraHelper
{
    public static void UploadClientData(string dataConverterKey, int index)
    {
        ExpectText(dataConverterKey, "UploadClientData dataConverterKey");
        UploadClientData(new UploadClientDataParam(dataConverterKey, index));
    }

    public static void UploadClientData(UploadClientDataParam? param)
    {
        if (IsGiven(param, "UploadClientData param"))
            Upload([param], "UploadClientDataInternal", logsJson: true).Forget();
    }

    /// <summary>Uploads all sets in one request.</summary>
    public static void UploadClientDatas(params UploadClientDataParam[]? paramArr)
    {
        if (IsGiven(paramArr, "UploadClientData paramArr"))
            Upload(paramArr, "UploadClientDatasInternal", logsJson: false).Forget();
    }

    /// <summary>
    /// Uploads what did not reach the cloud: the changes since a failed upload or sync, or the copy that a player has kept at their
    /// sign-in. Await this before another player's copy may replace the progress.
    /// </summary>
    public static async Task UploadRest()
    {
        if (await RepeatFailedUpload())
            return;

        // Nothing is asked here, so the upload must not replace a copy that the player has not seen.
        bool isKept = !IsCopyChosen && WalletLedger.HasNote(OrrinHelper.UserId) && IsReadyToSync
            && await LoadDataIfNotEqual(OrrinHelper.SessionKey, LastUpdatedAt) is { } reply
            && (reply.result == Constants.FirstSync || OwnStamps.Has(reply.lastUpdatedAt));
        if (isKept)
            await ReplaceDataIfNotEqual(ignoreReadyToSync: false);
    }

    /// <summary>Uploads all sets if an upload or a sync has failed.</summary>
    /// <returns>False if there was nothing to repeat.</returns>
    public static async Task<bool> RepeatFailedUpload()
    {
        if (!Own.HasUploadFailed || !MayUpload(nameof(RepeatFailedUpload)))
            return false;

        Own.HasUploadFailed = false;
        await Send(SerializeAllClientData, nameof(RepeatFailedUpload));
        return true;
    }

    /// <summary>
    /// Uploads the sets that differ from the server's. Even if the stamps are equal, changes made offline are missing there.
    /// </summary>
    private static void UploadWhatIsMissing(Dictionary<string, string>? serverData)
    {
        if (serverData == null)
            return;

        var changed = SerializeAllClientData().Where(set => serverData.GetValueOrDefault(set.Key) != set.Value).ToDictionary();
        if (changed.Count > 0)
            Send(() => changed, nameof(UploadWhatIsMissing)).Forget();
    }

    private static async Task Upload(UploadClientDataParam[] sets, string name, bool logsJson)
    {
        Debugger.Log($"TransferraHelper :: {name}");

        if (MayUpload(name))
            await Send(() => Collect(sets, logsJson), name);
    }

    private static async Task Send(Func<Dictionary<string, string>?> collect, string name)
    {
        // Save first: a prize that is in the cloud but not on the disk would be paid a second time after a kill.
        if (await SaveWithStamp() is not { } stamp || collect() is not { } maps)
            return;

        var reply = await Backend.UpdateData(OrrinHelper.SessionKey, new UpdateDataParam(DeviceId, maps, stamp));
        Own.HasUploadFailed |= reply is not { result: Constants.Success };
        if (!HasArrived(reply, "TransferraHelper.UploadClientDataInternal result is null"))
            return;

        Debugger.Log($"TransferraHelper :: {name} : UpdateData response : {reply.result} / {reply.reason}");
        if (reply.result == Constants.Success)
            SetLastUpdatedAt(reply.lastUpdatedAt);
        else if (reply.result == Constants.Failure)
            Own.UploadFailed.Handlers?.Invoke(Constants.ReasonStrToUploadFailReason(reply.reason));
    }

    private static bool MayUpload(string name)
    {
        bool isReady = IsReadyToSync;
        string? obstacle = !IsSyncInitialized || !isReady ? $"TransferraHelper :: {name} : not ready : {IsSyncInitialized} / {isReady}"
            : !IsAllowedDataSync ? NotAllowedLine
            : !IsCopyChosen ? $"TransferraHelper :: {name} : no copy has been chosen yet"
            : null;
        if (obstacle != null)
            Debugger.Log(obstacle);

        return obstacle == null;
    }

    /// <summary>Returns null if a set has no converter.</summary>
    private static Dictionary<string, string>? Collect(UploadClientDataParam[] sets, bool logsJson)
    {
        Dictionary<string, string> maps = [];
        foreach (var (key, index) in sets)
        {
            Debugger.Log($"TransferraHelper :: converter_key : {key} / idx : {index}");
            var converter = Own.Converters.GetValueOrDefault(key);
            if (!IsGiven(converter, "UploadClientDataInternal dataConverter"))
                return null;

            var data = converter.LoadFromClientWithSetAdditionalInfo(index);
            maps[data.Key] = data.ToJsonStr();
            if (logsJson)
                Debugger.Log($"TransferraHelper :: data json str ? : {maps[data.Key]}");
        }

        return maps;
    }
}
