using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads and restores the list of purchases and gifts. Goods that only this device has received stay after a restore.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserLedgerDataConverter() : GameDataConverter<UserLedgerData>(DataSync.LedgerKey)
{
    public override DataObjectBase LoadFromJsonStr(string jsonStr) => new UserLedgerData { list = jsonStr };

    /// <summary>Adds an empty list to an earlier version's copy, which has none. Otherwise this device's goods would be lost.</summary>
    public override void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects)
    {
        if (serverDataObjects.ContainsKey(DataSync.WalletKey))
            serverDataObjects.TryAdd(Key, LoadFromJsonStrWithSetAdditionalInfo("{}", DataObjectBase.Whole));
    }

    protected override UserLedgerData Read() => new() { list = WalletLedger.Text };
    protected override void Write(UserLedgerData data) => WalletLedger.Replace(data.list);
}
