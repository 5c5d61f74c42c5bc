using System.Collections;

namespace Tasks;

/// <summary>A task as a routine: it starts the task, and lasts until that is done.</summary>
public sealed class EnumerableTask(ITask task) : IEnumerable<Wait>
{
    public IEnumerator<Wait> GetEnumerator()
    {
        task.Execute();
        while (!task.isDone)
            yield return Wait.NextFrame;
    }

    public override string? ToString() => task.ToString();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
