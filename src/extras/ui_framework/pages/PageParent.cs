namespace Q7RModule.Quokka;

/// <summary>Hides the pages below it, and keeps them registered for as long as it lives.</summary>
public sealed class PageParent : Component
{
    private readonly List<string> registered = [];

    protected override void OnCreated()
    {
        foreach (var page in Owner.GetAllBelow<PageHandler>(includeInactive: true).ToArray())
        {
            page.Hide();
            PageManager.Add(page.Name, page);
            registered.Add(page.Name);
        }
    }

    protected override void OnDestroyed() => registered.ForEach(PageManager.Remove);
}
