using Lexiglade.Analytics;
using Lexiglade.Device;

namespace Corvella.Promotion;

/// <summary>The common code of interstitial and video: the one ad that a unit holds, its show, and its "impression" events.</summary>
internal sealed class HeldAd(AdManager.AdType type, string networkInConfig)
{
    /// <summary>The mediation's own name. For an ad under this name, only the response says which network has served it.</summary>
    public const string OwnNetwork = "admob";

    /// <summary>How many seconds after a return from the background a show may still report its end.</summary>
    public const float ResolverSeconds = 2;

    private string targetZone = "";
    private double showInvokeTime;

    /// <summary>Whether the sound was held before the current show. Null while there is none.</summary>
    private bool? alBak;

    /// <summary>The zone of a show that waits for its ad to load. This happens only where ads are restricted.</summary>
    private string? currentZone;

    public FullScreenAd? admob { get; private set; }
    public string networkAdapterName { get => string.IsNullOrEmpty(field) ? "unknown" : field; private set; }
    public string responseId { get; private set; } = "";
    public string adSourceId { get; private set; } = "";

    public bool CanShow => admob is { CanShow: true };

    /// <summary>Keeps this ad in place of the last. The callbacks run a frame late, and no longer once the ad is dropped.</summary>
    public void Keep(FullScreenAd ad, Action opened, Action clicked, Action closed, Action<string> failed)
    {
        Drop();
        admob = ad;
        (responseId, adSourceId, string adapter) = ad.Response;
        networkAdapterName = networkInConfig == OwnNetwork ? adapter : networkInConfig;
        ad.Opened += () => Later(ad, opened);
        ad.Clicked += () => Later(ad, clicked);
        ad.Closed += () => Later(ad, closed);
        ad.Failed += why => Later(ad, () => failed(why));
    }

    /// <summary>Drops the ad. Returns false if there was none.</summary>
    public bool Drop()
    {
        var dropped = admob;
        admob = null;
        dropped?.Destroy();
        return dropped != null;
    }

    public void Show(string zone, Action? rewarded = null)
    {
        (alBak, targetZone, showInvokeTime) = (Audio.Hold, zone, Run.Clock.RealTime);
        admob!.Show(rewarded);
    }

    /// <summary>Restores the sound as it was before the show, and cancels a show that waits for its ad.</summary>
    public void EndShow()
    {
        if (alBak is { } before)
            Audio.Hold = before;

        (alBak, currentZone) = (null, null);
    }

    /// <summary>Loads an ad for a show that begins at once. If none comes in time, unlocks the screen and returns false.</summary>
    public async Task<bool> LoadInTime(string zone, Action load)
    {
        currentZone = zone;
        load();
        var timeOut = Wait.Seconds(AdManager.RestrictedAdShowingSec).AsTask();
        await Wait.Until(() => currentZone == null || timeOut.IsCompleted);

        // A show that has begun unlocks the screen when it ends. By now the lock may belong to other code.
        if (TakeWaitingZone() == null)
            return true;

        Q7RModule.Core.ScreenLock.Unlock();
        return false;
    }

    /// <summary>Returns the zone of the show that waits for this ad, and clears it. The caller must begin the show.</summary>
    public string? TakeWaitingZone()
    {
        string? zone = currentZone;
        currentZone = null;
        return zone;
    }

    public void LogChance(string zone) => LogImpression("chance", zone, responseId, adSourceId);
    public void LogDelay() => LogImpression("delay", targetZone, (float)(Run.Clock.RealTime - showInvokeTime));
    public void LogEnd(bool success) => LogImpression(success ? "success" : "fail", targetZone, responseId, adSourceId);

    private void Later(FullScreenAd ad, Action work) => HouseAds.Execute(() =>
    {
        if (ad == admob)
            work();
    });

    private void LogImpression(string moment, string zone, params object[] rest) =>
        AnalyticsHelper.LogEvent("impression", [moment, zone, networkAdapterName, $"{type}", .. rest]);
}
