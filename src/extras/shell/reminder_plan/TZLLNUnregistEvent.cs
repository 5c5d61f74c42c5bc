namespace Tessel;

/// <summary>The event after which the listeners must cancel all scheduled reminders.</summary>
public sealed class TZLLNUnregistEvent
{
    private Action? listeners;

    public void AddListener(Action listener) => listeners += listener;
    public void RemoveListener(Action listener) => listeners -= listener;
    public void Invoke() => listeners?.Invoke();
}
