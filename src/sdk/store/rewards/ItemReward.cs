namespace Lexiglade.Store;

/// <summary>So many of an item of the wallet, as a prize or a purchase is shown.</summary>
public readonly record struct ItemReward(string name, int amount)
{
    public override string ToString() => FormattableString.Invariant($"name:{name}, amount:{amount}");
}
