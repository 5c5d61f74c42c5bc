/*
 * Checks what finishing a level does to progress, saved boards, events and the page that follows.
 * A level is finished by finding its words, through ClearLevel or with the cheat button, and the
 * tests then look at the records in Root.Data, the cursor in Progress and the stored preferences.
 * Chapters and levels are counted from zero, and the cursor names the level that is played next.
 * Daily puzzles have their own records and must not move that cursor.
 */
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageClearTests
{
    /// <summary>
    /// Level 1 7 is the last of its chapter, so the next one is 2 0 and the chapter itself becomes
    /// Cleared. After 1 1 the chapter stays unfinished and only the next level opens.
    /// </summary>
    [Theory]
    [InlineData("1 1", 1, 2, false)]
    [InlineData("1 7", 2, 0, true)]
    [InlineData("2 7", 3, 0, true)]
    public void A_clear_opens_the_next_level_and_survives_a_kill(string level, int nextPack, int nextLevel, bool endsChapter)
    {
        using var game = In(level);
        var (cleared, chapter) = (Page.levelIndex, Page.packIndex);
        object? told = null;
        PlayPage.DataChangeCallback += change => told = change;
        game.FindAll();
        game.Until(() => told != null);
        Assert.Equal(new object[] { nextPack, nextLevel, GAME_MODE.NORMAL, true }, told);

        // The kill follows as soon as the callback has fired, without waiting for the result
        // popup, so progress must be stored by that time.
        game.Play("pause", "resume", "kill");
        game.UntilFirstPage();
        // Read anew after the restart, so that the asserts see what was loaded from the store and
        // not the objects of the killed run.
        var packs = Root.Data.packs;
        Assert.Equal(ProgressState.Cleared, packs[chapter].levels[cleared].record.state);
        Assert.Equal(endsChapter, packs[chapter].record.state == ProgressState.Cleared);
        Assert.Equal(ProgressState.Open, packs[nextPack].record.state);
        Assert.Equal(ProgressState.Open, packs[nextPack].levels[nextLevel].record.state);
        Assert.Equal((nextPack, nextLevel, nextPack), (Progress.currPackIndex, Progress.currLevelIndex, Preferences.Get("BG_Index", -1)));
        // The default is an empty string, so NONE proves that the finished board was actively
        // wiped and not just never saved.
        Assert.Equal("NONE", Preferences.Get("GameData_Normal", ""));
    }

    /// <summary>
    /// Level 0 3 ends its chapter, but the player is already at 2 0. The callback therefore carries
    /// false as its last value, the record of 1 0 stays Cleared instead of falling back to Open,
    /// and no Chapter banner shows for five seconds.
    /// </summary>
    [Fact]
    public void A_replay_lowers_nothing_and_announces_no_chapter()
    {
        using var game = In("2 0");
        game.Play("open 0 3");
        object? told = null;
        PlayPage.DataChangeCallback += change => told = change;
        game.ClearLevel();
        game.Play("wait .5", "tap Next");
        Assert.False(game.Host.Until(() => Page.Owner.FindBelow("Chapter")!.IsShown, 5));

        Assert.Equal(new object[] { 1, 0, GAME_MODE.NORMAL, false }, told);
        Assert.Equal(ProgressState.Cleared, Root.Data.packs[1].levels[0].record.state);
        Assert.Contains("chapter 1, level 0, state PLAY", game.Play("level"));
    }

    /// <summary>
    /// There is no level to move on to, so the cursor must stay on the last one instead of running
    /// past the end of the packs.
    /// </summary>
    [Fact]
    public void The_last_level_of_all_leads_home()
    {
        using var game = In("1 1");
        game.Play($"open {Root.Data.packs.Length - 1} {Root.Data.packs[^1].levels.Length - 1}");
        var cursor = (Page.packIndex, Page.levelIndex);
        game.ClearLevel();
        Page.Next();
        game.Play("until MainPage");
        Assert.Equal(cursor, (Progress.currPackIndex, Progress.currLevelIndex));
    }

    /// <summary>
    /// The clear goes into the daily record and wipes the daily board, while the chapter cursor
    /// keeps its value.
    /// </summary>
    [Fact]
    public void A_daily_puzzle_leaves_the_chapters_as_they_are_and_leads_home()
    {
        using var game = In("2 9 daily");
        var cursor = (Progress.currPackIndex, Progress.currLevelIndex);
        game.ClearLevel();
        game.Play("wait .5", "tap Next", "until MainPage");

        Assert.Equal(ProgressState.Cleared, Root.Data.daily[2].levels[9].record.state);
        Assert.Equal(cursor, (Progress.currPackIndex, Progress.currLevelIndex));
        Assert.Equal("NONE", Preferences.Get("GameData_Daily", ""));
    }

    [Fact]
    public void A_clear_reports_the_order_of_the_words_and_the_boosters_used()
    {
        using var game = In("2 2");
        // Without the wait the second tap on Answer would fall into the running effect and be
        // ignored.
        game.Play("tap Magic", "tap Answer", "wait .3", "tap Answer");
        game.Play("find plane", "find sun", "find cloud", "find moon", "find star", "until ClearPopup");
        var events = game.Events.Take();

        Assert.Contains(events, line => line.StartsWith("clear_answer_order ") && line.EndsWith("=plane,sun,cloud,moon,star"));
        // A dot does not match a line break, so the pattern allows exactly two Use_Item lines, one
        // for each kind of booster, although Answer was used twice.
        Assert.Matches(@"^.*/3@.*=magic \S+=2\n.*=answer \S+=2$", string.Join('\n', events.Where(line => line.StartsWith("Use_Item "))));
    }

    /// <summary>
    /// Closing the dictionary must return to RESULT and not to PLAY, or the Next button below it
    /// would no longer lead on.
    /// </summary>
    [Fact]
    public void The_dictionary_can_be_read_over_the_result_and_gives_it_back()
    {
        using var game = In("1 1");
        game.ClearLevel();
        game.Play("tap Dictionary", "until DictionaryPopup", "wait .5", "key escape", "gone DictionaryPopup");
        Assert.Equal(GAME_STATE.RESULT, State);

        game.Play("tap Next", "find hug");
        Assert.Contains("[x] HUG", game.Play("level"));
    }

    [Fact]
    public void The_cheat_button_clears_the_level_like_a_player()
    {
        using var game = In("1 1");
        Profile.SetUserLv(Profile.UserLv | Profile.ENABLE_CHEAT);
        // The level is opened again after the flag is set, and one word is found first, so the
        // button has to finish a board that is partly solved.
        game.Play("open 1 1", "find rose", "tap Cheat", "until ClearPopup");
        Assert.Equal(ProgressState.Open, Root.Data.packs[1].levels[2].record.state);
    }
}
