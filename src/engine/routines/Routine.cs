using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

/// <summary>Steps that run over several frames. They belong to an object, and end when it is hidden or destroyed.</summary>
public sealed class Routine
{
    private readonly SceneObject owner;
    private readonly Stack<IEnumerator<Wait>> steps = new();
    private TaskCompletionSource? finished;
    private bool stepping;

    internal Routine(SceneObject owner, Component? startedBy, IEnumerator<Wait> first)
    {
        this.owner = owner;
        StartedBy = startedBy;
        steps.Push(first);
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Completes when the routine has ended, failed or been stopped.</summary>
    public Task Finished => IsRunning || stepping ? (finished ??= new TaskCompletionSource()).Task : Task.CompletedTask;

    internal BegunWait BegunWait { get; private set; }
    internal Component? StartedBy { get; }

    /// <summary>Stops the routine. A step that is running still finishes, and then its <c>finally</c> blocks run.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;

        IsRunning = false;
        if (!stepping)
            Finish();
    }

    public TaskAwaiter GetAwaiter() => Finished.GetAwaiter();

    public static implicit operator Wait(Routine routine) => routine.Finished;

    /// <summary>Runs the steps up to the next wait that is not over yet.</summary>
    internal void Resume()
    {
        if (!IsRunning)
            return;

        stepping = true;
        try
        {
            while (IsRunning && owner.IsShown && StartedBy is not { IsDestroyed: true } && steps.TryPeek(out var current))
            {
                if (!current.MoveNext())
                    steps.Pop();
                else if (IsRunning && Begin(current.Current) && IsRunning)
                    return;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        finally
        {
            stepping = false;
        }

        IsRunning = false;
        Finish();
    }

    /// <summary>Begins a wait. Returns false if there is nothing to wait for.</summary>
    private bool Begin(Wait wait)
    {
        switch (wait.Subject)
        {
            case IEnumerator<Wait> inner:
                steps.Push(inner);
                return false;
            case Func<bool> condition when condition():
            case Task { IsCompleted: true }:
                return false;
            case Task task:
                task.GetAwaiter().OnCompleted(Resume);
                break;
        }

        BegunWait = new BegunWait(wait, Run.Clock);
        return true;
    }

    private void Finish()
    {
        owner.Forget(this);
        while (steps.TryPop(out var left))
            Log.Guard(left.Dispose);

        finished?.TrySetResult();
    }
}
