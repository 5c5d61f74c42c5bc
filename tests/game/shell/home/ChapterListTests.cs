/*
 * Checks the chapter list of the home screen: where it opens, how chapters fold and unfold, its
 * scroll bar, locked entries and the cheat buttons. InChapters starts a returning player at a
 * level and turns to the list, and TopOf and Unfolded then describe what is on screen. Positions
 * are exact pixels, so a change to the height of a head or row moves the expected numbers.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests;

public class ChapterListTests
{
    /// <summary>
    /// A chapter counts as unfolded while it has level objects below it, so a folded one must have
    /// dropped them.
    /// </summary>
    private static IEnumerable<int> Unfolded => Home.Page.Owner.GetAllBelow<PackageObject>()
        .Where(item => item.Owner.GetAllBelow<LevelObject>().Any()).Select(item => item.packIndex);

    private static Game InChapters(int level)
    {
        var game = Game.StartReturning(level);
        game.TurnTo("Package");
        return game;
    }

    /// <summary>
    /// Turns a height in world units, 100 pixels each and counted upwards from the middle, into
    /// pixels down from the top: 4.45 gives 640 - 445 = 195.
    /// </summary>
    private static float TopOf(string item) => MathF.Round(640 - 100 * Home.Part(item).Position.Y);

    [Theory]
    [InlineData(2, 0, 195, "PackageObject1", 630)]
    [InlineData(51, 5, 255, "PackageObject6", 1250)]
    [InlineData(308, 26, 255, "ComingSoon", 1250)]
    public void The_list_opens_at_the_players_chapter(int level, int pack, float y, string below, float belowY)
    {
        using var game = InChapters(level);
        Assert.Equal([pack], Unfolded);
        Assert.Equal((y, belowY), (TopOf($"PackageObject{pack}"), TopOf(below)));
    }

    [Fact]
    public void The_scroll_bar_follows_the_list_and_drags_it_to_its_end()
    {
        using var game = InChapters(2);
        var list = Home.Part("Chapters").Get<ScrollView>()!;
        var thumb = list.Owner.FindBelow("Thumb")!;
        Assert.Equal(thumb.Parent!.WorldRect.Max.Y, thumb.WorldRect.Max.Y, .05f);

        // Grabs the thumb where it is now and pulls it far past the end, so the list must stop at
        // its limit, which is position 0.
        game.Play($"swipe 348 {(int)(100 * thumb.Position.Y)} 348 -600", "wait 0.3");

        Assert.Equal(0, list.VerticalPosition, .001f);
        Assert.Equal(thumb.Parent.WorldRect.Min.Y, thumb.WorldRect.Min.Y, .05f);
    }

    [Fact]
    public void One_chapter_is_unfolded_at_a_time_and_even_the_last_rests_at_the_top_when_folded()
    {
        using var game = InChapters(308);
        game.Play("tap PackageObject26/Head", "wait 1");
        Assert.Empty(Unfolded);
        // Folded, the chapter leaves only its head of 120 pixels, from 255 to 375. It keeps its
        // place at the top although little is left below to fill the screen.
        Assert.Equal((255, 375), (TopOf("PackageObject26"), TopOf("ComingSoon")));

        game.Play("tap PackageObject26/Head", "wait 1", "tap PackageObject25/Head", "wait 1");
        Assert.Equal([25], Unfolded);
        // Unfolding 25 has folded 26, and the open chapter takes 995 pixels, from 255 to 1250.
        Assert.Equal((255, 1250), (TopOf("PackageObject25"), TopOf("PackageObject26")));
    }

    [Fact]
    public void A_chapter_that_is_unfolded_while_it_still_folds_has_all_its_levels()
    {
        using var game = InChapters(51);
        // The second tap comes .05 seconds after the first, in the middle of folding. The end of
        // that folding must not remove levels that the new unfolding needs.
        game.Play("tap PackageObject5/Head", "wait 0.05", "tap PackageObject5/Head", "wait 1");

        Assert.Equal(12, Home.Part("PackageObject5").GetAllBelow<LevelObject>().Count());
        game.Play("tap PackageObject5/Rows/LevelObject2", "wait 1.5", "level", "expect chapter 5, level 2");
    }

    [Fact]
    public void What_is_locked_neither_answers_nor_sounds_nor_tells_its_clue()
    {
        using var game = InChapters(2);
        Audio.TakePlayed();

        game.Play("press 0 208", "release", "press 0 10", "release", "wait 1.5");

        Assert.Empty(Audio.TakePlayed());
        Assert.Same(Home.Page, TZLPageManager.CurrentPage);
        Assert.Equal([0], Unfolded);
        // The locked level shows just its number, which is its index 2 plus one.
        Assert.Equal("3", game.Play("text PackageObject0/Rows/LevelObject2").Trim());
    }

    [Fact]
    public void The_cheat_buttons_clear_a_level_or_a_chapter_and_open_what_follows()
    {
        using var game = Game.StartReturning(level: 3);
        Profile.SetUserLv(Profile.UserLv | Profile.ENABLE_CHEAT);
        game.Play("page LevelPage", "wait 1.5", "tap LevelObject2/Cheat");
        Assert.Equal(ProgressState.Open, Root.Data.packs[0].levels[3].record.state);

        // Level 3 completes chapter 0 and so opens chapter 1, whose own button then clears all of
        // it and opens chapter 2. The restart proves that this was saved.
        game.Play("tap LevelObject3/Cheat", "tap PackageObject1/Cheat");
        game.Restart();
        game.UntilFirstPage();

        Assert.Equal(12, Director.GetClearCount());
        Assert.Equal([2, 2, 1, 0], Root.Data.packs[..4].Select(pack => pack.record.state));
        Assert.Equal(ProgressState.Open, Root.Data.packs[2].levels[0].record.state);
    }
}
