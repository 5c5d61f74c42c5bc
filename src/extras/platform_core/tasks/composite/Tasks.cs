using System.Collections;

namespace Tasks;

/// <summary>
/// Combines several routines into one, which takes one step of one of them per frame. Add all routines first, and run it once.
/// </summary>
/// <remarks>If a routine yields other steps (<see cref="Wait.For"/>), these run first. Any other wait lasts one step.</remarks>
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

    /// <summary>Returns the steps that must run before the routine's next step, or null.</summary>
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
