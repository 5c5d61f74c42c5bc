using Lexiglade.Shell;

namespace Lexiglade.Devtools;

/// <summary>The pages that only testers can open.</summary>
public static class DevtoolScreens
{
    public static Screens All => new() { RarePages = [new(nameof(EditorPage), EditorPage.Layout)] };
}
