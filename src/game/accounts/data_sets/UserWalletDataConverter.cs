using Lexiglade.Shell;
using Lexiglade.Store;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Carries coins, boosters and what the player has bought for good.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserWalletDataConverter() : GameDataConverter<UserWalletData>(DataSync.WalletKey)
{
    public override DataObjectBase LoadFromJsonStr(string jsonStr) => new UserWalletData { items = JArray.Parse(jsonStr) };

    protected override UserWalletData Read() => (UserWalletData)LoadFromJsonStr(Wallet.ToJson() ?? "");

    protected override void Write(UserWalletData data)
    {
        // Those who hear of a change would upload it, and take a gift of levels a second time.
        Wallet.LoadFromJson(data.ToJsonStr(), ignoreChangedEvent: true);
        Wallet.Save();
        if (TillMaster.IsRich)
            Director.StopAds();

        RestoredHome.Show();
    }
}
