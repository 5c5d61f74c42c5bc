using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The wallet's list of purchases and gifts, as <see cref="WalletLedger"/> writes it.</summary>
public sealed class UserLedgerData : DataObjectBase
{
    public string list = "{}";

    public override string ToJsonStr() => list;
}
