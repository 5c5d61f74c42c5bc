using Lexiglade.Net;
using Lexiglade.Puzzle;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.CommonDB;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Runs the slow code of a sync and an upload once, on a worker. Otherwise the first upload would hold up a level.</summary>
internal static class SyncWarmUp
{
    public static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        Both(new LoadDataIfNotEqualParam("", "", 0));
        Both(new LoadDataIfNotEqualResult("", "", true, "", []));
        Both(new ReadResponse("", "", new Common("", [], [], [])));
        Both(new UpdateDataResult("", "", ""));
        Both(new UserGameData());
        Both(new UserDailyQuestData { otherYears = new() { [0] = [[0]] } });
        Both<KeptYear[]>([new(0, [[0]], [])]);
        Both(new UserDailyRewardData());

        string wallet = new UserWalletDataConverter().LoadFromJsonStr("""["coin",0]""").ToJsonStr();
        GZipCompressor.Compress(new UpdateDataParam("", new() { [DataSync.WalletKey] = wallet }).ToUriString());

        void Both<T>(T record) => json.Deserialize<T>(json.Serialize(record));
    }
}
