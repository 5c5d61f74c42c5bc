namespace Lexiglade.Analytics;

/// <summary>What the coins spent are worth.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class UseCoinPriceEvent() : CoinPriceEvent(Constants.AEO_Events.USE_COIN_PRICE, threshold: 250);
