/*
 * Links the value of received coins to its conversion through two keys; the base class does the
 * watching and sending.
 */
namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="GainCoinPriceEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class GainCoinPriceCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.GAIN_COIN_PRICE;
    public override string RelatedEventKey => Constants.AEO_Events.GAIN_COIN_PRICE;
}
