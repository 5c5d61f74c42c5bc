using Lexiglade.Device;

namespace Lexiglade.Analytics;

/// <summary>Starts the attribution service's module for what ads earn, when the service itself is set up.</summary>
public static class AppsFlyerAdRevenueInitializer
{
    public static void BeforeSceneLoad() => AppsFlyerManager.OnAfterInitialize += Init;
    public static void Init() => Attribution.StartAdRevenue("generic");
}
