namespace Lexiglade.Devtools;

/// <summary>The row of the pad's tabs. They share its width, and at most one of them is on.</summary>
public sealed class CheatPadTabGroup : Component
{
    private readonly List<CheatPadTabView> tabs = [];

    internal void Join(CheatPadTabView tab)
    {
        tabs.Add(tab);
        Arrange();
    }

    internal void Leave(CheatPadTabView tab)
    {
        tabs.Remove(tab);
        Arrange();
        if (tab.toggle.IsOn)
            tabs.FirstOrDefault()?.toggle.IsOn = true;
    }

    internal void SwitchOffAllBut(CheatPadTabView open)
    {
        foreach (var tab in tabs.Where(tab => tab != open))
            tab.toggle.IsOn = false;
    }

    private void Arrange()
    {
        float each = Owner.Size.X / tabs.Count;
        foreach (var (i, tab) in tabs.Index())
            tab.Place((i - (tabs.Count - 1) / 2f) * each, each);
    }
}
