/*
 * Tests the restoring of levels from an amount given as text. It may clear levels and move the
 * cursor forward, but takes nothing back.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Tests.Shell;

public sealed class CustomerCareTests
{
    /// <summary>
    /// An amount of 10 clears 11 levels. Text that is no number changes nothing, and a huge number
    /// stops at the last level, 308.
    /// </summary>
    [Theory]
    [InlineData(5, "10", 11, 11)]
    [InlineData(12, "10", 11, 12)]
    [InlineData(5, "ten", 4, 5)]
    [InlineData(5, "2147483647", 308, 308)]
    public void A_restore_clears_the_levels_up_to_its_own_and_never_takes_any_back(int level, string amount, int cleared, int cursor)
    {
        using var game = Game.StartReturning(level);
        CCCustom.Instance.RestoreLevel(amount);

        var record = Root.Data.gameData.record;
        Assert.Equal(cursor, RoreZururo.GetLevel(record.currPackIndex, record.currLevelIndex));
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(cleared, Root.Data.packs.SelectMany(pack => pack.levels).Count(each => each.record.state == ProgressState.Cleared));
    }

    [Theory]
    [InlineData(1, ProgressState.Open)]
    [InlineData(0, ProgressState.Cleared)]
    public void The_cursors_chapter_is_open_and_cleared_when_all_its_levels_are(int levelsLeft, int state)
    {
        using var game = Game.StartReturning();
        // GetLevel(2, 0) is the first level of the third chapter, so the two chapters before it
        // hold one level fewer. As a restore clears one more than its amount, subtracting 2 clears
        // exactly these, and subtracting 3 leaves one open.
        CCCustom.Instance.RestoreLevel($"{RoreZururo.GetLevel(2, 0) - 2 - levelsLeft}");
        Assert.Equal([ProgressState.Cleared, state], Root.Data.packs.Take(2).Select(pack => pack.record.state));
    }
}
