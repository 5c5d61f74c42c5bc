using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The gifts that a start claims ahead of its sync. No upload has carried them, and the cloud's copy would erase them.</summary>
public sealed class EarlyGifts(DataSync dataSync)
{
    private readonly List<(string Id, int Count)> gifts = [];

    /// <summary>Runs the claim, and sees what it brings safely through the sync that follows.</summary>
    public async Task Watch(Func<Task> claim)
    {
        Wallet.itemChangedCallback += Note;
        await claim();
        Wallet.itemChangedCallback -= Note;
        if (gifts.Count > 0 && TransferraHelper.IsAllowedDataSync)
            TransferraHelper.OnCompleteDataSync += AfterSync;
    }

    private void Note(InventoryItem item, int count) => gifts.Add((item.id, count));

    private void AfterSync(SyncResult result, ResolveDataConflictResult choice)
    {
        TransferraHelper.OnCompleteDataSync -= AfterSync;
        if (choice != ResolveDataConflictResult.SelectServer)
        {
            dataSync.UploadCoinData();
            return;
        }

        using var together = Preferences.SaveTogether();
        foreach (var (id, count) in gifts)
            Wallet.Gain(id, count, "restore");
    }
}
