using System.Collections;

namespace Tasks;

/// <summary>Runs its routines one after another. It also waits for a task that one of them yields, such as a web request.</summary>
public sealed class SerialTasks : Tasks
{
    public event Action? onComplete;

    public override IEnumerator<Wait> GetEnumerator()
    {
        isRunning = true;
        Log.Info($"Serialized Tasks Started, number of tasks: {registeredTasks}");
        while (registeredEnumerators is [var first, ..])
        {
            for (var stack = new Stack<IEnumerator<Wait>>([first]); stack.Count > 0;)
            {
                Step(stack);
                yield return Wait.NextFrame;
            }

            registeredEnumerators.RemoveAt(0);
        }

        isRunning = false;
        Log.Info("All Serialized Tasks Ended");
        onComplete?.Invoke();
    }

    protected override IEnumerator<Wait>? StepsOf(Wait wait) => wait.Work is { } request ? new WWWEnumerator(request) : wait.Steps;

    /// <summary>A routine that lasts as long as a request.</summary>
    public sealed class WWWEnumerator(Task www) : IEnumerator<Wait>
    {
        public Wait Current => www;

        object IEnumerator.Current => Current;

        public bool MoveNext() => !www.IsCompleted;
        public void Reset() { }
        public void Dispose() { }
    }
}
