namespace Lexiglade.Engine;

/// <summary>A few threads that help the main thread to paint the tiles of a frame, and sleep in between.</summary>
internal sealed class Crew : IDisposable
{
    /// <summary>Fewer tasks than this are not worth waking one more thread.</summary>
    private const int TasksPerThread = 24;

    private readonly SemaphoreSlim go = new(0), done = new(0);
    private Action<int, int>? job;
    private Exception? failure;
    private int started, next, tasks;

    /// <summary>The number of threads, including the caller's.</summary>
    public int Size { get; } = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    /// <summary>Calls the job for every task, with the indexes of thread and task. Returns an error if one was thrown.</summary>
    public Exception? Share(Action<int, int> work, int count)
    {
        (job, tasks, next, failure) = (work, count, -1, null);
        int called = Math.Min(Size, (count + TasksPerThread - 1) / TasksPerThread) - 1;
        while (started < called)
            new Thread(Serve) { IsBackground = true, Name = "Painter" }.UnsafeStart(++started);

        if (called > 0)
            go.Release(called);

        Work(0);

        // On a busy machine, a thread may not have woken yet. Its call is then taken back instead of waited for.
        for (int i = 0; i < called; i++)
        {
            if (!go.Wait(0))
                done.Wait();
        }

        return failure;
    }

    public void Dispose()
    {
        job = null;
        go.Release(Size);
    }

    private void Serve(object? who)
    {
        for (go.Wait(); job != null; go.Wait())
        {
            Work((int)who!);
            done.Release();
        }
    }

    private void Work(int who)
    {
        for (int task; (task = Interlocked.Increment(ref next)) < tasks;)
        {
            try
            {
                job!(who, task);
            }
            catch (Exception error)
            {
                failure = error;
            }
        }
    }
}
