namespace Tessel;

/// <summary>The event for a planned reminder. Its listeners schedule the reminder, by its key, title, text and local time.</summary>
public sealed class TZLLNRegistEvent
{
    private Action<string, string, string, DateTime>? listeners;

    public void AddListener(Action<string, string, string, DateTime> listener) => listeners += listener;
    public void RemoveListener(Action<string, string, string, DateTime> listener) => listeners -= listener;
    public void Invoke(string key, string title, string description, DateTime when) => listeners?.Invoke(key, title, description, when);
}
