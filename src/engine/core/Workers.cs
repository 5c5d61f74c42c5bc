namespace Lexiglade.Engine;

/// <summary>Runs short jobs on worker threads: reading, decoding, drawing ahead.</summary>
/// <remarks>A headless host waits for these jobs between two frames, so that a script has the same result on any machine.</remarks>
public static class Workers
{
    private sealed class State
    {
        public readonly HashSet<Task> Busy = [];
    }

    public static Task Run(Action work) => Run(work, TaskCreationOptions.None);
    public static Task<T> Run<T>(Func<T> work) => Run(work, TaskCreationOptions.None);

    /// <summary>Runs work that mostly sleeps, on a thread of its own, so that it does not block a worker thread.</summary>
    public static Task RunSlowly(Action work) => Run(work, TaskCreationOptions.LongRunning);

    private static Task Run(Action work, TaskCreationOptions options) => Run(() =>
    {
        work();
        return true;
    }, options);

    private static Task<T> Run<T>(Func<T> work, TaskCreationOptions options)
    {
        var busy = Engine.Run.State<State>().Busy;
        var result = new TaskCompletionSource<T>();
        var worker = new Task(() =>
        {
            try
            {
                result.SetResult(work());
            }
            catch (Exception error)
            {
                result.SetException(error);
            }
        }, options);

        lock (busy)
        {
            busy.RemoveWhere(static task => task.IsCompleted);
            busy.Add(worker);
        }

        worker.Start(TaskScheduler.Default);
        return result.Task;
    }

    /// <summary>Blocks until all work has ended and its waiters are posted to the main thread.</summary>
    public static void Finish()
    {
        var busy = Engine.Run.State<State>().Busy;

        // A wait without a limit would run work that has not begun yet on this thread.
        while (Next() is { } worker)
            worker.Wait(TimeSpan.FromMinutes(1));

        Task? Next()
        {
            lock (busy)
            {
                busy.RemoveWhere(static task => task.IsCompleted);
                return busy.Count == 0 ? null : busy.First();
            }
        }
    }
}
