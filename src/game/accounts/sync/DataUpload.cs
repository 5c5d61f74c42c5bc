using Lexiglade.Puzzle;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Which data sets make up each of the game's uploads.</summary>
public sealed class DataUpload
{
    private bool isCoinUploadDue;

    public void UploadLevelData() => TransferraHelper.UploadClientDatas(new UploadClientDataParam(DataSync.GameKey));

    /// <summary>
    /// Uploads the wallet, the game set, which names the coins too, and the wallet's ledger. It does so after the present work, because
    /// a purchase changes the wallet several times, and the cloud's copy must not hold half of it.
    /// </summary>
    public void UploadCoinData()
    {
        if (isCoinUploadDue)
            return;

        isCoinUploadDue = true;
        Run.Post(() =>
        {
            isCoinUploadDue = false;
            if (!WeekendStake.IsOpen)
                TransferraHelper.UploadClientDatas(new(DataSync.WalletKey), new(DataSync.GameKey), new(DataSync.LedgerKey));
        });
    }

    public void UploadDailyRewardData() => TransferraHelper.UploadClientData(new(DataSync.DailyRewardKey));
    public void UploadDailyData() => TransferraHelper.UploadClientData(new(DataSync.DailyQuestKey));
    public void UploadBundleData() => TransferraHelper.UploadClientData(new(DataSync.BundleKey));
}
