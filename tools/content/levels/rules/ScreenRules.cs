using Lexiglade.Puzzle;
using SkiaSharp;

namespace Lexiglade.Content.Levels;

/// <summary>Checks that names, clues, answers and passages fit the screen in the game's own fonts. Widths are in layout units.</summary>
internal static class ScreenRules
{
    private const float PassageSize = 25;

    /// <summary>The narrowest sheet that shows a passage, the popup after a daily puzzle, less a margin on each side.</summary>
    private const float PassageWidth = 576;

    /// <summary>A long clue shrinks to fit its tag, but no text of the game is smaller than this.</summary>
    private const float SmallestClueSize = 18;
    private const float ClueWidth = 420;

    /// <summary>The letter on an answer's tile at scale 1, and the least that a crowded list may shrink it to.</summary>
    private const float TileLetterSize = 25, SmallestTileLetterSize = 17;

    public static void Check(GameDraft draft)
    {
        using var bold = LoadFont("OpenSans-Bold.ttf", PassageSize);
        using var extraBold = LoadFont("OpenSans-ExtraBold.ttf", SmallestClueSize);
        foreach (var pack in draft.Packs)
            CheckText(pack.Top, pack.Name, bold, PassageWidth);

        foreach (var level in draft.Levels)
        {
            CheckText(level.Line, level.Clue, extraBold, ClueWidth);
            CheckText(level.Line, level.Title ?? "", bold, PassageWidth);
            foreach (var line in level.Passage)
                CheckText(line, line.Text.Replace("*", ""), bold, PassageWidth);
        }

        // Daily puzzles and events lay their answers into a passage or a picture, at a size of their own.
        foreach (var level in draft.ChapterLevels)
            CheckTiles(level);
    }

    private static void CheckTiles(LevelDraft level)
    {
        float size = TileLetterSize * new AnswerRows(level.Words).ShownScale;
        level.Line.Require(
            size >= SmallestTileLetterSize,
            $"the answers' tiles are too small to read: letters of {size:0.0}, at least {SmallestTileLetterSize} (fewer or shorter words)");
    }

    private static void CheckText(SourceLine line, string text, SKFont font, float room)
    {
        float width = font.MeasureText(text);
        line.Require(text == "" || font.ContainsGlyphs(text), $"the font cannot draw all of \"{text}\"");
        line.Require(!text.Contains('<'), "the game would take < for the start of a tag");
        line.Require(width <= room, $"\"{text}\" is {width:0} wide on the screen, at most {room}");
    }

    private static SKFont LoadFont(string name, float size)
    {
        using var face = SKTypeface.FromStream(typeof(ScreenRules).Assembly.GetManifestResourceStream(name));

        // Without hinting, widths are the same on every system.
        return new SKFont(face, size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    }
}
