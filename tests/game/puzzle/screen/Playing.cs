using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Tests.Puzzle;

/// <summary>What the tests of the puzzle screen do again and again, all through the pointer.</summary>
internal static class Playing
{
    private static readonly string[] Lessons = ["AnswerHint", "BoardHint", "MagicHint", "CoinMode", "BonusWord"];

    public static PlayPage Page => (PlayPage)TZLPageManager.CurrentPage!;
    public static GAME_STATE State => RoreZururo.gameState;
    public static int Coins => Wallet.GetItemCount("coin");
    public static Data.GameData.Record Progress => Root.Data.gameData.record;

    /// <summary>A player who needs no more lessons, in a level whose opening is over.</summary>
    public static Game In(string level, int coins = 1000, bool taught = true, Action? before = null)
    {
        var game = Game.StartReturning(coins: coins, before: () =>
        {
            if (taught)
                SkipLessons();

            before?.Invoke();
        });
        game.Play($"open {level}");
        return game;
    }

    public static void SkipLessons()
    {
        foreach (string lesson in Lessons)
            Preferences.Set($"Tutorial_{lesson}", "Completed");
    }

    /// <summary>The game asks for a rating only where it has a store page and a help desk.</summary>
    public static void AllowRating() => Links.StorePage = "https://store.example/";

    extension(Game game)
    {
        public void KillAndOpen(string level)
        {
            game.Kill();
            game.UntilFirstPage().Play($"open {level}");
        }

        public void FindAll()
        {
            foreach (var word in Page.playBoard.boardWordList.Where(word => !word.isClear).ToList())
                game.Play($"find {word.answer}");
        }

        public void ClearLevel()
        {
            game.FindAll();
            game.Until(() => State == GAME_STATE.RESULT);
        }

        public void GoHome() => game.Play("tap Setting", "wait .4", "tap PlaySettingPopup/Strip/Home", "until MainPage", "wait .6");

        public string Happened(string eventName) => string.Join('\n', game.Events.Take().Where(line => line.StartsWith($"{eventName} ")));
    }

    /// <summary>The script's lines for all swipes on the board that read as bonus words, or else as no word at all.</summary>
    public static string[] Swipes(bool bonusWords, int? letters = null)
    {
        var board = Page.playBoard;
        var cells = from y in Enumerable.Range(0, board.size) from x in Enumerable.Range(0, board.size) select new Point(x, y);
        var swipes =
            from start in cells
            from end in cells
            let way = end - start
            where way != new Point(0, 0) && (way.X == 0 || way.Y == 0 || Math.Abs(way.X) == Math.Abs(way.Y))
            let length = Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) + 1
            where letters == null || length == letters
            let step = new Point(Math.Sign(way.X), Math.Sign(way.Y))
            let word = string.Concat(Enumerable.Range(0, length).Select(i => board[start + step * i].letter))
            where word.Length == length && board.GetBoardWord(word) == null && Vocabulary.IsExtraWord(word, false) == bonusWords
            select (Word: word, Line: $"cells {start.X} {start.Y} {end.X} {end.Y}");
        return [.. swipes.DistinctBy(swipe => swipe.Word).Select(swipe => swipe.Line)];
    }
}
