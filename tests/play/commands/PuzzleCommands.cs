/*
 * Opens levels and weekend games, prints the board and swipes words on it. The swiping commands
 * first wait in ListeningBoard until a play page takes swipes. Solve and Bonus only choose words
 * and hand the matching script lines to script.Play. Opening goes in a fixed order: bring the game
 * to rest, close the popups, raise the player's progress if needed, change the page and wait. Each
 * wait goes through Await, which turns a condition that is not met into a ScriptError.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Play;

/// <summary>Commands that open a level, print its board and swipe on it.</summary>
internal static class PuzzleCommands
{
    private const double SwipeSeconds = .2;
    private static readonly string[] Goods = ["coin", Booster.Wand.Item, Booster.Magnifier.Item, Booster.Bulb.Item];

    /// <summary>
    /// Looked up again at each use, because the shown page can change between two steps of a
    /// command.
    /// </summary>
    private static PlayPage Page => TZLPageManager.CurrentPage as PlayPage ?? throw new ScriptError("no level is shown");

    public static void Cells(Script script, Words words)
    {
        // All four numbers are read before the wait for the board, so a mistyped line fails at
        // once.
        var (from, to) = (new Point(words.Integer(), words.Integer()), new Point(words.Integer(), words.Integer()));
        var board = ListeningBoard(script);
        script.Host.Swipe(PointOf(from), PointOf(to), SwipeSeconds);

        // Smaller and larger coordinate together cover both axes: on a board of size 5, cell 4 0
        // passes, while 5 0 and 0 -1 fail. Both ends are checked before the swipe starts.
        Vector2 PointOf(Point cell) => Math.Min(cell.X, cell.Y) >= 0 && Math.Max(cell.X, cell.Y) < board.size
            ? board.ScreenPointOf(cell)
            : throw new ScriptError($"a board of size {board.size} has no cell {cell.X} {cell.Y}");
    }

    public static void Find(Script script, Words words)
    {
        string text = words.Word();
        var word = ListeningBoard(script).GetBoardWord(text) ?? throw new ScriptError($"'{text}' is no answer of this level");
        script.Host.Swipe(PointOf(0), PointOf(text.Length - 1), SwipeSeconds);

        // Swipes from the block of the first letter to that of the last: a word of three letters
        // uses blocks 0 and 2.
        Vector2 PointOf(int letter) => View.WorldToScreen(word.BlockOf(letter).Owner.Position.XY());
    }

    public static void Solve(Script script, Words words)
    {
        // FindAll builds a list of the open words before the first swipe, so the loop does not
        // depend on what the swipes change on the board.
        foreach (var word in ListeningBoard(script).boardWordList.FindAll(word => !word.isClear))
            script.Play($"find {word.answer}");
    }

    public static void Bonus(Script script, Words words)
    {
        // The record is searched in upper case, so the word is converted first. Words already
        // found are skipped, and repeating the command moves on to another one.
        var swipes = BoardSwipes.On(ListeningBoard(script), bonusWords: true)
            .Where(swipe => !Page.currLevel.record.bonusWordList.Contains(swipe.Word.ToUpperInvariant()));
        script.Play(swipes.Select(swipe => swipe.Line).FirstOrDefault() ?? throw new ScriptError("the board has no new bonus word"));
    }

    public static void Level(Script script, Words words)
    {
        // Uses the page directly and does not wait for it to take swipes, so the state can be
        // printed at other moments too.
        var (page, board) = (Page, Page.playBoard);
        var (mode, state) = (RoreZururo.gameMode, RoreZururo.gameState);
        var cells = Enumerable.Range(0, board.size);
        // The array is indexed by row first. A cell that does not hold exactly one letter prints
        // as a dot. The rows are printed from the highest y down, so the last board line is y = 0.
        string RowAt(int y) => string.Join(' ', cells.Select(x => board.board[y, x].letter is [var letter] ? letter : '.'));
        string Marked(BoardWord word) => $"[{(word.isClear ? 'x' : ' ')}] {word.answer.ToUpperInvariant()}";
        string Standing(WeekendGame game) => $"time {game.weekendTimer}, score {game.weekendScore}, step {RoreZururo.weekendStep}";

        script.Print(
        [
            $"mode {mode}, chapter {page.packIndex}, level {page.levelIndex}, state {state}, size {board.size}",
            .. mode == GAME_MODE.WEEKEND ? [Standing(page.weekend)] : Array.Empty<string>(),
            .. cells.Reverse().Select(RowAt),
            .. board.boardWordList.Select(Marked),
            string.Join(", ", Goods.Select(item => $"{item} {Wallet.GetItemCount(item)}")),
        ]);
    }

    public static void Open(Script script, Words words)
    {
        // Must be tried before the numbers, since Integer would fail on the word 'weekend'.
        if (words.Take("weekend"))
        {
            OpenWeekend(script, isPractice: words.Take("practice"));
            return;
        }

        var (pack, level, isDaily) = (words.Integer(), words.Integer(), words.Take("daily"));
        ComeToRest(script);
        // The data are read only after ComeToRest has waited for the game to start.
        // ElementAtOrDefault gives null for negative and for too large numbers, so both end in
        // this error.
        if ((isDaily ? Root.Data.daily : Root.Data.packs).ElementAtOrDefault(pack)?.levels.ElementAtOrDefault(level) == null)
            throw new ScriptError($"there is no level {level} in pack {pack}");

        ClosePopups(script);

        // A daily puzzle needs only the three chapters that open the calendar.
        int number = isDaily ? RoreZururo.GetLevel(3, 0) : RoreZururo.GetLevel(pack, level);
        // Progress is only ever raised here: for level number 12, a player with 11 cleared levels
        // stays as they are, and one with 10 is advanced.
        if (Director.GetClearCount() < number - 1)
            RoreZururo.AdvanceTo(number);

        TZLPageManager.Change("PlayPage", new object[] { pack, level, isDaily ? "daily" : "normal" });
        Await(script, () => !TZLPageManager.IsPlayingTransition && RoreZururo.gameState != GAME_STATE.LOADING, "the level did not open");
        // Only an offer that came up with the level is closed; other popups stay for the script to
        // deal with.
        if (TZLPopupManager.CurrentPopup is PurchasePopup)
            Await(script, DismissPopups, "the offer does not stay closed");
    }

    private static void OpenWeekend(Script script, bool isPractice)
    {
        ComeToRest(script);
        ClosePopups(script);
        if (Director.GetClearCount() < Booster.Wand.Level)
            RoreZururo.AdvanceTo(Booster.Wand.Level + 1);

        // Written at each opening, so that the value from an earlier weekend game does not decide
        // whether this one is practice.
        Root.Data.gameData.record.isClearWeekend = !isPractice;
        PlayPage.ChangeTo(0, isPractice ? 0 : 1, GAME_MODE.WEEKEND);
        // Stricter than the wait for a normal level, which accepts any state but LOADING.
        Await(script, () => !TZLPageManager.IsPlayingTransition && RoreZururo.gameState == GAME_STATE.PLAY, "the game did not begin");
    }

    private static void ComeToRest(Script script)
    {
        // The game is resumed before the pointer is released and before the wait, which needs a
        // running game to get anywhere.
        if (script.Host.Run.IsPaused)
            script.Host.Run.Pause(false);

        if (Input.PointerHeld)
            script.Host.Release();

        Await(script, () => Director.InitEnd && !TZLPageManager.IsPlayingTransition, "the game has not started");
    }

    private static void ClosePopups(Script script)
    {
        Await(script, DismissPopups, "a popup does not stay closed");

        // The game behind a popup may go on a few frames later, and open the next popup or, after a weekend game, the home page.
        script.Host.Step(3);
        Await(script, DismissPopups, "a popup does not stay closed");
    }

    /// <summary>True once nothing is open or under way. A popup that closes may open the next, or change the page.</summary>
    private static bool DismissPopups()
    {
        // This condition acts: each time Await's loop asks, it hides the popup that is then on
        // top, so a chain of popups closes one after the other.
        TZLPopupManager.CurrentPopup?.Hide();
        return TZLPopupManager.CurrentPopup == null && !TZLPageManager.IsPlayingTransition;
    }

    private static PlayBoard ListeningBoard(Script script)
    {
        // The page is read again after the wait, because it may not have been the play page when
        // the command began.
        Await(script, () => TZLPageManager.CurrentPage is PlayPage { TakesSwipes: true }, "no board takes swipes");
        return Page.playBoard;
    }

    private static void Await(Script script, Func<bool> condition, string failure)
    {
        if (!script.Host.Until(condition))
            throw new ScriptError(failure);
    }
}
