using Lexiglade.Shell;
using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Covey.UI;
using TimeUtility;

namespace Lexiglade.Gallery;

/// <summary>The program that shows the engine's families and the pieces of the look, and nothing of the game.</summary>
/// <param name="firstPage">The name of the page to open on; without one it is the first.</param>
public sealed class GalleryApp(string? firstPage = null) : App
{
    public override string FirstScene => GalleryScene.SceneName;

    public override void BeforeSceneLoad()
    {
        DeviceScreens.Install();
        SpriteCacheHelper.PrepareResources();
        TimerManager.Instance.Initialize(new TimerDatasource());
        GalleryScene.Define(firstPage);
    }
}
