namespace Lexiglade.Engine;

/// <summary>Ways to use a task besides awaiting it.</summary>
public static class TaskExtensions
{
    /// <summary>Lets a task run on its own. An error is logged, but not a cancellation.</summary>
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

    /// <summary>
    /// Waits for a task, but at most this many seconds, not counting time in the background. Returns false if the time is over, and the
    /// task goes on.
    /// </summary>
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

    /// <summary>Returns the result of a task that has ended, for a routine that waited for it. Never blocks.</summary>
    public static T Outcome<T>(this Task<T> task) =>
        task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("The task has not ended yet.");
}
