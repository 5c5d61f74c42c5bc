using Lexiglade.Puzzle;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads the data sets that have changed.</summary>
/// <remarks>
/// Sets that change together go in one request. Otherwise the cloud's copy could contain half of a purchase, or the coins of the daily
/// gift without its day. Another device of the player would then pay the gift again.
/// </remarks>
public sealed class DataUpload
{
    /// <summary>The sets that change with the wallet. <see cref="UserGameData"/> contains the number of coins too.</summary>
    private static readonly string[] WalletSets = [DataSync.WalletKey, DataSync.GameKey, DataSync.LedgerKey];

    private readonly List<string> due = [];

    public void UploadLevelData() => UploadSoon(DataSync.GameKey);
    public void UploadCoinData() => UploadSoon(WalletSets);
    public void UploadDailyRewardData() => UploadSoon(DataSync.DailyRewardKey);
    public void UploadDailyData() => UploadSoon(DataSync.DailyQuestKey);
    public void UploadBundleData() => UploadSoon(DataSync.BundleKey);

    private void UploadSoon(params string[] sets)
    {
        if (due.Count == 0)
            Run.Post(Upload);

        due.AddRange(sets);
    }

    private void Upload()
    {
        string[] sets = [.. due.Distinct().Except(WeekendStake.IsOpen ? WalletSets : [])];
        due.Clear();
        if (sets.Length > 0)
            TransferraHelper.UploadClientDatas([.. sets.Select(set => new UploadClientDataParam(set))]);
    }
}
