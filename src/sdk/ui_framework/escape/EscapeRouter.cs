using Q7RPlatform.Core;

namespace Q7RModule.Quokka;

/// <summary>Passes Escape to the newest listener when the key is released. While there is a listener, nothing else gets the key.</summary>
public abstract class EscapeRouter<T> : SingletonSceneComponent<T> where T : EscapeRouter<T>, new()
{
    /// <summary>The update order: before the game's own popups and pages, which lie beneath.</summary>
    public const int Turn = -110;

    private readonly List<IEscapeListener> listeners = [];
    private int lockCount;
    private bool hasPress;

    protected override int UpdateOrder => Turn;

    public void PushListener(IEscapeListener listener) => listeners.Add(listener);
    public void Insert(int index, IEscapeListener listener) => listeners.Insert(index, listener);
    public void Remove(int index) => listeners.RemoveAt(index);
    public void Remove(IEscapeListener listener) => listeners.RemoveAll(each => each == listener);
    public void ClearListeners() => listeners.Clear();

    public void PopListener()
    {
        if (listeners.Count > 0)
            Remove(listeners.Count - 1);
    }

    public void Lock() => lockCount++;
    public void Unlock() => lockCount--;

    protected override void OnUpdate()
    {
        // Pages react to the press, so use it up at once, although the listener is called only at the release.
        if (Input.BackPressed && Newest() != null)
            hasPress = Input.UseBack();

        if (!hasPress || Input.BackIsDown)
            return;

        hasPress = false;
        if (lockCount < 1)
            Newest()?.OnEscape();
    }

    private IEscapeListener? Newest()
    {
        listeners.RemoveAll(static listener => listener is Component { IsDestroyed: true });
        return listeners.LastOrDefault();
    }
}
