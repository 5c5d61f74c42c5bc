namespace Q7RPlatform.Core;

/// <summary>Routines, delays and the way back to the main thread, for code that owns no scene object. All of it outlives scenes.</summary>
public static class TaskManager
{
    /// <summary>With no frames to wait the action runs inside this call.</summary>
    public static void DoNextFrame(Action action, int frames = 1) =>
        StartCoroutine(After(Enumerable.Repeat(Wait.NextFrame, Math.Max(0, frames)), action));

    /// <summary>For a load stage: the first picture is drawn at the end of the first frame.</summary>
    public static void DoAfterFirstPicture(Action action) => DoNextFrame(action, frames: 2);

    /// <summary>Counts game time.</summary>
    public static void DoSecondsAfter(Action action, float seconds) => StartCoroutine(After([Wait.Seconds(seconds)], action));

    public static Routine? StartCoroutine(IEnumerator<Wait> routine) => TaskRunner.Instance.Run(routine);

    /// <summary>At once on the main thread; from any other, in the next frame.</summary>
    public static void ExecuteOnMainThread(Action? action) => TaskRunner.Instance.ExecuteOnMainThread(action);

    private static IEnumerator<Wait> After(IEnumerable<Wait> waits, Action action)
    {
        foreach (var wait in waits)
            yield return wait;

        action();
    }
}
