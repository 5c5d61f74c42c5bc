using System.Collections;

namespace Tasks;

/// <summary>Several routines as one, which takes one step of one of them a frame. It is filled, and then run once.</summary>
/// <remarks>It follows a routine into the steps that this yields (<see cref="Wait.For"/>). Seconds and conditions last one step.</remarks>
public abstract class Tasks : IEnumerable<Wait>
{
    public bool isRunning { get; protected set; }
    public int registeredTasks => registeredEnumerators.Count;

    protected List<IEnumerator<Wait>> registeredEnumerators { get; } = [];

    public void Add(ITask task) => Add(new EnumerableTask(task ?? throw new ArgumentNullException(nameof(task))));
    public void Add(IEnumerator<Wait> routine) => registeredEnumerators.Add(routine ?? throw new ArgumentNullException(nameof(routine)));

    public void Add(IEnumerable<Wait> sequence)
    {
        ArgumentNullException.ThrowIfNull(sequence);
        if (sequence is Tasks { registeredTasks: 0 })
            Log.Error("Avoid to Register zero size tasks");

        Add(sequence.GetEnumerator());
    }

    public abstract IEnumerator<Wait> GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The steps that are to come between a routine's wait and its next step, if any.</summary>
    protected virtual IEnumerator<Wait>? StepsOf(Wait wait) => wait.Steps;

    /// <summary>Advances the innermost routine of a stack.</summary>
    protected void Step(Stack<IEnumerator<Wait>> stack)
    {
        var top = stack.Peek();
        if (!top.MoveNext())
            stack.Pop();
        else if (top is not SerialTasks.WWWEnumerator && StepsOf(top.Current) is { } inner && inner != top)
            stack.Push(inner);
    }
}
