namespace Lexiglade.Engine;

/// <summary>A program for a host to run: its load stages, in the order in which they come. It keeps no state, a run does.</summary>
/// <remarks>The first stage runs while the window opens, so it knows neither its size nor its thread.</remarks>
public class App
{
    /// <summary>The scene that opens between the last two stages; it must be defined by then.</summary>
    public virtual string? FirstScene => null;

    /// <summary>
    /// The first scene's look alone. A window shows it after the first stage, so that the others do not hold the first picture up.
    /// </summary>
    public virtual Action<SceneObject>? FirstPicture => null;

    /// <summary>The art of the first scene that takes longest to draw. A window has other threads draw it while it opens.</summary>
    public virtual IEnumerable<Func<Art?>> FirstArt => [];

    /// <summary>
    /// Runs on a worker as the window shows, beside the later stages, to make slow first uses. A headless host skips it.
    /// </summary>
    public virtual void WarmUp() { }

    public virtual void RegisterSubsystems() { }
    public virtual void AfterAssembliesLoaded() { }
    public virtual void BeforeSplashScreen() { }
    public virtual void BeforeSceneLoad() { }

    /// <summary>The end of the stage before, in a frame of its own.</summary>
    public virtual void DefineScenes() { }

    public virtual void AfterSceneLoad() { }
}
