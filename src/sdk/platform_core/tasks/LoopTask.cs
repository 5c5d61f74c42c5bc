namespace Q7RPlatform.Core;

/// <summary>Runs, in each frame, the actions that other threads have queued for the main thread.</summary>
public sealed class LoopTask : Component
{
    private const double ManagedStepSeconds = .02;

    private readonly Queue<Action?> executeOnMainThreadQueue = new();
    private readonly List<IEnumerator<Wait>> managed = [];
    private double unsteppedSeconds;

    /// <summary>Pauses the routines of <see cref="StartCoroutineManaged"/>. Queued actions still run.</summary>
    public bool paused { get; set; }

    /// <summary>Steps the routine every 0.02 seconds of game time, whatever it yields and however long a frame takes.</summary>
    public void StartCoroutineManaged(IEnumerator<Wait> routine) => managed.Add(routine);

    public void ExecuteOnMainThread(Action? action)
    {
        if (Debugger.IsMainThread)
        {
            action?.Invoke();
            return;
        }

        lock (executeOnMainThreadQueue)
        {
            executeOnMainThreadQueue.Enqueue(action);
            Debugger.Verbose($"LoopTask.ExecuteOnMainThread Registered: {executeOnMainThreadQueue.Count}");
        }

        // The main loop sleeps while the picture stands still. An empty post wakes it.
        Run.Post(static () => { });
    }

    protected override void OnUpdate()
    {
        Drain();
        if (paused || managed.Count == 0)
            return;

        for (unsteppedSeconds += Run.Clock.Delta; unsteppedSeconds >= ManagedStepSeconds; unsteppedSeconds -= ManagedStepSeconds)
            StepManaged();

        Run.WakeIn(ManagedStepSeconds);
    }

    /// <summary>Goes over a copy, because a routine may start another.</summary>
    private void StepManaged()
    {
        foreach (var routine in managed.ToArray())
        {
            if (!routine.MoveNext())
                managed.Remove(routine);
        }
    }

    private void Drain()
    {
        lock (executeOnMainThreadQueue)
        {
            while (executeOnMainThreadQueue.Count > 0)
            {
                Debugger.Verbose($"LoopTask.Update Trying Action: {executeOnMainThreadQueue.Count}");
                try
                {
                    executeOnMainThreadQueue.Dequeue()?.Invoke();
                }
                catch (Exception error)
                {
                    Debugger.Error($"LoopTask.Update Exception: {error}");
                }
            }
        }
    }
}
