namespace Lexiglade.Analytics;

/// <summary>The money spent on purchases.</summary>
public sealed class PurchaseEvent() : PriceEvent(Constants.AEO_Events.PURCHASE, threshold: 99);
