using Data;
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Makes a level's board from its line alone. Tries many layouts, and fills the best one that can be filled.</summary>
internal sealed class BoardMaker(LevelDraft level, BlockedWords blocked)
{
    private const int LayoutsToChooseFrom = 24;
    private const int MostSketches = 4000;

    // The clue and the order of the words are not part of the seed. So an author can change both without changing the board.
    private readonly Dice dice =
        new($"{level.Key} {level.Size}/{level.Directions} {string.Join(' ', level.Words.Order(StringComparer.Ordinal))}");

    private string obstacle = "the words do not fit the board";

    /// <summary>Returns null if no board is possible, and reports that as an error.</summary>
    public Level? Make()
    {
        var layouts = Enumerable.Range(0, MostSketches).Select(_ => WordLayout.Sketch(level, dice)).OfType<BoardBuilder>();
        foreach (var choice in layouts.Chunk(LayoutsToChooseFrom))
        {
            if (choice.OrderByDescending(LayoutScore.Of).FirstOrDefault(TryFinish) is { } best)
                return best.ToLevel();
        }

        level.Line.Refuse(obstacle);
        return null;
    }

    private bool TryFinish(BoardBuilder board)
    {
        if (board.Words.FirstOrDefault(word => board.FindRuns(word.Answer).Count > 1) is { } doubled)
            obstacle = $"{doubled.Answer} can be read in more than one place";
        else if (blocked.RunsOn(board).Any())
            obstacle = "the answers' letters spell a blocked word";
        else
            return new Fillers(board, blocked, dice).TryFill();

        return false;
    }
}
