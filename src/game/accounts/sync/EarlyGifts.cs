using Lexiglade.Net;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>What the player was given or bought ahead of a sync. No upload has carried it, and the cloud's copy would erase it.</summary>
/// <remarks>They are stored, since the player may put the choice between the copies off to a later run.</remarks>
public static class EarlyGifts
{
    private const string Key = "TRANSFERRA_EARLY_GIFTS";

    private static ItemInfo[] Noted => StoredRecord.Read<ItemInfo?[]>(Key)?.OfType<ItemInfo>().ToArray() ?? [];

    public static void Install()
    {
        GiftClaim.OnGranted += Note;
        ControlCenter.OnGranted += gift => Note(gift);
        TransferraHelper.OnCompleteDataSync += (_, _) => AfterSync();
    }

    /// <summary>For the wallet that a restore has just written, and in the same save.</summary>
    internal static void AddAgain()
    {
        foreach (var gift in Noted)
            gift.Gain("restore");
    }

    /// <summary>Called before the wallet goes up, not after: the reply may be lost, and a restore would add them a second time.</summary>
    internal static void Forget()
    {
        Preferences.Delete(Key);
        Preferences.Save();
    }

    /// <summary>Called inside the save that puts them into the wallet.</summary>
    internal static void Note(params ItemInfo[] gifts)
    {
        if (TransferraHelper.IsAllowedDataSync && (!TransferraHelper.IsSyncInitialized || TransferraHelper.IsConflictUndecided))
            PlayerPrefsUtil.SetObject(Key, Noted.Concat(gifts).ToArray());
    }

    private static void AfterSync()
    {
        if (!Preferences.Has(Key) || TransferraHelper.IsConflictUndecided || !OrrinHelper.IsReady)
            return;

        Forget();
        DataSyncManager.Instance.dataSync.UploadCoinData();
    }
}
