namespace Lexiglade.Engine;

/// <summary>The scenes of the program. One is open at a time; it is a top object that carries the scene's name.</summary>
public static class Scenes
{
    /// <summary>Raised when a scene has come alive.</summary>
    public static event Action Changed
    {
        add => Loader.Changed.Add(value);
        remove => Loader.Changed.Remove(value);
    }

    /// <summary>The top object of the open scene.</summary>
    public static SceneObject? Current => Loader.Current;

    private static SceneLoader Loader => Run.State<SceneLoader>();

    /// <summary>A scene that is loaded later builds one of its layouts a frame: cut a large one into several.</summary>
    public static void Define(string name, params Action<SceneObject>[] layouts) => Loader.Layouts[name] = layouts;

    /// <summary>Changes the scene before the next frame.</summary>
    public static SceneLoad Load(string name) => Loader.Begin(name, atOnce: true, held: false);

    /// <summary>Builds the scene over the next frames, unseen; a held one then waits until it is let go.</summary>
    public static SceneLoad LoadLater(string name, bool held = false) => Loader.Begin(name, atOnce: false, held);
}
