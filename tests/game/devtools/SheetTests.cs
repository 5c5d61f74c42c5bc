/*
 * Checks the client for online sheets against the game's own test server, and the recorder that
 * writes plays through it. Each call gives a task that game.Await carries to its end while the
 * game runs. Rows and columns count from 1, and a range is given as first row, first column,
 * number of rows and number of columns. The tests cover reading back, refusals, unreadable replies
 * and adding rows below older ones.
 */
using Lexiglade.Devtools;
using static Lexiglade.Tests.Devtools.Testing;

namespace Lexiglade.Tests.Devtools;

public sealed class SheetTests
{
    private readonly GoogleSheetManager book = new("book");

    [Fact]
    public void What_is_written_is_read_back()
    {
        using var game = Tester();
        // The ampersand in the name, like the quotes, the umlaut and the equals sign below, would
        // come back changed if a value were not encoded on its way.
        Assert.False(game.Await(book.HasSheet("a&b")));
        game.Await(book.CreateSheet("a&b"));
        game.Await(book.SetRange("a&b", 2, 1, new[,] { { "1", "\"ü\"" }, { "2026-03-10T12:00:00Z", "x=y" } }));
        game.Await(book.SetRow("a&b", 1, 1, ["a", "b", "c"]));
        game.Await(book.SetColumn("a&b", 2, 3, ["d", "e"]));
        game.Await(book.SetValue("a&b", 7, 1, "last"));
        // Colours two rows from row 7 on. Row 8 still counts as empty afterwards, so colour alone
        // is not content.
        game.Await(book.SetColor("a&b", 7, 1, 2, 3, "#ff0000"));
        game.Await(book.CreateSheetIfNotExist("a&b"));

        Assert.Equal(8, game.Await(book.GetFirstEmptyRow("a&b")));
        // The writes overlap into one table: row 1 is a, b, c; row 2 is 1, "ü", d; row 3 is the
        // time, x=y, e. Two rows and two columns from (1, 2) are therefore b, c and "ü", d.
        Assert.Equal(new[,] { { "b", "c" }, { "\"ü\"", "d" } }, game.Await(book.GetRange("a&b", 1, 2, 2, 2)));
        // Four cells are asked for where three are filled, and the missing one comes back as an
        // empty text.
        Assert.Equal(["2026-03-10T12:00:00Z", "x=y", "e", ""], game.Await(book.GetRow("a&b", 3, 1, 4))!);
        Assert.Equal(["c", "d", "e"], game.Await(book.GetColumn("a&b", 1, 3, 3))!);
        Assert.Equal("last", game.Await(book.GetValue("a&b", 7, 1))!.value);
        // The data reaches to row 7 and column 3, which makes 21 cells with the empty rows 4 to 6
        // counted in.
        Assert.Equal(21, game.Await(book.GetDataRange("a&b"))!.Length);
        Assert.Equal(["a&b"], game.Await(book.GetSheetNames())!);
        Assert.Empty(game.Await(new GoogleSheetManager("other").GetSheetNames())!);

        game.Await(book.DeleteSheetIfExist("a&b"));
        game.Await(book.CreateSheet("a&b"));
        // Deleting must take the content too, or the new sheet of the same name would still have
        // rows.
        Assert.Equal(0, game.Await(book.GetLastRow("a&b")));
    }

    [Fact]
    public void A_refusal_fails_the_operation_and_a_reply_that_is_no_record_gives_none()
    {
        using var game = Tester();
        game.Await(book.CreateSheet("s"));
        // This range has 1,001,000 cells, and the refusal must reach the caller as an exception,
        // just as for row 0 or a missing sheet.
        Assert.Throws<IOException>(() => game.Await(book.GetRange("s", 1, 1, 1001, 1000)));
        Assert.Throws<IOException>(() => game.Await(book.SetValue("s", 0, 1, "x")));
        Assert.Throws<IOException>(() => game.Await(book.SetValue("missing", 1, 1, "x")));
        foreach (string id in new[] { "", "another" })
        {
            game.Server.Settings.SheetId = id;
            Assert.Throws<IOException>(() => game.Await(book.HasSheet("s")));
        }

        // With this id the server answers again, so what follows tests a garbled reply and not a
        // refusal.
        game.Server.Settings.SheetId = "testers";
        game.Play("net garble macros");
        Assert.Null(game.Await(book.GetRow("s", 1, 1, 1)));
        // A row can be given as null when the reply is unreadable, but a row number cannot, so
        // this call throws.
        Assert.Throws<FormatException>(() => game.Await(book.GetLastRow("s")));
        Assert.All(game.TakeErrors(), error => Assert.StartsWith("json deserialize error", error));
    }

    [Fact]
    public void Recorded_plays_get_a_row_each_below_those_that_are_there()
    {
        using var game = Tester();
        var recorder = PlayRecordManager.Instance;
        recorder.SetPlayRecordHandler(new QuickSolver());
        recorder.SheetHeader = new Match3SolverHeader();
        game.Play("right 0 0 0.6", "tap Tabs/PlayRecord");
        foreach (int first in new[] { 1, 3 })
        {
            game.Play("tap Start");
            // The result is not awaited, as in a real play. The wait at the end of each round
            // gives the rows time to arrive.
            recorder.SendLog(new SolverResult(first, "won")).Forget();
            recorder.SendLog(new Match3SolverResult { LevelIndex = first + 1, LeftMissions = [("ice", 2), ("jam", 1)] }).Forget();
            game.Play("tap Stop");
            // Sent after Stop, so 99 must appear in no row.
            recorder.SendLog(new SolverResult(99, "unheard")).Forget();
            game.Wait(1);
        }

        string[] rows = game.Sheet("Lexiglade:2026-03-10");
        // One heading serves both recordings. A SolverResult starts its row with the level, while
        // a Match3SolverResult has an empty first cell and its level in the third, which is why
        // rows[4] shows 4 there.
        Assert.Equal(["RepoId", "1", "", "3", ""], rows.Select(row => row.Split(" | ")[0]));
        Assert.Equal(" | 1.0.0 | 4 | 1 | WIN | 0 | 0 | 0 | ice:2,jam:1 |  |  | 0 | 0 | 0 | 0", rows[4]);
    }
}
