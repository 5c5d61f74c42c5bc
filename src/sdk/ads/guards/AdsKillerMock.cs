namespace Q7RPlatform.Promotion;

/// <summary>The watchdog where there is no plug-in: it only logs, and never completes.</summary>
public sealed class AdsKillerMock : IAdsKiller
{
    public bool IsAlreadyReserved() => false;

    public void ReserveKillAds(int waitSeconds, Action onCompleteCallback) =>
        Debugger.Verbose($"Q7RPlatform.Promotion.AdsKillerMock::ReserveKillAds : {waitSeconds}");
}
