namespace Lexiglade.Shell;

/// <summary>Holds a scene ahead of the loading bar for a second, and then until something in it has begun the platform's start.</summary>
/// <remarks>This class does not begin that start itself. The game does not use it, and opens on the loading scene.</remarks>
public sealed class SplashHandler : Component
{
    private const double Seconds = 1;

    protected override void OnCreated() => StartRoutine(ChangeScene());

    private static IEnumerator<Wait> ChangeScene()
    {
        yield return Wait.Seconds(Seconds);
        yield return Wait.Until(() => Director.isPlatformInitialized);
        Scenes.Load(LoadingHandler.SceneName);
    }
}
