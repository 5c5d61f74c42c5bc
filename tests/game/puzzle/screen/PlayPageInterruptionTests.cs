/*
 * Breaks into the game at awkward moments and checks that it comes out in a clean state. The
 * interruptions are a menu, a lost focus, a pause, a kill and a script that opens another level.
 * The scripts are written as one string per case and split at the commas into commands. Most tests
 * end by clearing the level or reading its state, which shows that the board still answers
 * afterwards.
 */
using Lexiglade.Puzzle;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageInterruptionTests
{
    /// <summary>
    /// Two letters are selected before the interruption. Some scripts never send a release, so the
    /// move to a third letter afterwards must not take the old swipe up again. Level 0 0 runs the
    /// same check in the tutorial, where the bubble has to return as well.
    /// </summary>
    [Theory]
    [InlineData("1 1", "key escape, wait .5, release, key escape")]
    [InlineData("1 1", "key escape, wait .5, key escape, wait .5, release")]
    [InlineData("1 1", "pause, wait 1, resume, release")]
    [InlineData("1 1", "unfocus, wait 1, focus")]
    [InlineData("1 1", "popup QuitPopup, wait .5, release, key escape")] // a popup that leaves the state as it is
    [InlineData("0 0", "key escape, release")]
    [InlineData("0 0", "unfocus, wait 1, focus")]
    [InlineData("0 0", "popup QuitPopup, wait .5, release, key escape")]
    public void A_swipe_that_is_broken_off_leaves_nothing_selected(string level, string interruption)
    {
        using var game = In(level);
        var board = Page.playBoard;
        game.Host.Press(board.ScreenPointOf(new Point(0, 0)));
        game.Host.Move(board.ScreenPointOf(new Point(1, 0)));
        Assert.Equal(2, board.selectedLetterBlockList.Count);

        game.Play([.. interruption.Split(", "), "wait .6"]);
        game.Host.Move(board.ScreenPointOf(new Point(2, 0)));
        Assert.Empty(board.selectedLetterBlockList);
        if (State == GAME_STATE.TUTORIAL_PLAY)
            game.Play("until Tutorial/Bubble 0.1");

        game.ClearLevel();
    }

    /// <summary>
    /// The buttons are already visible while the state is still LOADING. Taps on them and Escape
    /// must neither spend any of the 1000 coins nor open a popup later.
    /// </summary>
    [Fact]
    public void Nothing_answers_while_a_level_opens()
    {
        using var game = In("2 2");
        game.ClearLevel();
        game.Play("wait .4", "tap Next", "gone ClearPopup", "until Foot/Answer", "wait .1");
        game.Play("tap Setting", "tap BounsWord", "tap Magic", "tap Board", "tap Answer", "key escape");
        Assert.Equal(GAME_STATE.LOADING, State);

        game.Wait(1);
        Assert.Equal((GAME_STATE.PLAY, 1000, 0), (State, Coins, TZLPopupManager.GetPopupCount()));
    }

    [Fact]
    public void Wherever_a_kill_hits_the_end_of_a_chapter_its_reward_and_coin_word_are_paid_once()
    {
        // The times run from right after the last word to well into the change of chapter. Each
        // needs a game of its own, as the kill ends the run.
        foreach (double seconds in (double[])[0, .7, 2, 2.6, 3.4, 5, 8])
        {
            using var game = In("3 11", coins: 0);
            // With no coins at the start, the final balance must be exactly the chapter's reward
            // plus one coin for each letter of the coin word. A lost payment gives less, a
            // repeated one more.
            int earned = Root.Data.packs[3].reward + Page.currLevel.answers[2].Length;
            game.FindAll();
            game.Wait(seconds);
            game.Kill();
            game.UntilFirstPage().Play("wait 1", "tap Play", "wait 12");
            Assert.Equal((earned, 4, 0), (Coins, Progress.currPackIndex, Progress.currLevelIndex));
        }
    }

    /// <summary>
    /// Each row leaves the game in a different state: an open popup, a swipe or tutorial under way,
    /// a result, another page, a pause or no running game at all.
    /// </summary>
    [Theory]
    [InlineData("tap Setting")]
    [InlineData("tap Setting, wait .4, tap Strip/Home")]
    [InlineData("tap BounsWord")]
    [InlineData("find rose, wait 1, tap Dictionary")]
    [InlineData("open 4 2")] // the rating, which opens a second popup as it closes
    [InlineData("open 0 0, press 0 -200")]
    [InlineData("open 0 0, find fox, find you")]
    [InlineData("open 0 0, find fox, find you, until ClearPopup")]
    [InlineData("open 0 0, find fox, find you, until Next, wait .4, tap Dictionary")]
    [InlineData("open 0 0, find fox, find you, until Next, wait .4, tap Next")]
    [InlineData("page MainPage, wait 2, key escape")]
    [InlineData("pause")]
    [InlineData("kill")]
    public void A_script_can_open_a_level_from_any_state(string before)
    {
        using var game = In("1 1");
        game.Play([.. before.Split(", "), "open 2 2"]);
        // The three seconds give leftovers of the earlier state, such as a delayed popup or page
        // change, time to show up.
        Assert.StartsWith("mode NORMAL, chapter 2, level 2, state PLAY", game.Play("wait 3", "level"));
        Assert.Null(TZLPopupManager.CurrentPopup);
        game.ClearLevel();
    }

    /// <summary>
    /// Prepare opens no level, unlike In, so the command itself has to bring the game up before it
    /// can go to the level.
    /// </summary>
    [Fact]
    public void A_script_can_open_a_level_as_its_first_command()
    {
        using var game = Game.Prepare();
        Assert.StartsWith("mode NORMAL, chapter 2, level 2, state PLAY", game.Play("open 2 2", "level"));
    }
}
