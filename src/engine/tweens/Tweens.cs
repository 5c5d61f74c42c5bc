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

    /// <summary>Every tween of the run jumps to its end, and no callback runs: for when all that they belong to is about to go.</summary>
    public static void CompleteAllSilently()
    {
        foreach (var tween in Run.State<TweenRunner>().Find(Run.Current, static (_, _) => true))
        {
            tween.Completed = null;
            tween.Complete();
        }
    }

    public static bool IsPlaying(object targetOrId) => Find(targetOrId).Length > 0;

    /// <summary>
    /// Nothing moves this object or its components any more, not even a step of a sequence: for what goes back to a pool.
    /// </summary>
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

    /// <summary>Tweens any number. Two with the same target and <paramref name="property"/> take over from each other.</summary>
    public static ValueTween Float(object? target, Func<float> get, Action<float> set, float to, double seconds, string? property = null) =>
        new(target, new LooseNumber(property, get, set), Axes.All, new Vector4(to), seconds);

    /// <summary>Counts from one number to another and tells each step.</summary>
    public static ValueTween Float(object? target, float from, float to, double seconds, Action<float> set) =>
        new(target, new ToldNumber(from, set), Axes.All, new Vector4(to), seconds);

    /// <summary>A call after so many seconds that can be killed, and that comes even when its target is hidden by then.</summary>
    public static Sequence After(double seconds, Action action, object? target = null) =>
        new Sequence(target).Wait(seconds).OnComplete(action);

    private static Tween[] Find(object key) =>
        Run.State<TweenRunner>().Find(key, static (tween, key) => tween.Target == key || key.Equals(tween.Key));
}
