namespace Lexiglade.Analytics;

/// <summary>Counts the money that the received coins are worth.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class GainCoinPriceEvent() : CoinPriceEvent(Constants.AEO_Events.GAIN_COIN_PRICE, threshold: 500);
