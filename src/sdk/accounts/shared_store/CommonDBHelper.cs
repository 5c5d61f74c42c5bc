using Lexiglade.Accounts;
using Q7RPlatform.Transferra;
using Q7VXConfig;

namespace Q7RPlatform.CommonDB;

/// <summary>Keeps the shared values equal on device and server. If they differ, the side that the cloud save has chosen wins.</summary>
public static class CommonDBHelper
{
    private static bool IsActive => !string.IsNullOrEmpty(CommonDBConfig.Url);

    public static void Init()
    {
        OrrinHelper.OnCompleteInit += (_, _) => OnCompleteInitOrrin().Forget();
        TransferraHelper.OnCompleteDataSync += (result, choice) => OnCompleteDataSync(result, choice).Forget();
        CommonDBPrefs.OnSave += delta => OnSaveCommonDBPrefs(delta).Forget();
    }

    public static async Task DownloadServerData()
    {
        const string Name = "Read(DownloadServerData)";

        // Send unsent values first, because the download would undo them.
        if (!await IsAccountReady(Name) || (UnsentValues.Request is { } unsent && !await Update(unsent)))
            return;

        var reply = await Backend.Read(OrrinHelper.SessionKey);
        if (Succeeded(Name, reply?.result))
            CommonDBPrefs.ReplaceDataSet(reply!.common);
    }

    public static async Task UploadLocalData()
    {
        const string Name = "Replace(UploadLocalData)";
        if (!await IsAccountReady(Name))
            return;

        var unsent = UnsentValues.Request;
        var reply = await Backend.Replace(OrrinHelper.SessionKey, CommonDBPrefs.ToReplaceRequest());
        if (Succeeded(Name, reply?.result) && unsent != null)
            UnsentValues.Remove(unsent);
    }

    private static async Task OnCompleteInitOrrin()
    {
        if (!IsActive)
            return;

        CommonDBPrefs.Init(ConfigManager.TargetEnvironment);
        if (TransferraHelper.IsAllowedDataSync || TransferraHelper.IsConflictUndecided)
            return;

        Debugger.Log("CommonDBHelper :: not allowed transferra sync. upload local data");
        await UploadLocalData();
        CommonDBPrefs.IsReady = true;
    }

    private static async Task OnCompleteDataSync(SyncResult result, ResolveDataConflictResult choice)
    {
        if (!IsActive)
            return;

        switch (result, choice)
        {
            case (not SyncResult.Success, _):
                Debugger.Log($"CommonDBHelper :: transferra sync result is not success ({result}). Do nothing");
                break;
            case (_, ResolveDataConflictResult.None):
                Debugger.Log("CommonDBHelper :: transferra sync without conflict. download server data");
                await DownloadServerData();
                break;
            case (_, ResolveDataConflictResult.SelectClient):
                Debugger.Log("CommonDBHelper :: transferra sync with conflict and select local. upload local data");
                await UploadLocalData();
                break;
            case (_, ResolveDataConflictResult.SelectServer):
                Debugger.Log("CommonDBHelper :: transferra sync with conflict and select server. download server data");
                UnsentValues.Clear();
                await DownloadServerData();
                break;
            default:
                Debugger.Log($"CommonDBHelper :: transferra sync with conflict but unknown ConflictResult ({choice}). Do nothing");
                break;
        }

        CommonDBPrefs.IsReady = true;
    }

    private static async Task OnSaveCommonDBPrefs(UpdateRequest delta)
    {
        if (!IsActive)
            return;

        UnsentValues.Add(delta);
        if (!await IsAccountReady("Update") || TransferraHelper.IsConflictUndecided || !await Update(delta))
            CommonDBPrefs.RestoreDirty(delta);
    }

    private static async Task<bool> Update(UpdateRequest delta)
    {
        var reply = await Backend.Update(OrrinHelper.SessionKey, delta);
        if (!Succeeded("Update", reply?.result))
            return false;

        UnsentValues.Remove(delta);
        return true;
    }

    private static async Task<bool> IsAccountReady(string request)
    {
        bool isReady = await OrrinHelper.WaitReady();
        if (!isReady)
            Debugger.Log($"CommonDBHelper :: {request} fail. because Orrin is not ready");

        return isReady;
    }

    private static bool Succeeded(string request, string? result)
    {
        if (result != ResponseMessages.Success)
            Debugger.Log($"CommonDBHelper :: {request} fail. result : {result ?? "response is null"}");

        return result == ResponseMessages.Success;
    }
}
