/*
 * Pairs the names of the puzzle's page and popup with their layout methods, anew at each read.
 */
using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

/// <summary>The puzzle screen and its popups.</summary>
public static class PuzzleScreens
{
    public static Screens All => new()
    {
        Pages = [new(nameof(PlayPage), PlayPage.Layout)],
        Popups =
        [
            new(nameof(DictionaryPopup), DictionaryPopup.Layout),
        ],
    };
}
