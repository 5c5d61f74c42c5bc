namespace Q7RPlatform.Promotion;

/// <summary>The plug-in calls this, on its own thread, when it has closed an ad.</summary>
public sealed class AdsKillerAndroidJavaProxy(Action? onCompleteCallback)
{
    public const string Interface = "com.q7rplatform.promotion.AdsKillerListener";

    public void complete() => onCompleteCallback?.Invoke();
}
