/*
 * Checks that a store with wild or unreadable values still gives a playable game and keeps what
 * the player has earned. Each test damages the store in the before callback, while the game is
 * being started, and then looks at the progress or plays on from the title. Changes to Progress
 * reach the store only through SaveContext, while a level's record is broken directly under its
 * key.
 */
using Lexiglade.Puzzle;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class DamagedProgressTests
{
    [Theory]
    [InlineData(99, 0)]
    [InlineData(-3, 0)]
    [InlineData(1, 8)]
    [InlineData(2, -1)]
    public void A_cursor_that_names_no_level_goes_to_the_furthest_one_open(int pack, int level)
    {
        using var game = Game.StartReturning(level: 15, before: () =>
        {
            (Progress.currPackIndex, Progress.currLevelIndex) = (pack, level);
            Root.Data.gameData.SaveContext();
        });

        game.Play("wait 1", "tap Play", "find plane");
        // At level 15 the furthest open level is pack 2, level 2, whichever way the cursor was
        // wrong.
        Assert.Equal((2, 2), (Page.packIndex, Page.levelIndex));
    }

    [Fact]
    public void An_unreadable_record_of_the_first_level_does_not_make_a_new_player()
    {
        using var game = Game.StartReturning(level: 15, coins: 40, before: () =>
            Preferences.Set(Root.Data.packs[0].levels[0].key, "{oops"));

        Assert.Contains("unreadable", Assert.Single(game.TakeErrors()));
        // Coins and cursor are as they were, so the broken record costs just itself and one log
        // line.
        Assert.Equal((40, 2, 2), (Coins, Progress.currPackIndex, Progress.currLevelIndex));
    }

    [Theory]
    [InlineData(0, 2, 20, "Answer")]
    [InlineData(1, 0, 20, "Board")]
    [InlineData(2, 1, 20, "Magic")]
    [InlineData(2, 1, 14, "Magic")] // the furthest level itself
    public void An_unreadable_record_takes_neither_its_booster_nor_the_level_being_replayed(int pack, int level, int reached, string button)
    {
        using var game = Game.StartReturning(level: reached, before: () =>
        {
            (Progress.currPackIndex, Progress.currLevelIndex) = (0, 1);
            // The cursor is put on a level long passed, so it would show if the repair moved the
            // player to the damaged level or to the furthest one.
            Root.Data.gameData.SaveContext();
            Preferences.Set(Root.Data.packs[pack].levels[level].key, "{oops");
        });
        Assert.Contains("unreadable", Assert.Single(game.TakeErrors()));

        game.Play("wait 1", "tap Play");
        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Equal((0, 1), (Page.packIndex, Page.levelIndex));
        // The booster that belongs to the damaged level must still be on offer, although that
        // level's record no longer says it was cleared.
        Assert.Contains(Page.Owner.GetAllBelow<ItemButton>(), shown => shown.Name == button);
    }

    [Theory]
    [InlineData(-7, 1, 0)]
    [InlineData(int.MaxValue, 0, 25)]
    public void A_wild_count_of_bonus_words_comes_back_into_range(int stored, int after, int paid)
    {
        using var game = In("2 0", coins: 0, before: () =>
        {
            Progress.bonusWordCount = stored;
            Root.Data.gameData.SaveContext();
        });

        game.Play(Swipes(bonusWords: true)[0]);
        // With no coins at the start, Coins is what was paid. -7 counts as 0, so one word makes 1.
        // The huge count is brought down until one more word completes the set, which pays 25 and
        // begins again at 0.
        Assert.Equal((after, paid), (Progress.bonusWordCount, Coins));
    }
}
