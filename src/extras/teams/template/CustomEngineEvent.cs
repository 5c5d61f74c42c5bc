namespace Q7RPlatform.Covey.UI;

/// <summary>Something that happens on a screen, which its layout wires to any number of listeners.</summary>
public sealed class CustomEngineEvent
{
    private Action? listeners;

    public void AddListener(Action listener) => listeners += listener;
    public void RemoveListener(Action listener) => listeners -= listener;
    public void Invoke() => listeners?.Invoke();
}
