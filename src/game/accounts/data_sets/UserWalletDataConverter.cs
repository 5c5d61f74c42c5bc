using Lexiglade.Shell;
using Lexiglade.Store;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads and restores the coins, the boosters and the marks of permanent purchases.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserWalletDataConverter() : GameDataConverter<UserWalletData>(DataSync.WalletKey)
{
    public override DataObjectBase LoadFromJsonStr(string jsonStr) => new UserWalletData { items = JArray.Parse(jsonStr) };

    protected override UserWalletData Read() => (UserWalletData)LoadFromJsonStr(Wallet.ToJson() ?? "");

    protected override void Write(UserWalletData data)
    {
        // The listeners of a change would upload the wallet, and give the levels of an old gift again.
        Wallet.LoadFromJson(data.ToJsonStr(), ignoreChangedEvent: true);
        Wallet.Save();
        if (TillMaster.IsRich)
            Director.StopAds();

        RestoredHome.Show();
    }
}
