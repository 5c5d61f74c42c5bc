/*
 * Tests starts with missing or broken content and with damaged progress records. Without its
 * levels the game must show an alert, close, and keep the progress for a later start with sound
 * content. A single damaged record must not stop the start: the progress is rebuilt and no coins
 * are paid twice.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class DamagedStartTests
{
    private const string ContentFile = "Data.Root.MASTER.bin";

    [Theory]
    [InlineData(null)]
    [InlineData(new byte[0])]
    [InlineData(new byte[] { 0x12, 0x7F, 0x0A })]
    public void Without_its_levels_the_game_says_so_closes_and_has_lost_nothing(byte[]? content)
    {
        using var game = Game.StartReturning(level: 7, coins: 40);
        game.Host.ResourceOverrides[ContentFile] = content;
        game.Restart();
        game.Wait(1);
        game.Play("alert", "expect Lexiglade cannot start", "alert Quit");
        game.Until(() => !game.Host.IsRunning);
        Assert.NotEmpty(game.TakeErrors());

        // With the content sound again, the next start shows that the failed one did not overwrite
        // progress: level 7 means 6 cleared.
        game.Host.ResourceOverrides.Clear();
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((6, 40), (Director.GetClearCount(), Wallet.GetItemCount("coin")));
    }

    /// <summary>
    /// A cursor may also be readable and still point to a chapter or level that does not exist;
    /// these cases must end on level 23 too.
    /// </summary>
    [Theory]
    [InlineData("level 1", "{ broken")]
    [InlineData("the next level", "{ broken")]
    [InlineData("chapter 3", "{ broken")]
    [InlineData("cursor", "{ broken")]
    [InlineData("cursor", """{ "currPackIndex": 9999 }""")]
    [InlineData("cursor", """{ "currPackIndex": -1 }""")]
    [InlineData("cursor", """{ "currPackIndex": 1, "currLevelIndex": 8 }""")]
    public void A_damaged_record_costs_no_progress_and_pays_nothing_again(string record, string text)
    {
        using var game = Game.StartReturning(level: 23, coins: 40);
        // For a player at level 23, packs[3].levels[2] is that level, the first one not cleared.
        string key = record switch
        {
            "level 1" => Root.Data.packs[0].levels[0].GetKey(),
            "the next level" => Root.Data.packs[3].levels[2].GetKey(),
            "chapter 3" => Root.Data.packs[2].GetKey(),
            _ => Root.Data.gameData.GetKey(),
        };
        JsonFileSystem.SaveContext(key, text);
        game.Restart();
        game.UntilFirstPage();

        Assert.Equal(("MainPage", 22, 40), (TZLPageManager.CurrentPage?.Name, Director.GetClearCount(), Wallet.GetItemCount("coin")));
        Assert.True(RoreZururo.CheckDailyPuzzle());
        Assert.Equal(ProgressState.Open, Root.Data.packs[3].levels[2].record.state);
        game.Play("text MainTab/Play", "expect LEVEL 23");
        // All also passes when nothing was logged, as can happen for a cursor that is readable but
        // out of range. Errors of any other kind fail.
        Assert.All(game.TakeErrors(), line => Assert.Contains("is unreadable", line));
    }
}
