namespace Lexiglade.Analytics;

/// <summary>What the coins gained are worth.</summary>
public sealed class GainCoinPriceEvent() : CoinPriceEvent(Constants.AEO_Events.GAIN_COIN_PRICE, threshold: 500);
