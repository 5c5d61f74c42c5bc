using Lexiglade.Analytics;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>All that happens when the game starts, in the order in which it happens.</summary>
public sealed class LexigladeApp : App
{
    public override string FirstScene => MainScene.SceneName;

    public override void WarmUp() => PlatformWarmUp.Rehearse();

    public override void RegisterSubsystems()
    {
        Debugger.DebuggerInitializer = new DebuggerInitializer();
    }

    public override void AfterAssembliesLoaded()
    {
    }

    public override void BeforeSplashScreen()
    {
        Debugger.OnRuntimeMethodLoad();
    }

    // The order is: JSON, event hub, composition root, publisher check, bootstraps, deep link, the rest.
    public override void BeforeSceneLoad()
    {
        StandardSimpleJsonSerializer.Initialize();
        ApplicationEventHelper.Initialize();

        Module.AddModuleContext(new PlatformContext());

        AlertScreen.Install();
        AnalyticsManager.BindEvents();
        MainScene.Define();
    }

    public override void AfterSceneLoad()
    {
        BackupHandler.AfterSceneLoad();
        Platform.InitAsync().Forget();
    }
}
