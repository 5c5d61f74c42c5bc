namespace Lexiglade.Engine;

/// <summary>A program that a host runs: its load stages in order. It keeps no state, which belongs to the <see cref="Run"/>.</summary>
/// <remarks>The first stage runs on another thread while the window opens. It must not use the window's size or the main thread.</remarks>
public class App
{
    /// <summary>The scene that opens between the last two stages; it must be defined by then.</summary>
    public virtual string? FirstScene => null;

    /// <summary>
    /// Builds only the look of the first scene. A window shows it right after the first stage, so that the player need not wait for the
    /// others.
    /// </summary>
    public virtual Action<SceneObject>? FirstPicture => null;

    /// <summary>The art of the first scene that takes longest to draw. A window has other threads draw it while it opens.</summary>
    public virtual IEnumerable<Func<Art?>> FirstArt => [];

    /// <summary>Runs slow code once, on a worker beside the later stages, so that its next use is fast. Only a window calls it.</summary>
    public virtual void WarmUp() { }

    public virtual void RegisterSubsystems() { }
    public virtual void AfterAssembliesLoaded() { }
    public virtual void BeforeSplashScreen() { }
    public virtual void BeforeSceneLoad() { }

    /// <summary>Continues <see cref="BeforeSceneLoad"/> in the next frame.</summary>
    public virtual void DefineScenes() { }

    public virtual void AfterSceneLoad() { }
}
