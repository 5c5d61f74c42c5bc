using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

/// <summary>Something that a worker thread is reading. Await it, wait for it in a routine, or take its result at once.</summary>
public sealed class Load<T>
{
    private readonly Lazy<T> value;

    internal Load(Func<T> read)
    {
        value = new Lazy<T>(read);
        Task = Workers.Run(() => value.Value);
    }

    public Task<T> Task { get; }
    public bool IsDone => value.IsValueCreated || Task.IsCompleted;

    /// <summary>Blocks until the load has finished.</summary>
    public T Result => value.Value;

    public TaskAwaiter<T> GetAwaiter() => (value.IsValueCreated ? System.Threading.Tasks.Task.FromResult(Result) : Task).GetAwaiter();

    public static implicit operator Wait(Load<T> load) => load.IsDone ? System.Threading.Tasks.Task.CompletedTask : load.Task;
}
