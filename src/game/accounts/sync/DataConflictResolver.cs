using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Lets the player choose between the device's copy and the cloud's, if levels, wallet or daily puzzles differ.</summary>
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

        var ledger = serverData.GetValueOrDefault(DataSync.LedgerKey) as UserLedgerData;
        if (ledger != null)
            WalletLedger.NoteFromCloud(OrrinHelper.AccountInQuestion, ledger.list);

        // An earlier version uploaded no ledger. The server then reports a difference even if no other device has uploaded since.
        bool isOwnCopy = ledger == null && clientLastUpdatedAt == serverLastUpdatedAt;

        // If the server lacks the daily puzzles, it has none that could be lost.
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
        // Anything else that has locked the screen may have ended by the time of the choice. Nobody would end its lock then.
        bool locksAgain = ScreenLock.IsLock && DataSyncManager.Instance.IsAwaited;
        ScreenLock.Unlock();
        await DataSyncManager.WaitForTurn();

        // The device's copy is read again, because the player may have played on meanwhile.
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

        if (locksAgain)
            ScreenLock.Lock(enableCurtain: true);

        return result;
    }
}
