namespace Tasks;

/// <summary>A piece of work that is started once, and raises an event when it is done.</summary>
public interface ITask
{
    event Action? onComplete;

    bool isDone { get; }

    void Execute();
}
