using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

/// <summary>A run with the logger, the event hub and the alerts, in which the test itself adds modules and starts the platform.</summary>
internal sealed class BarePlatform : App
{
    public static Game Start(string? at = null, Action? before = null) => Game.Start(at, before, new BarePlatform());

    /// <summary>Starts the platform with only its own module.</summary>
    public static PlatformContext Boot()
    {
        Module.AddModuleContext(new PlatformContext());
        Assert.True(Platform.InitAsync().IsCompletedSuccessfully);
        return PlatformContext.Instance!;
    }

    public override void RegisterSubsystems() => Debugger.DebuggerInitializer = new DebuggerInitializer();
    public override void BeforeSplashScreen() => Debugger.OnRuntimeMethodLoad();

    public override void BeforeSceneLoad()
    {
        ApplicationEventHelper.Initialize();
        AlertScreen.Install();
    }
}
