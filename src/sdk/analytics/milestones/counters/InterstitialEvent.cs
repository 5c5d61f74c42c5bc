namespace Lexiglade.Analytics;

/// <summary>The ads seen between levels.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class InterstitialEvent() : LifetimeEvent(Constants.AEO_Events.INTERSTITIAL, TenStepsOf(1));
