/*
 * Fills a level's record with a given number of long bonus words, opens the popup on that level
 * and swipes, to find the line count at which the list begins to scroll.
 */
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Tests;

public sealed class BonusWordPopupTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, false)]
    [InlineData(6, true)] // each takes a line of its own, though it fills little more than half of it
    public void The_list_scrolls_from_its_sixth_line_on(int words, bool scrolls)
    {
        using var game = Game.StartReturning();
        Root.Data.packs[1].levels[2].record.bonusWordList.AddRange(Enumerable.Repeat("WOODWORM", words));
        Root.Data.gameData.record.bonusWordCount = 24;
        game.Play("open 1 2", "tap BounsWord", "wait 0.5", "text BonusWordPopup", "expect 24 / 25");

        var list = TZLPopupManager.CurrentPopup!.Owner.GetAllBelow<ScrollView>().Single();
        Assert.Equal(words, list.Owner.GetAllBelow<Text>().Single().Value.Split(", ").Count(word => word == "WOODWORM"));
        game.Play("swipe 0 -50 0 150", "wait 2");
        // Read after two seconds of rest, so a list that merely gives way to the finger and
        // springs back counts as not scrolling.
        Assert.Equal(scrolls, list.Content.AnchoredPosition.Y > 1);
        game.Play("key escape", "gone BonusWordPopup");
    }
}
