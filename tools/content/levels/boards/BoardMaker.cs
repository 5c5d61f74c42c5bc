using Data;
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Makes one level's board from nothing but its own line: sketches many layouts, and fills the best that can be filled.</summary>
internal sealed class BoardMaker(LevelDraft level, BlockedWords blocked)
{
    private const int LayoutsToChooseFrom = 24;
    private const int MostSketches = 4000;

    // Neither the clue nor the order of the words is part of the seed: both can be edited under a begun board.
    private readonly Dice dice =
        new($"{level.Key} {level.Size}/{level.Directions} {string.Join(' ', level.Words.Order(StringComparer.Ordinal))}");

    private string obstacle = "the words do not fit the board";

    /// <summary>None when the level had to be refused.</summary>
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
