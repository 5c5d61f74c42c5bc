using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

/// <summary>A board and a list of answers of their own in the running game, for levels that the content does not have.</summary>
internal sealed class Table : IDisposable
{
    public Table()
    {
        Game = Game.StartReturning();
        Page = Canvas.Create("Table", order: 1000).Owner;
        (Board, Answers) = (PlayBoard.Build(Page), AnswerBoard.Build(Page));
        RoreZururo.gameMode = GAME_MODE.NORMAL;
    }

    public Game Game { get; }
    public SceneObject Page { get; }
    public PlayBoard Board { get; }
    public AnswerBoard Answers { get; }

    /// <summary>The alphabet from the lower left corner on. Each answer reads from left to right, or backwards.</summary>
    public static Data.Level Alphabet(int size, params string[] answers)
    {
        string board = string.Concat(Enumerable.Range(0, size * size).Select(i => (char)('a' + i % 26)));
        bool Forwards(string answer) => board.Contains(answer, StringComparison.Ordinal);
        string AsLaid(string answer) => Forwards(answer) ? answer : RoreZururo.Reverse(answer);
        return new Data.Level
        {
            size = size,
            board = board,
            answers = answers,
            info = [.. answers.Select(answer => Forwards(answer) ? "2,O" : "2,R")],
            indices = [.. answers.Select(answer => board.IndexOf(AsLaid(answer), StringComparison.Ordinal))],
        };
    }

    public Table Lay(Data.Level level)
    {
        Board.Init();
        Answers.Init();
        Board.SetBoard(level, 1, 0, 0);
        if (level.daily is { Length: > 0 } passage)
            Answers.SetDailyBoard(level.clue, passage, level.answers);
        else
            Answers.SetNormalBoard(level.clue, level.answers);

        return this;
    }

    /// <summary>Moves the pointer to a place that is counted in cells, and returns what is selected then.</summary>
    public string PointAt(float x, float y)
    {
        Board.FollowPointer(Board.ScreenPointOf(Point.Empty) + new Vector2(x, y) * LetterBlock.Pitch);
        return Board.GetSelectedWord();
    }

    public void Dispose() => Game.Dispose();
}
