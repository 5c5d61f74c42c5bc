using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Shell;

// The cloud save: the sync at the start, the uploads when the player's data changes, and levels that came as a gift.
public partial class Director
{
    private const string LevelGift = "GainLevel";

    private static readonly string[] BundlesInTheCloud =
        ["newstarter", "starter", "doubledeal1", "doubledeal2", "boxofhints", "boxofmagnifiers", "holiday"];

    /// <summary>Whether the start may still ask which copy of the progress to keep. No other popup should open before.</summary>
    public static bool IsSyncPending => Own.IsSyncing || OrrinHelper.CurrentState == LoginState.DuplicateLogin;

    /// <param name="clear">Pack, level, mode, and whether it was the level's first clear.</param>
    public void LevelDataChange(object clear)
    {
        if (clear is object[] and [_, _, GAME_MODE.DAILY, _])
            dataSync.UploadDailyData();
        else if (clear is object[] and [_, _, GAME_MODE.NORMAL, true])
            dataSync.UploadLevelData();
    }

    public void BundleChange(bool succeeded, string bundleName)
    {
        if (!succeeded)
            return;

        if (!OrrinHelper.IsSocialLoggedIn)
        {
            if (!bundleName.Contains("coin", StringComparison.Ordinal) && bundleName != "adfree")
                Preferences.Set(DataSyncManager.InviteKey, 1);
        }
        else if (BundlesInTheCloud.Contains(bundleName))
        {
            dataSync.UploadPackData();
            Preferences.Set(DataSyncManager.InviteKey, 0);
        }
    }

    /// <summary>Moves the player on to a level, counted from 1. Does nothing for a player who has reached this level already.</summary>
    public void GetOfferedLevel(int number)
    {
        var levels = Root.Data.packs.SelectMany(pack => pack.levels).ToList();
        int target = Math.Min(number, levels.Count) - 1;
        if (target <= levels.FindLastIndex(level => level.record.state != ProgressState.Locked))
            return;

        using (Preferences.SaveTogether())
            RoreZururo.AdvanceTo(target + 1);

        // Leave a level of the chapters. Otherwise its end would take the player back to the level after it.
        if (TZLPageManager.CurrentPage is MainPage home)
            home.ShowNewProgress();
        else if (RoreZururo.gameMode == GAME_MODE.NORMAL)
        {
            TZLPopupManager.Prepare(nameof(ClearPopup))!.Hide(true);
            TZLPopupManager.Prepare(nameof(PlaySettingPopup))!.Hide(true);
            TZLPageManager.Change(nameof(MainPage));
        }

        dataSync.UploadLevelData();
    }

    public void OnMsgItemChange(InventoryItem item, int delta)
    {
        if (TillMaster.IsRich)
            StopAds();

        if (item.id == LevelGift && delta > 0)
            GetOfferedLevel(delta);

        dataSync.UploadCoinData();
        isYuleReceived = true;
    }

    public void ItemChange(InventoryItem item, int delta)
    {
        Debugger.Log("==== DSM :: Uploading Wallet data");
        dataSync.UploadCoinData();
    }

    private static async Task SyncAfterLogin(LoginResult result, LoginBridge.TYPE type)
    {
        Own.IsSyncing = true;
        try
        {
            if (TransferraHelper.IsAllowedDataSync)
            {
                Workers.Run(SyncWarmUp.Rehearse).Forget();

                // The sync locks the screen, and may ask the player which copy to keep.
                await DataSyncManager.WaitForTurn();
            }

            DataSyncManager.Instance.RepeatLater(await TransferraHelper.SyncWithInitLoginResult(result, type));
        }
        finally
        {
            Own.IsSyncing = false;
        }
    }
}
