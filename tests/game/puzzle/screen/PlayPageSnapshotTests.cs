/*
 * Checks that an unfinished board is stored and comes back, for several levels side by side and
 * for chapters and daily puzzles alike. The usual course is to find a word and use boosters, note
 * the board as text with Board, leave by some way, open the level again and compare. The snapshots
 * lie in the preferences under a key for each mode, where NONE stands for no board. Other tests
 * cover when a snapshot is dropped, when it must not be touched and what is left of a damaged one.
 */
using Lexiglade.Puzzle;
using Newtonsoft.Json.Linq;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageSnapshotTests
{
    private const string NormalKey = "GameData_Normal";

    [Theory]
    [InlineData("2 2", "home")]
    [InlineData("2 2", "restart")]
    [InlineData("2 2", "kill")]
    [InlineData("2 9 daily", "home")]
    [InlineData("0 0 daily", "kill")] // only the chapters' first level is a lesson that keeps nothing
    public void An_unfinished_board_comes_back_as_it_was(string level, string wayOut)
    {
        using var game = In(level);
        // One found word and all three boosters give the snapshot something of each kind to keep.
        // The wait lets the second Answer count.
        game.Play($"find {Page.currLevel.answers[1]}", "tap Magic", "tap Board", "tap Answer", "wait .3", "tap Answer");
        string left = Board(game);
        if (wayOut == "home")
            game.GoHome();
        else
            game.Play(wayOut);

        game.UntilFirstPage().Play($"open {level}");
        Assert.Equal(left, Board(game));
        game.Play("tap Dictionary", "until DictionaryPopup");
    }

    /// <summary>
    /// Two boards of the same mode are begun, and levels without progress are opened in between.
    /// Both must come back after the kill, so a board that is merely looked at may not displace
    /// another.
    /// </summary>
    [Theory]
    [InlineData("2 2", "3 1")]
    [InlineData("2 9 daily", "0 0 daily")]
    public void A_look_into_other_levels_changes_no_unfinished_board(string level, string other)
    {
        using var game = In(level);
        game.Play($"find {Page.currLevel.answers[1]}", "tap Magic", "tap Board", "tap Answer");
        string left = Board(game);
        game.Play($"open {other}");
        game.Play($"find {Page.currLevel.answers[0]}");
        string leftThere = Board(game);
        game.Play("open 0 0", "open 1 1 daily", "open 2 3", "kill");

        game.UntilFirstPage().Play($"open {level}");
        Assert.Equal(left, Board(game));
        game.Play("open " + other);
        Assert.Equal(leftThere, Board(game));
    }

    /// <summary>
    /// Starting from 1000 coins, the word adds one coin a letter. It must still be found after a
    /// visit to another level, since a word that is open again could be paid again.
    /// </summary>
    [Fact]
    public void A_coin_word_pays_once()
    {
        using var game = In("3 5");
        string word = Page.answerBoard.answerObjectList.Select(answer => answer.word).OfType<AnswerWord>().Single(word => word.isCoin).answer;
        game.Play($"find {word}");
        Assert.Equal(1000 + word.Length, Coins);

        game.Play("open 3 4", "open 3 5");
        Assert.Contains($"[x] {word.ToUpperInvariant()}", game.Play("level"));
    }

    /// <summary>
    /// Time is spent on two boards in turn, with a kill in between. The report for 2 2 must give
    /// its own time, which the pattern accepts from 1:00 to 1:39, without the time of the daily
    /// board.
    /// </summary>
    [Fact]
    public void Each_board_keeps_its_play_time()
    {
        using var game = In("2 2");
        game.Play($"find {Page.currLevel.answers[1]}", "wait 100", "open 2 9 daily");
        game.Play($"find {Page.currLevel.answers[1]}", "wait 40", "open 2 3", "kill");
        game.UntilFirstPage().Play("open 2 9 daily", "open 2 2");
        // Drops the events so far, so that the report read below comes from this clear.
        game.Events.Take();
        game.ClearLevel();
        Assert.Matches(@"v2=1:[0-3]\d ", game.Happened("Clearinfo"));
    }

    [Fact]
    public void A_board_goes_when_its_level_is_locked_again()
    {
        using var game = In("3 5");
        game.Play($"find {Page.currLevel.answers[1]}", "open 2 2");
        game.Play($"find {Page.currLevel.answers[1]}", "open 3 4");
        game.Play($"find {Page.currLevel.answers[1]}");
        game.GoHome();
        // Sets progress back so that 2 2 is the furthest level that keeps its board. The boards of
        // 3 4 and 3 5 lie beyond it and have to start empty.
        RoreZururo.RestoreProgress(RoreZururo.GetLevel(2, 2) - 1);

        foreach (var (level, found) in (ReadOnlySpan<(string, int)>)[("3 4", 0), ("3 5", 0), ("2 2", 1)])
        {
            game.Play($"open {level}");
            Assert.Equal(found, Page.playBoard.boardWordList.Count(word => word.isClear));
        }
    }

    /// <summary>
    /// The board at 2 3 was begun before 2 2 was cleared. Next must restore it with its one found
    /// word instead of dealing a new board.
    /// </summary>
    [Fact]
    public void The_way_on_after_a_clear_leads_to_the_board_that_was_begun_there()
    {
        using var game = In("2 3");
        game.Play($"find {Page.currLevel.answers[1]}", "open 2 2");
        game.ClearLevel();
        game.Play("wait .5", "tap Next", "wait 1");
        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Single(Page.playBoard.boardWordList, word => word.isClear);
    }

    /// <summary>
    /// Leaving sets the mode to NONE, so the snapshot has to be stored before that, while the mode
    /// still tells which key it belongs to.
    /// </summary>
    [Fact]
    public void Going_home_reports_the_level_as_given_up_and_saves_it_under_its_mode()
    {
        using var game = In("1 1");
        game.GoHome();
        Assert.Matches(@"/2@\S+ \S+=0 ", game.Happened("LevelQuality"));
        Assert.Contains("\"currLevelIndex\": 1", Preferences.Get(NormalKey, ""));
        Assert.Equal(GAME_MODE.NONE, RoreZururo.gameMode);
    }

    /// <summary>
    /// Here NONE is also the default, so the test passes both when the key was never written and
    /// when it was wiped.
    /// </summary>
    [Fact]
    public void The_first_level_always_starts_anew()
    {
        using var game = Game.StartNew();
        game.Play("find fox", "pause", "resume");
        Assert.Equal("NONE", Preferences.Get(NormalKey, "NONE"));
    }

    [Fact]
    public void A_test_play_leaves_the_players_board_alone()
    {
        using var game = In("1 1");
        game.Play("find rose");
        game.GoHome();
        string own = Preferences.Get(NormalKey, "");

        // Going home has reset the mode, so it is set again by hand. Handing a level object to the
        // page starts a test play, and then pause and restart, which normally store the board,
        // must leave the player's snapshot as it was.
        RoreZururo.gameMode = GAME_MODE.NORMAL;
        TZLPageManager.Change("PlayPage", Root.Data.packs[0].levels[1]);
        game.Play("find nap", "tap Answer", "pause", "resume", "restart");
        Assert.Equal(own, Preferences.Get(NormalKey, ""));
    }

    /// <summary>
    /// The kill hits after the last word but before the clear is recorded. On opening, the board
    /// has no word left to find, so it must go through CLEAR to RESULT without input.
    /// </summary>
    [Theory]
    [InlineData("1 1")]
    [InlineData("2 9 daily")]
    public void A_board_that_was_finished_just_before_a_kill_ends_by_itself(string level)
    {
        using var game = In(level);
        game.FindAll();
        game.KillAndOpen(level);
        Assert.Equal(GAME_STATE.CLEAR, State);

        game.Until(() => State == GAME_STATE.RESULT);
        Assert.Equal(ProgressState.Cleared, Page.currLevel.record.state);
    }

    /// <summary>
    /// Damage to the board, its identity or its list of found words rejects the whole snapshot, so
    /// 0 words are found. Damage to hints or the dictionary costs no more than that part, and rose
    /// stays found. ROSE and rose count as one word. ClearLevel then proves that bad numbers have
    /// not broken the level.
    /// </summary>
    [Theory]
    [InlineData("board", "\"abc\"", 0)]
    [InlineData("answerCount", "9", 0)]
    [InlineData("currLevelIndex", "0", 0)]
    [InlineData("clearAnswerList", "[\"ROSE\", \"tulip\"]", 0)]
    [InlineData("clearAnswerList", "[\"ROSE\", \"rose\"]", 1)]
    [InlineData("dictionaryList", "null", 1)]
    [InlineData("answerHintCountList", "[1]", 1)]
    [InlineData("answerHintCountList", "[99, -5, 99, 99]", 1)]
    [InlineData("boardHintCountList", "[-1]", 1)]
    [InlineData("magicHintIndexList", "[-1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 400]", 1)]
    public void A_damaged_snapshot_gives_what_is_sound_and_a_level_that_can_be_cleared(string member, string json, int found)
    {
        using var game = In("1 1");
        game.Play("find rose");
        game.GoHome();
        var snapshot = JObject.Parse(Preferences.Get(NormalKey, ""));
        snapshot[member] = JToken.Parse(json);
        Preferences.Set(NormalKey, snapshot.ToString());

        game.Play("open 1 1");
        Assert.Equal(found, Page.playBoard.boardWordList.Count(word => word.isClear));
        game.ClearLevel();
    }

    /// <summary>
    /// Puts the state of a board into one string for comparison. A found answer is written as -1,
    /// so its hint count, which no longer matters, cannot make two equal boards differ.
    /// </summary>
    private static string Board(Game game) => game.Play("level")
        + string.Join(' ', Page.playBoard.boardWordList.Select(word => word.hintCount))
        + string.Join(' ', Page.answerBoard.answerObjectList.Select(answer => answer.word.isClear ? -1 : answer.word.hintCount));
}
