/*
 * Keeps at most one load in progress and takes it one step further per call between frames. Once
 * the load yields its built but dormant scene, the old roots are destroyed, the new scene comes
 * alive, and listeners hear of it before awaiters continue.
 */
namespace Lexiglade.Engine;

/// <summary>Replaces the open scene with the new one between two frames.</summary>
internal sealed class SceneLoader
{
    private SceneLoad? coming;

    public Dictionary<string, Action<SceneObject>[]> Layouts { get; } = [];
    public Listeners Changed { get; } = new();
    public SceneObject? Current { get; private set; }

    public SceneLoad Begin(string name, bool atOnce, bool held)
    {
        var layouts = Layouts.GetValueOrDefault(name);
        var load = new SceneLoad(name, layouts ?? [], atOnce) { Held = held };
        // An unknown name gives a load that is finished already, and leaves one in progress
        // untouched.
        if (layouts == null)
        {
            Log.Error($"There is no scene named '{name}'.");
            load.Finish();
            return load;
        }

        (var overtaken, coming) = (coming, load);
        // Runs after the swap, since the hooks and awaiters that this sets off may call Begin
        // themselves.
        overtaken?.Abandon();
        Run.WakeIn(0);
        return load;
    }

    /// <summary>Opens the first scene. Objects that the load stages have made before stay.</summary>
    public void OpenFirst(string name)
    {
        Begin(name, atOnce: true, held: false);
        Advance(clear: false);
    }

    public void BetweenFrames() => Advance(clear: true);

    private void Advance(bool clear)
    {
        if (coming is not { } load)
            return;

        Run.WakeIn(0);
        // A layout run by the step may begin another load, which abandons this one and destroys
        // its root.
        if (load.Step() is not { } scene || coming != load)
            return;

        // Cleared before any hook runs, so that a load begun by a hook is kept.
        coming = null;
        if (clear)
            DestroyAllBut(scene);

        Current = scene;
        scene.ComeAlive();
        Changed.Raise();
        load.Finish();
    }

    private static void DestroyAllBut(SceneObject scene)
    {
        // Copied, because Destroy takes the root out of this list.
        foreach (var root in Run.Current.Tree.Roots.ToArray())
        {
            if (root != scene && !root.SurvivesScenes)
                root.Destroy();
        }
    }
}
