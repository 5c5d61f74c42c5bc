using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Which data sets make up each of the game's uploads.</summary>
public sealed class DataUpload
{
    public void UploadLevelData() => TransferraHelper.UploadClientDatas(new UploadClientDataParam(DataSync.GameKey));

    /// <summary>The game set names the coins too.</summary>
    public void UploadCoinData() => TransferraHelper.UploadClientDatas(new(DataSync.WalletKey), new(DataSync.GameKey));

    public void UploadDailyRewardData() => TransferraHelper.UploadClientData(new(DataSync.DailyRewardKey));
    public void UploadDailyData() => TransferraHelper.UploadClientData(new(DataSync.DailyQuestKey));
    public void UploadBundleData() => TransferraHelper.UploadClientData(new(DataSync.BundleKey));
}
