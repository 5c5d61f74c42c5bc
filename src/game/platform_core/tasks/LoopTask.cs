namespace Q7RPlatform.Core;

/// <summary>Runs, once a frame, what other threads have left for the main thread.</summary>
public sealed class LoopTask : Component
{
    private readonly Queue<Action?> executeOnMainThreadQueue = new();
    private readonly List<IEnumerator<Wait>> managed = [];

    /// <summary>Holds the managed routines only.</summary>
    public bool paused { get; set; }

    /// <summary>Takes one step of the routine in every frame, whatever it waits for.</summary>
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

        // Posted work wakes a host that sleeps over a still picture.
        Run.Post(static () => { });
    }

    protected override void OnUpdate()
    {
        Drain();
        if (!paused)
            managed.RemoveAll(static routine => !routine.MoveNext());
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
