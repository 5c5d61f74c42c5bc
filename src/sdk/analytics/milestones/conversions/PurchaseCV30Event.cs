namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="PurchaseEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class PurchaseCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.PURCHASE;
    public override string RelatedEventKey => Constants.AEO_Events.PURCHASE;
}
