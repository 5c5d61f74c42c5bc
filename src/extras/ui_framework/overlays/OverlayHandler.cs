namespace Q7RModule.Quokka;

/// <summary>The base of what <see cref="OverlayManager"/> shows.</summary>
public class OverlayHandler : Component, IHandler
{
    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
}
