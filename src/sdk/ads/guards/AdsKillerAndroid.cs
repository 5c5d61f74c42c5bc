using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Q7RPlatform.Promotion;

/// <summary>The watchdog's call into the plug-in, and the way of its report back to the main thread.</summary>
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
        Run.Post(() =>
        {
            Log.Guard(OnCompleteCallback);
            OnCompleteCallback = null;
        });
    }
}
