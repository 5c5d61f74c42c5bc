using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The game's data sets in the cloud save, uploaded by what they hold.</summary>
public sealed class DataSync
{
    public const string BundleKey = "userbundledata";
    public const string DailyQuestKey = "userdailyquestdata";
    public const string GameKey = "usergamedata";
    public const string WalletKey = "userwalletdata";

    public void UploadLevelData() => TransferraHelper.UploadClientData(new(GameKey));

    public void UploadDailyRewardData() => TransferraHelper.UploadClientData(new("userdailyrewarddata"));

    public void UploadCoinData() => TransferraHelper.UploadClientDatas(new(WalletKey), new(GameKey));
}
