/*
 * Registers the rush's two popups with their layouts, in a new Screens object per read.
 */
using Lexiglade.Shell;

namespace Lexiglade.Rankings;

/// <summary>The screens of the rush.</summary>
public static class RankingScreens
{
    public static Screens All => new()
    {
        SdkPopups = [new(nameof(RushPopup), RushPopup.Layout), new(nameof(RushJoinPopup), RushJoinPopup.Layout)],
    };
}
