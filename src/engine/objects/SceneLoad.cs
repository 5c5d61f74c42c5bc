using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoad
{
    /// <summary>The progress of a scene that is built, but not open yet.</summary>
    public const float Ready = .9f;

    private readonly TaskCompletionSource finished = new();
    private readonly string name;
    private readonly Action<SceneObject>[] layouts;
    private readonly bool atOnce;
    private SceneObject? root;
    private int built;

    internal SceneLoad(string name, Action<SceneObject>[] layouts, bool atOnce) =>
        (this.name, this.layouts, this.atOnce) = (name, layouts, atOnce);

    /// <summary>While true, the old scene stays open.</summary>
    public bool Held
    {
        get;
        set
        {
            field = value;
            if (!value)
                Run.Hurry();
        }
    }

    public float Progress { get; private set; }

    /// <summary>Ends when the scene is open, or when another load took this one's place.</summary>
    public Task Finished => finished.Task;

    public TaskAwaiter GetAwaiter() => Finished.GetAwaiter();

    public static implicit operator Wait(SceneLoad load) => load.Finished;

    /// <summary>Builds the next part of the scene. Returns the scene when it can be opened, and null before that.</summary>
    internal SceneObject? Step()
    {
        root ??= SceneObject.CreateDormant(name, null);
        bool wasReady = built == layouts.Length;
        for (int end = atOnce ? layouts.Length : Math.Min(built + 1, layouts.Length); built < end; built++)
            Log.Guard(layouts[built], root);

        Progress = built == layouts.Length ? Ready : Ready * built / layouts.Length;
        return !Held && (atOnce || wasReady) ? root : null;
    }

    internal void Finish()
    {
        Progress = 1;
        finished.TrySetResult();
    }

    internal void Abandon()
    {
        root?.Destroy();
        Finish();
    }
}
