using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Tests.Puzzle;

/// <summary>Helpers for the tests of the puzzle screen. All of them use the pointer.</summary>
internal static class Playing
{
    private static readonly string[] Lessons = ["AnswerHint", "BoardHint", "MagicHint", "CoinMode", "BonusWord"];

    public static PlayPage Page => (PlayPage)TZLPageManager.CurrentPage!;
    public static GAME_STATE State => RoreZururo.gameState;
    public static int Coins => Wallet.GetItemCount("coin");
    public static Data.GameData.Record Progress => Root.Data.gameData.record;

    /// <summary>Returns a game in a level that has finished opening. The player needs no more lessons.</summary>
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

    /// <summary>For the parameter "before": makes the player one who has paid, and who therefore sees no ads.</summary>
    public static void BePayer() => Preferences.Set(Lexiglade.Store.Constants.IS_RICH_KEY, Lexiglade.Store.Constants.YES);

    public static void SkipLessons()
    {
        foreach (string lesson in Lessons)
            Preferences.Set($"Tutorial_{lesson}", "Completed");
    }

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

    /// <inheritdoc cref="Play.BoardSwipes.On"/>
    public static string[] Swipes(bool bonusWords, int? letters = null) =>
        [.. Play.BoardSwipes.On(Page.playBoard, bonusWords, letters).Select(swipe => swipe.Line)];
}
