/*
 * Tests what becomes of progress and coins when the item catalogue or the preferences file is
 * damaged, missing, locked or cannot be written. A test damages the data while no run uses it,
 * starts again, and checks the alerts and the Standing of cleared levels and coins. The alerts
 * must come once, so most tests also look for a second one that must not appear.
 */
using System.Text;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Tests.Shell;

public class DamagedStoreTests
{
    private const string Catalogue = "TillMasterScriptable.json";

    private static (int, int) Standing => (Director.GetClearCount(), Wallet.GetItemCount("coin"));

    /// <summary>
    /// The second value replaces the first in the catalogue: broken syntax, a misspelt list name
    /// and a misspelt coin. With null the override itself is null.
    /// </summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData("{", "z")]
    [InlineData("inventoryItems", "inventoryItemr")]
    [InlineData("\"coin\"", "\"cohn\"")]
    public void Without_its_catalogue_the_game_says_so_closes_and_keeps_the_coins(string? sound, string? damaged)
    {
        using var game = Game.StartReturning(level: 26, coins: 5000);
        game.Host.ResourceOverrides[Catalogue] =
            sound == null ? null : Encoding.UTF8.GetBytes(Resources.Text(Catalogue)!.Replace(sound, damaged));
        game.Restart();
        // Pausing and resuming while the alert is open must neither close it nor let the game go
        // on.
        game.Play("until SystemAlert", "alert", "expect Lexiglade cannot start", "pause", "resume", "alert Quit");
        game.Until(() => !game.Host.IsRunning);
        Assert.NotEmpty(game.TakeErrors());

        game.Host.ResourceOverrides.Clear();
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((25, 5000), Standing);
    }

    [Theory]
    [InlineData("cut to nothing")]
    [InlineData("cut in half")]
    [InlineData("a bit of the header")]
    [InlineData("a bit of the table's name")]
    [InlineData("a bit of a page's count of entries")]
    [InlineData("a bit of the wallet")]
    public void A_damaged_store_falls_back_on_its_copy_and_says_so_once(string damage)
    {
        using var game = Played(out string file);
        byte[] bytes = File.ReadAllBytes(file);
        // Latin-1 maps every byte to one character and back, so the wallet case changes a single
        // digit and keeps the file's length and layout. The cases of one bit flip the lowest bit
        // of the byte at 18, at the start of "entries (" or at 4100.
        if (damage.StartsWith("cut"))
            bytes = bytes[..(damage == "cut in half" ? bytes.Length / 2 : 0)];
        else if (damage.EndsWith("wallet"))
            bytes = Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace("\"coin\", 5000", "\"coin\", 1000"));
        else
            bytes[damage.Contains("header") ? 18 : damage.Contains("name") ? bytes.AsSpan().IndexOf("entries ("u8) : 4096 + 4] ^= 1;

        File.WriteAllBytes(file, bytes);
        game.Kill();
        game.UntilFirstPage().Play("alert", "expect Your progress was restored", "alert ok", "alert", "expect no alert");
        Assert.Equal((25, 5000), Standing);

        // The restored store must take new changes: the coin survives another start, and the
        // message does not return.
        Wallet.Gain("coin", 1, "test");
        game.Restart();
        game.UntilFirstPage().Play("alert", "expect no alert");
        Assert.Equal((25, 5001), Standing);
    }

    [Fact]
    public void A_store_that_was_deleted_comes_back_from_its_copy()
    {
        using var game = Played(out string file);
        File.Delete(file);
        game.Kill();
        game.UntilFirstPage().Play("alert", "expect Your progress was restored", "alert ok");
        Assert.Equal((25, 5000), Standing);
    }

    [Fact]
    public void A_store_that_cannot_be_claimed_is_read_all_the_same()
    {
        using var game = Played(out string file);

        // A folder in the lock's place is refused as a read-only file is, and also to a user who may write anywhere.
        File.Delete(file + ".lock");
        Directory.CreateDirectory(file + ".lock");
        // Without the copy, the 25 levels and 5000 coins can only come from the store itself.
        File.Delete(file + ".copy");
        game.Kill();
        game.UntilFirstPage().Play("alert", "expect Nothing can be saved", "alert ok", "open 3 0", "wait 5", "alert", "expect no alert");
        Assert.Equal((25, 5000), Standing);
    }

    /// <summary>
    /// A short failure stays silent: no alert after 4 seconds, one after 8. It is not repeated
    /// during the next 20, and the recovery is reported once as well. The coin gained while the
    /// disk was full must still be there after a kill.
    /// </summary>
    [Fact]
    public void A_store_that_cannot_be_written_for_long_is_told_once_and_so_is_the_end_of_it()
    {
        using var game = Game.StartReturning(level: 26, coins: 5000);
        game.UntilFirstPage();
        game.Play("disk full");
        Wallet.Gain("coin", 1, "test");
        game.Play("wait 4", "alert", "expect no alert", "wait 4", "alert", "expect Nothing can be saved", "alert ok",
            "wait 20", "alert", "expect no alert", "disk ok", "wait 4", "alert", "expect Everything is saved", "alert ok",
            "wait 9", "alert", "expect no alert");
        Assert.Single(game.TakeErrors());
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((25, 5001), Standing);
    }

    [Fact]
    public void An_unreadable_date_does_not_reset_the_daily_puzzles()
    {
        using var game = Game.StartReturning(level: 26);
        Root.Data.daily[2].levels[4].SaveState(ProgressState.Cleared);
        Preferences.Set("DAILY_LastDay", "03/1#/2026");

        // The order matters, as both starts use the same store. The first must keep the cleared
        // puzzle in spite of the unreadable date; the second, in another year, must reset it as
        // usual.
        Assert.Equal(ProgressState.Cleared, StateAt(null));
        Assert.Equal(ProgressState.Locked, StateAt("2027-01-01T12:00"));

        int StateAt(string? time)
        {
            game.Restart(time);
            game.UntilFirstPage();
            return Root.Data.daily[2].levels[4].record.state;
        }
    }

    /// <summary>A game that was closed after its second start.</summary>
    private static Game Played(out string file)
    {
        var game = Game.StartReturning(level: 26, coins: 5000);
        game.Restart();
        // The run is closed before the path is handed out, so the tests change the file while this
        // run no longer uses it.
        game.UntilFirstPage().Host.Run.Close();
        file = Path.Combine(game.Host.DataFolder, "preferences.db");
        return game;
    }
}
