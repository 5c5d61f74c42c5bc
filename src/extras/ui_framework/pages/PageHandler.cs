namespace Q7RModule.Quokka;

/// <summary>The base of a page of the SDK's page manager.</summary>
public class PageHandler : Component, IPageHandler
{
    public virtual void Show() => Owner.Active = true;
    public virtual void Hide() => Owner.Active = false;
    public virtual string GetName() => Name;
    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
    public virtual void OnEscape() { }
}
