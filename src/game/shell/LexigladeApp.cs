using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Store;
using Q7RModule.CXSound;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The composition root: all that happens before the loading scene shows, in the order in which it happens.</summary>
/// <remarks>The start goes on in <see cref="LoadingHandler"/>, and ends with the <see cref="Director"/> opening the first page.</remarks>
public class LexigladeApp : App
{
    public override string FirstScene => LoadingHandler.SceneName;

    public override IEnumerable<Func<Art?>> FirstArt => LoadingHandler.DearArt;

    public override void WarmUp() =>
        Parallel.Invoke(PlatformWarmUp.Rehearse, PlatformWarmUp.RehearseVendorId, TillMasterInstance.Rehearse, ReadSounds);

    public override void RegisterSubsystems() => Debugger.DebuggerInitializer = new DebuggerInitializer();

    public override void AfterAssembliesLoaded() => Director.SetOrrinCallback();

    public override void BeforeSplashScreen() => Debugger.OnRuntimeMethodLoad();

    public override void BeforeSceneLoad()
    {
        StandardSimpleJsonSerializer.Initialize();
        ApplicationEventHelper.Initialize();

        // The platform brings its modules up in this order.
        Module.AddModuleContext(new PlatformContext());
        Module.AddModuleContext(new TillMasterInstance());
        IAPHelper.InitIsRich();
        Module.AddModuleContext(AdManager.Instance);

        AlertScreen.Install();
        AnalyticsManager.BindEvents();
        OrrinHelper.Initialize();

        Scenes.Define(LoadingHandler.SceneName, LoadingHandler.Layout);
        MainScene.Define();
    }

    public override void AfterSceneLoad() => BackupHandler.AfterSceneLoad();

    private static void ReadSounds()
    {
        _ = CXSound.Instance;
        Audio.ReadAll();
    }
}
