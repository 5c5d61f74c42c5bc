using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Shell;

// What follows when the player's data changes: uploads to the cloud save, and levels that came as a gift.
public partial class Director
{
    /// <summary>1 after a purchase that the cloud would keep, made without a sign-in: the home page then invites to one.</summary>
    private const string InviteSyncKey = "NeedInviteSync";

    private const string LevelGift = "GainLevel";

    private static readonly string[] BundlesInTheCloud =
        ["newstarter", "starter", "doubledeal1", "doubledeal2", "boxofhints", "boxofmagnifiers", "holiday"];

    /// <param name="clear">Pack, level, mode, and whether it was the level's first clear.</param>
    public void LevelDataChange(object clear)
    {
        if (clear is object[] and [_, _, GAME_MODE.DAILY, _])
            TransferraHelper.UploadClientData(new(DataSync.DailyQuestKey));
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
                Preferences.Set(InviteSyncKey, 1);
        }
        else if (BundlesInTheCloud.Contains(bundleName))
        {
            TransferraHelper.UploadClientData(new(DataSync.BundleKey));
            Preferences.Set(InviteSyncKey, 0);
        }
    }

    /// <summary>Moves the player on to a level, counted from 1 and at most the last. Who is there already stays where they are.</summary>
    public void GetOfferedLevel(int number)
    {
        var levels = Root.Data.packs.SelectMany(pack => pack.levels).ToList();
        int target = Math.Min(number, levels.Count) - 1;
        if (target <= levels.FindLastIndex(level => level.record.state != ProgressState.Locked))
            return;

        using (Preferences.SaveTogether())
            RoreZururo.AdvanceTo(target + 1);

        dataSync.UploadLevelData();
    }

    public void OnMsgItemChange(InventoryItem item, int delta)
    {
        if (TillMaster.IsRich)
            AdManager.Instance.Stop();

        if (item.name == LevelGift && delta > 0)
            GetOfferedLevel(delta);

        dataSync.UploadCoinData();
        isYuleReceived = true;
    }

    public void ItemChange(InventoryItem item, int delta)
    {
        Debugger.Log("==== DSM :: Uploading Wallet data");
        dataSync.UploadCoinData();
    }
}
