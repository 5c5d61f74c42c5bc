using Q7RPlatform.Core;

namespace Q7RPlatform.Promotion;

/// <summary>The watchdog that closes an ad after a time. A reservation cannot be cancelled, and there can be only one.</summary>
public static class AdsKiller
{
    private sealed class State
    {
        public readonly IAdsKiller instance = ApplicationUtil.IsRuntimeAndroid ? new AdsKillerAndroid() : new AdsKillerMock();
    }

    public static void ReserveKillAds(int waitSeconds, Action onCompleteCallback)
    {
        var killer = Run.State<State>().instance;
        if (killer.IsAlreadyReserved())
        {
            Debugger.Error("AdsKiller::ReserveKillAds - already reserved kill ads");
            return;
        }

        Debugger.Verbose($"----- AdsKiller::ReserveKillAds : {waitSeconds}");
        killer.ReserveKillAds(waitSeconds, onCompleteCallback);
    }
}
