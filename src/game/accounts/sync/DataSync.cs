namespace Lexiglade.Accounts;

/// <summary>Uploads the game's data sets to the cloud save. The methods return at once.</summary>
public sealed class DataSync
{
    public const string BundleKey = "userbundledata";
    public const string DailyQuestKey = "userdailyquestdata";
    public const string DailyRewardKey = "userdailyrewarddata";
    public const string GameKey = "usergamedata";
    public const string LedgerKey = "userledgerdata";
    public const string WalletKey = "userwalletdata";

    private readonly DataUpload dataUpload = new();

    /// <summary>The copy that the player keeps: the device's (LOCAL) or the cloud's (DB).</summary>
    public enum DATA_TYPE { NONE, LOCAL, DB }

    public void UploadLevelData() => dataUpload.UploadLevelData();
    public void UploadCoinData() => dataUpload.UploadCoinData();
    public void UploadDailyRewardData() => dataUpload.UploadDailyRewardData();
    public void UploadDailyData() => dataUpload.UploadDailyData();
    public void UploadPackData() => dataUpload.UploadBundleData();
}
