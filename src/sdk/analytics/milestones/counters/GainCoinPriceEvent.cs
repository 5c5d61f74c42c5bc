namespace Lexiglade.Analytics;

/// <summary>What the coins gained are worth.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class GainCoinPriceEvent() : CoinPriceEvent(Constants.AEO_Events.GAIN_COIN_PRICE, threshold: 500);
