namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="InterstitialEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class InterstitialCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.INTERSTITIAL;
    public override string RelatedEventKey => Constants.AEO_Events.INTERSTITIAL;
}
