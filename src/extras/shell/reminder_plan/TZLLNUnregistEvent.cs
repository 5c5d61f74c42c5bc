namespace Tessel;

/// <summary>Tells whoever has scheduled reminders to take them back.</summary>
public sealed class TZLLNUnregistEvent
{
    private Action? listeners;

    public void AddListener(Action listener) => listeners += listener;
    public void RemoveListener(Action listener) => listeners -= listener;
    public void Invoke() => listeners?.Invoke();
}
