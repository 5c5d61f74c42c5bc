using System.Collections.Concurrent;

namespace Lexiglade.Engine;

/// <summary>The synchronisation context of a run: posted work and the code behind an await run on its main thread, in a frame.</summary>
internal sealed class MainThread(Action? wake) : SynchronizationContext
{
    /// <summary>After this many rounds of continuations the rest waits, so that endless yields cannot freeze the frame.</summary>
    private const int LongestChain = 64;

    private readonly ConcurrentQueue<Work> posted = new();
    private readonly Queue<Work> resumed = new();
    private SynchronizationContext? outer;
    private volatile int threadId;
    private volatile bool ended;

    private readonly record struct Work(SendOrPostCallback Callback, object? State);

    public int ThreadId => threadId;
    public bool IsCallingThread => Environment.CurrentManagedThreadId == threadId;

    public void Enter()
    {
        if (ended)
            return;

        threadId = Environment.CurrentManagedThreadId;
        if (Current == this)
            return;

        outer = Current is MainThread other ? other.outer : Current;
        SetSynchronizationContext(this);
    }

    public void Leave()
    {
        ended = true;
        posted.Clear();
        resumed.Clear();
        if (Current == this)
            SetSynchronizationContext(outer);
    }

    public void Post(Action work) => Enqueue(new Work(static action => ((Action)action!)(), work));

    // A task that ends resumes its first waiter directly and posts the others. They must still run in the same frame.
    public override void Post(SendOrPostCallback callback, object? state)
    {
        if (IsCallingThread && !ended)
            resumed.Enqueue(new Work(callback, state));
        else
            Enqueue(new Work(callback, state));
    }

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (!IsCallingThread)
            throw new NotSupportedException("No thread may wait for the main thread: post the work instead.");

        callback(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs the work that was posted so far. Work that this posts in turn waits for the next frame.</summary>
    public void RunPosted()
    {
        Settle();
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var work); left--)
            Execute(work);

        Settle();
    }

    /// <summary>Runs the continuations of tasks that have ended on the main thread.</summary>
    public void Settle()
    {
        for (int round = 0; round < LongestChain && resumed.Count > 0; round++)
        {
            for (int left = resumed.Count; left > 0 && resumed.TryDequeue(out var work); left--)
                Execute(work);
        }
    }

    private void Enqueue(Work work)
    {
        if (ended)
            return;

        posted.Enqueue(work);
        wake?.Invoke();
    }

    private static void Execute(Work work) => Log.Guard(static w => w.Callback(w.State), work);
}
