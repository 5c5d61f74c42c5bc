using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The wallet in the cloud save: an array in which each item's id is followed by its count, such as ["coin",150].</summary>
public sealed class UserWalletData : DataObjectBase
{
    public JArray items = [];

    public override string ToJsonStr() => items.ToString(Formatting.None);
    public override bool Equals(object? obj) => obj is UserWalletData other && ToJsonStr() == other.ToJsonStr();
    public override int GetHashCode() => ToJsonStr().GetHashCode(StringComparison.Ordinal);
}
