namespace Tasks;

/// <summary>Runs its routines side by side: they take turns, a frame each.</summary>
public sealed class ParallelTasks : Tasks
{
    public event Action? onComplete;

    public override IEnumerator<Wait> GetEnumerator()
    {
        isRunning = true;
        var turns = new Queue<Stack<IEnumerator<Wait>>>(registeredEnumerators.Select(routine => new Stack<IEnumerator<Wait>>([routine])));
        registeredEnumerators.Clear();
        Log.Info($"Parallel Tasks Started, number of tasks: {turns.Count}");
        while (turns.TryDequeue(out var stack))
        {
            Step(stack);
            if (stack.Count > 0)
                turns.Enqueue(stack);

            yield return Wait.NextFrame;
        }

        Log.Info("All Parallel Tasks Ended");
        isRunning = false;
        onComplete?.Invoke();
    }
}
