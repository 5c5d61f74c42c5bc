namespace Tessel;

/// <summary>Hands a planned reminder to whoever schedules it: key, title, text and local time.</summary>
public sealed class TZLLNRegistEvent
{
    private Action<string, string, string, DateTime>? listeners;

    public void AddListener(Action<string, string, string, DateTime> listener) => listeners += listener;
    public void RemoveListener(Action<string, string, string, DateTime> listener) => listeners -= listener;
    public void Invoke(string key, string title, string description, DateTime when) => listeners?.Invoke(key, title, description, when);
}
