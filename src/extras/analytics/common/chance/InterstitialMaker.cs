namespace Q7RModule.CommonLog;

/// <summary>An interstitial ad. The player did not choose it, so the event contains nothing about an offer.</summary>
public sealed class InterstitialMaker() : PickMaker(Classification.INTERSTITIAL)
{
    public override void BuildUp(ref ChanceInfo info) => info = Info with { detailLocation = "" };
}
