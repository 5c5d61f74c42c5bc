using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>The shop's tab on the home page. It has nothing to sell so far.</summary>
public sealed class ShopPage() : GrowingTab("gift", "Opening soon", "Until then, earn coins with\nlevels and bonus words.", "cart")
{
    public void Sort() { }
}
