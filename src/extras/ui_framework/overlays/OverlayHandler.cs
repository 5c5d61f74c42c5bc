namespace Q7RModule.Quokka;

/// <summary>Base class of an overlay for <see cref="OverlayManager"/>.</summary>
public class OverlayHandler : Component, IHandler
{
    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
}
