namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="UseCoinPriceEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class UseCoinPriceCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.USE_COIN_PRICE;
    public override string RelatedEventKey => Constants.AEO_Events.USE_COIN_PRICE;
}
