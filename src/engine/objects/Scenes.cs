namespace Lexiglade.Engine;

/// <summary>The scenes of the program. One is open at a time; it is a top object that carries the scene's name.</summary>
public static class Scenes
{
    /// <summary>Raised when another scene has opened.</summary>
    public static event Action Changed
    {
        add => Loader.Changed.Add(value);
        remove => Loader.Changed.Remove(value);
    }

    /// <summary>The top object of the open scene.</summary>
    public static SceneObject? Current => Loader.Current;

    private static SceneLoader Loader => Run.State<SceneLoader>();

    /// <summary>Defines how to build a scene. <see cref="LoadLater"/> runs one layout in each frame, so split a large one.</summary>
    public static void Define(string name, params Action<SceneObject>[] layouts) => Loader.Layouts[name] = layouts;

    /// <summary>Changes the scene before the next frame.</summary>
    public static SceneLoad Load(string name) => Loader.Begin(name, atOnce: true, held: false);

    /// <summary>
    /// Builds the scene over the next frames, while the old one stays open. A held scene then waits until <see cref="SceneLoad.Held"/> is
    /// false.
    /// </summary>
    public static SceneLoad LoadLater(string name, bool held = false) => Loader.Begin(name, atOnce: false, held);
}
