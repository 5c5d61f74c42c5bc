namespace Q7RPlatform.Core;

/// <summary>
/// Runs routines and delayed actions for code that is not a component, and brings other threads' work to the main thread. Outlives scenes.
/// </summary>
public static class TaskManager
{
    /// <summary>Runs the action after this many frames, or inside this call if <paramref name="frames"/> is 0.</summary>
    public static void DoNextFrame(Action action, int frames = 1) =>
        StartCoroutine(After(Enumerable.Repeat(Wait.NextFrame, Math.Max(0, frames)), action));

    /// <summary>For actions that may wait during the start. The first picture is drawn at the end of the first frame.</summary>
    public static void DoAfterFirstPicture(Action action) => DoNextFrame(action, frames: 2);

    /// <summary>Counts game time.</summary>
    public static void DoSecondsAfter(Action action, float seconds) => StartCoroutine(After([Wait.Seconds(seconds)], action));

    public static Routine? StartCoroutine(IEnumerator<Wait> routine) => TaskRunner.Instance.Run(routine);

    /// <summary>Runs the action at once if this is the main thread, and otherwise in the next frame.</summary>
    public static void ExecuteOnMainThread(Action? action) => TaskRunner.Instance.ExecuteOnMainThread(action);

    private static IEnumerator<Wait> After(IEnumerable<Wait> waits, Action action)
    {
        foreach (var wait in waits)
            yield return wait;

        action();
    }
}
