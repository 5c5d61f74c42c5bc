using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Carries the list of purchases and gifts. A restore adds to the cloud's wallet what only this device has received.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserLedgerDataConverter() : GameDataConverter<UserLedgerData>(DataSync.LedgerKey)
{
    public override DataObjectBase LoadFromJsonStr(string jsonStr) => new UserLedgerData { list = jsonStr };

    /// <summary>A copy that an earlier version has sent has no list, but this device's goods must be added to it too.</summary>
    public override void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects)
    {
        if (serverDataObjects.ContainsKey(DataSync.WalletKey))
            serverDataObjects.TryAdd(Key, LoadFromJsonStrWithSetAdditionalInfo("{}", DataObjectBase.Whole));
    }

    protected override UserLedgerData Read() => new() { list = WalletLedger.Text };
    protected override void Write(UserLedgerData data) => WalletLedger.Replace(data.list);
}
