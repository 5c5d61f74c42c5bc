/*
 * Holds one reservation at a time, with the stored callback itself as the mark that one is open.
 * The plug-in reports through the proxy to OnKillAdsCallback, which moves the work to the main
 * thread.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Q7RPlatform.Promotion;

/// <summary>Asks the plug-in to close an ad after a time, and reports on the main thread when it has done so.</summary>
public sealed class AdsKillerAndroid : IAdsKiller
{
    public const string NATIVE_CLASS_NAME = "com.q7rplatform.promotion.AdsKiller";

    private Action? OnCompleteCallback;
    private AdPlugIn? _nativeAdsKiller;

    public bool IsAlreadyReserved() => OnCompleteCallback != null;

    public void ReserveKillAds(int waitSeconds, Action onCompleteCallback)
    {
        Debugger.Verbose($"AdsKillerAndroid::ReserveKillAds _ waitSeconds : {waitSeconds}");
        OnCompleteCallback = onCompleteCallback;
        _nativeAdsKiller ??= AdsCheckerAndroid.CreateNative(NATIVE_CLASS_NAME);
        _nativeAdsKiller?.Call(
            "reserveKillAds", (long)waitSeconds, new AdsKillerAndroidJavaProxy(OnKillAdsCallback), new NativeInterfaceManager());
    }

    private void OnKillAdsCallback()
    {
        Debugger.Verbose("----- AdsKiller::OnKillAdsCallback");
        // The field is cleared after the callback has run, so a new reservation made inside that
        // callback is still refused by AdsKiller.
        Run.Post(() =>
        {
            Log.Guard(OnCompleteCallback);
            OnCompleteCallback = null;
        });
    }
}
