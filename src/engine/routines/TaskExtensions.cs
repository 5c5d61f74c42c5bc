namespace Lexiglade.Engine;

/// <summary>What the game does with tasks besides awaiting them.</summary>
public static class TaskExtensions
{
    /// <summary>Lets a task run on its own. An error is logged; being cancelled is none.</summary>
    public static async void Forget(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Waits for a task, but no longer than so many seconds of frames. False when the time ran out; the task goes on.</summary>
    public static async Task<bool> Within(this Task task, double seconds)
    {
        using var timeOut = Wait.TimeOut(seconds);
        try
        {
            await task.WaitAsync(timeOut.Token);
            return true;
        }
        catch (OperationCanceledException) when (timeOut.IsCancellationRequested)
        {
            return false;
        }
    }

    /// <summary>The result of a task that has ended, for a routine that waited for it. Unlike <c>Result</c> it never blocks.</summary>
    public static T Outcome<T>(this Task<T> task) =>
        task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("The task has not ended yet.");
}
