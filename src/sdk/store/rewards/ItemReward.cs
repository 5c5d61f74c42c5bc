namespace Lexiglade.Store;

/// <summary>A number of one wallet item, as a prize or a purchase shows it.</summary>
public readonly record struct ItemReward(string name, int amount)
{
    public override string ToString() => FormattableString.Invariant($"name:{name}, amount:{amount}");
}
