namespace Lexiglade.Analytics;

/// <summary>Counts the ads shown between levels.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class InterstitialEvent() : LifetimeEvent(Constants.AEO_Events.INTERSTITIAL, TenStepsOf(1));
