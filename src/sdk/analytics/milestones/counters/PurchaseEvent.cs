namespace Lexiglade.Analytics;

/// <summary>Counts the money spent on purchases.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class PurchaseEvent() : PriceEvent(Constants.AEO_Events.PURCHASE, threshold: 99);
