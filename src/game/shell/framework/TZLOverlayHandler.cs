namespace Tessel;

/// <summary>The base of what <see cref="TZLOverlayManager"/> shows. Its object carries a canvas with an order of its own.</summary>
public class TZLOverlayHandler : Component, IHandler
{
    public Canvas OverlayCanvas => field ??= Owner.GetOrAdd<Canvas>();
    public bool IsActive => Owner.Active;

    public void Show() => Owner.Active = true;
    public void Hide() => Owner.Active = false;

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
}
