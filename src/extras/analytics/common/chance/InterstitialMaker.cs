namespace Q7RModule.CommonLog;

/// <summary>An interstitial. Nobody chose it, so nothing is told of an offer before it.</summary>
public sealed class InterstitialMaker() : PickMaker(Classification.INTERSTITIAL)
{
    public override void BuildUp(ref ChanceInfo info) => info = Info with { detailLocation = "" };
}
