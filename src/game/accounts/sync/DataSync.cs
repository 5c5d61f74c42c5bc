namespace Lexiglade.Accounts;

/// <summary>The game's data sets in the cloud save, uploaded by what they hold. Every call returns at once.</summary>
public sealed class DataSync
{
    public const string BundleKey = "userbundledata";
    public const string DailyQuestKey = "userdailyquestdata";
    public const string DailyRewardKey = "userdailyrewarddata";
    public const string GameKey = "usergamedata";
    public const string LedgerKey = "userledgerdata";
    public const string WalletKey = "userwalletdata";

    private readonly DataUpload dataUpload = new();

    /// <summary>The copy that the player keeps: the device's, or the cloud's.</summary>
    public enum DATA_TYPE { NONE, LOCAL, DB }

    public void UploadLevelData() => dataUpload.UploadLevelData();
    public void UploadCoinData() => dataUpload.UploadCoinData();
    public void UploadDailyRewardData() => dataUpload.UploadDailyRewardData();
    public void UploadDailyData() => dataUpload.UploadDailyData();
    public void UploadPackData() => dataUpload.UploadBundleData();
}
