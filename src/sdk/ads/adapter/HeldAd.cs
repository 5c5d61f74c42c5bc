using Lexiglade.Analytics;
using Lexiglade.Device;

namespace Corvella.Promotion;

/// <summary>What the interstitial and the video share: the one ad that a unit holds, who served it, and its "impression" events.</summary>
internal sealed class HeldAd(AdManager.AdType type, string networkInConfig)
{
    /// <summary>The mediation's own name. Under it, only the response tells which network has served an ad.</summary>
    public const string OwnNetwork = "admob";

    /// <summary>So long after a return from the background a show may still report its end.</summary>
    public const float ResolverSeconds = 2;

    private string targetZone = "";
    private double showInvokeTime;

    /// <summary>Whether the sound was held before the show.</summary>
    private bool alBak;

    public FullScreenAd? admob { get; private set; }
    public string networkAdapterName { get => string.IsNullOrEmpty(field) ? "unknown" : field; private set; }
    public string responseId { get; private set; } = "";
    public string adSourceId { get; private set; } = "";

    public bool CanShow => admob is { CanShow: true };

    public void Keep(FullScreenAd ad)
    {
        Drop();
        admob = ad;
        (responseId, adSourceId, string adapter) = ad.Response;
        networkAdapterName = networkInConfig == OwnNetwork ? adapter : networkInConfig;
    }

    /// <summary>False when none was held.</summary>
    public bool Drop()
    {
        var dropped = admob;
        admob = null;
        dropped?.Destroy();
        return dropped != null;
    }

    /// <summary>Does the work in the next frame, unless the ad has been dropped by then.</summary>
    public void Later(FullScreenAd ad, Action work) => HouseAds.Execute(() =>
    {
        if (ad == admob)
            work();
    });

    public void Show(string zone, Action? rewarded = null)
    {
        (alBak, targetZone, showInvokeTime) = (Audio.Hold, zone, Run.Clock.RealTime);
        admob!.Show(rewarded);
    }

    public void RestoreAudio() => Audio.Hold = alBak;

    public void LogChance(string zone) => LogImpression("chance", zone, responseId, adSourceId);
    public void LogDelay() => LogImpression("delay", targetZone, (float)(Run.Clock.RealTime - showInvokeTime));
    public void LogEnd(bool success) => LogImpression(success ? "success" : "fail", targetZone, responseId, adSourceId);

    private void LogImpression(string moment, string zone, params object[] rest) =>
        AnalyticsHelper.LogEvent("impression", [moment, zone, networkAdapterName, $"{type}", .. rest]);
}
