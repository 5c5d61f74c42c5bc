namespace Lexiglade.Analytics;

/// <summary>The money spent on purchases.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class PurchaseEvent() : PriceEvent(Constants.AEO_Events.PURCHASE, threshold: 99);
