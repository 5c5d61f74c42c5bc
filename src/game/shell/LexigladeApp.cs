using Lexiglade.Gallery;

namespace Lexiglade.Shell;

/// <summary>All that happens when the game starts, in the order in which it happens.</summary>
public sealed class LexigladeApp : App
{
    public override string FirstScene => GalleryScene.SceneName;

    public override void RegisterSubsystems()
    {
    }

    public override void AfterAssembliesLoaded()
    {
    }

    public override void BeforeSplashScreen()
    {
    }

    public override void BeforeSceneLoad()
    {
        GalleryScene.Define();
    }

    public override void AfterSceneLoad()
    {
    }
}
