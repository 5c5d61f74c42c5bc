namespace Q7RPlatform.Covey.UI;

/// <summary>An event of a screen, to which the screen's layout adds the listeners.</summary>
public sealed class CustomEngineEvent
{
    private Action? listeners;

    public void AddListener(Action listener) => listeners += listener;
    public void RemoveListener(Action listener) => listeners -= listener;
    public void Invoke() => listeners?.Invoke();
}
