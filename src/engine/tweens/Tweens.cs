using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Finds playing tweens by their target or their id, and makes those that belong to no object.</summary>
/// <remarks>A step of a sequence is not found on its own: give the sequence the target or the id.</remarks>
public static class Tweens
{
    public static void Kill(object targetOrId)
    {
        foreach (var tween in Find(targetOrId))
            tween.Kill();
    }

    public static void Complete(object targetOrId)
    {
        foreach (var tween in Find(targetOrId))
            tween.Complete();
    }

    /// <summary>Jumps to the end of every tween in the run, without callbacks. Call this just before all targets are destroyed.</summary>
    public static void CompleteAllSilently()
    {
        foreach (var tween in Run.State<TweenRunner>().Find(Run.Current, static (_, _) => true))
        {
            tween.Completed = null;
            tween.Complete();
        }
    }

    public static bool IsPlaying(object targetOrId) => Find(targetOrId).Length > 0;

    /// <summary>Stops all tweens of this object and its components, even steps of a sequence. For objects that go back to a pool.</summary>
    public static void KillTweens(this SceneObject thing)
    {
        bool Moves(Tween tween) => tween.Target == thing || (tween.Target is Component part && part.Owner == thing);

        foreach (var tween in Run.State<TweenRunner>().Find(thing, static (_, _) => true))
        {
            if (Moves(tween))
                tween.Kill();

            foreach (var step in (tween as Sequence)?.Leaves().Where(Moves) ?? [])
                step.Mute();
        }
    }

    /// <summary>Tweens any number. A new tween with the same target and <paramref name="property"/> replaces the old one.</summary>
    public static ValueTween Float(object? target, Func<float> get, Action<float> set, float to, double seconds, string? property = null) =>
        new(target, new LooseNumber(property, get, set), Axes.All, new Vector4(to), seconds);

    /// <summary>Counts from one number to another, and passes each step to <paramref name="set"/>.</summary>
    public static ValueTween Float(object? target, float from, float to, double seconds, Action<float> set) =>
        new(target, new ReportedNumber(from, set), Axes.All, new Vector4(to), seconds);

    /// <summary>Calls an action after this many seconds, even if its target is hidden by then. Kill the result to cancel that.</summary>
    public static Sequence After(double seconds, Action action, object? target = null) =>
        new Sequence(target).Wait(seconds).OnComplete(action);

    private static Tween[] Find(object key) =>
        Run.State<TweenRunner>().Find(key, static (tween, key) => tween.Target == key || key.Equals(tween.Key));
}
