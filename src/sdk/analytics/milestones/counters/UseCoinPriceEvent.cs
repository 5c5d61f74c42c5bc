namespace Lexiglade.Analytics;

/// <summary>Counts the money that the spent coins are worth.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class UseCoinPriceEvent() : CoinPriceEvent(Constants.AEO_Events.USE_COIN_PRICE, threshold: 250);
