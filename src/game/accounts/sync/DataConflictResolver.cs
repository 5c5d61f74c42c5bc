using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Lets the player pick a copy, where levels, wallet or daily puzzles differ between device and cloud.</summary>
[SendInterface(typeof(IDataConflictResolver))]
public sealed class DataConflictResolver : IDataConflictResolver
{
    private static readonly string[] ComparedSets = [DataSync.GameKey, DataSync.WalletKey, DataSync.DailyQuestKey];

    public bool IsReadyToResolve => TZLPageManager.CurrentPage != null;

    public async Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, Dictionary<string, DataObjectBase> clientData,
        string? serverLastUpdatedAt, Dictionary<string, DataObjectBase> serverData)
    {
        Debugger.Log("-------- DataConflictResolver :: Execute !!");
        if (!IsReadyToResolve)
            return ResolveDataConflictResult.None;

        if (!serverData.ContainsKey(DataSync.GameKey) || !serverData.ContainsKey(DataSync.WalletKey))
            return ResolveDataConflictResult.Error;

        // An earlier version sent no ledger, so the server takes its copy for unequal even if no other device has written since.
        var ledger = serverData.GetValueOrDefault(DataSync.LedgerKey) as UserLedgerData;
        bool isOwnCopy = ledger == null && clientLastUpdatedAt == serverLastUpdatedAt;

        // A calendar that the server lacks is nothing to lose.
        bool isSame = ComparedSets.All(key => !serverData.TryGetValue(key, out var theirs) || theirs.Equals(clientData[key]));
        var choice = isOwnCopy || isSame
            ? ResolveDataConflictResult.SelectClient
            : await ShowDataSelectPopup((UserGameData)serverData[DataSync.GameKey]);

        if (choice != ResolveDataConflictResult.SelectClient)
            return choice;

        if (ledger != null && WalletLedger.AddFrom(ledger.list))
            CommonFunc.ShowBalances();

        if (serverData.GetValueOrDefault(DataSync.DailyQuestKey) is UserDailyQuestData calendar)
            UserDailyQuestDataConverter.AddOtherYears(calendar);

        return choice;
    }

    private static async Task<ResolveDataConflictResult> ShowDataSelectPopup(UserGameData server)
    {
        bool wasLocked = ScreenLock.IsLock;
        ScreenLock.Unlock();
        await DataSyncManager.WaitForTurn();

        // The player may have played on until now.
        var device = (UserGameData)TransferraHelper.GetAllClientDataObjects()[DataSync.GameKey];
        var closed = new TaskCompletionSource<object?>();
        TZLPopupManager.Show(nameof(SyncChoicePopup), TZLPageManager.CurrentPage, new[] { server, device }, closed.SetResult);
        var (result, words) = await closed.Task switch
        {
            DataSync.DATA_TYPE.LOCAL => (ResolveDataConflictResult.SelectClient, "Select Client"),
            DataSync.DATA_TYPE.DB => (ResolveDataConflictResult.SelectServer, "Select Server"),
            _ => (ResolveDataConflictResult.None, "None"),
        };
        Debugger.Log($"===== DataConflictResolver :: Result : {words}");
        if (result == ResolveDataConflictResult.None)
            DataSyncManager.Instance.NoteChoiceClosed();

        if (wasLocked)
            ScreenLock.Lock(enableCurtain: true);

        return result;
    }
}
