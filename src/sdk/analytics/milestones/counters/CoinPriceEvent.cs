namespace Lexiglade.Analytics;

/// <summary>Counts the money that coins are worth.</summary>
public abstract class CoinPriceEvent(string key, int threshold) : PriceEvent(key, threshold)
{
    public override void AddPrice(float price)
    {
        Debugger.Assert(price > 0, "must price > 0f, check coin's unit price");
        base.AddPrice(price);
    }
}
