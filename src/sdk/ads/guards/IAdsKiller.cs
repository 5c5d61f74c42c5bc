namespace Q7RPlatform.Promotion;

/// <summary>A platform's way to close an ad after a time.</summary>
public interface IAdsKiller
{
    bool IsAlreadyReserved();
    void ReserveKillAds(int waitSeconds, Action onCompleteCallback);
}
