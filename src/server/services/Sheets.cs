/*
 * Answers a spreadsheet client over HTTP by storing its sheets as rows in SQL tables. Answer
 * checks the address, reads the form and passes the order to CarryOut, which looks up the sheet's
 * id and picks one arm of a switch. The arms build an Area and hand it to Get, Set or Paint, and
 * their result goes back as the text "value" of the reply. Writes come first and are counted
 * afterwards, so a limit is checked against the new total. Operators reach the same reading code
 * through Print.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>The testers' spreadsheets: named tables of texts. Rows and columns count from 1.</summary>
public sealed class Sheets(Backend backend) : Service(backend)
{
    /// <summary>The most cells in all sheets together, and in one range. It is also the highest number of a row or column.</summary>
    public const int MostCells = 1_000_000;

    private const int MostSheets = 10_000, LongestCell = 5000;

    /// <summary>
    /// Row and Col name the first cell, counting from 1. Row 2, column 3, width 4 and height 1
    /// cover columns 3 to 6 of row 2.
    /// </summary>
    private sealed record Area(long Sheet, int Row, int Col, int Width, int Height);

    /// <summary>
    /// The default for text lets Paint add a cell that has only a color. The key starts with sheet
    /// and y, so the cells of a sheet are stored row by row.
    /// </summary>
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS sheets (id INTEGER PRIMARY KEY, book TEXT NOT NULL, name TEXT NOT NULL, UNIQUE (book, name));
        CREATE TABLE IF NOT EXISTS sheet_cells (
            sheet INTEGER NOT NULL, y INTEGER NOT NULL, x INTEGER NOT NULL, text TEXT NOT NULL DEFAULT '', color TEXT,
            PRIMARY KEY (sheet, y, x)) WITHOUT ROWID;
        """;

    public override IEnumerable<Route> Routes => [Route.Post("/macros/s/*", Who.Anyone, Answer) with { Cost = 1, LongestBody = Limits.Body }];

    public override IEnumerable<OperatorCommand> Commands => [new("sheet NAME", Print)];

    /// <summary>
    /// A missing field fails to parse like any other bad number. 0 is refused, and 1000000 is the
    /// last number accepted.
    /// </summary>
    private static int Number(Dictionary<string, string> form, string field) =>
        int.TryParse(form.GetValueOrDefault(field), CultureInfo.InvariantCulture, out int number) && number is >= 1 and <= MostCells
            ? number
            : throw Refusal.Malformed();

    /// <summary>
    /// The JSON text "null" parses without an exception, so it needs its own refusal beside broken
    /// JSON.
    /// </summary>
    private static T Read<T>(string text) where T : class
    {
        try
        {
            return Json.Read<T>(text) ?? throw Refusal.Malformed();
        }
        catch (JsonException)
        {
            throw Refusal.Malformed();
        }
    }

    private static string Written(long number) => number.ToString(CultureInfo.InvariantCulture);

    private Reply Answer(Call call)
    {
        // The comparison takes the same time wherever the first difference is, so the time of a
        // reply does not tell how much of a guessed id is right. Without a SheetId in the
        // settings, each request gets a 404.
        byte[] asked = Encoding.UTF8.GetBytes(call.Tail), served = Encoding.UTF8.GetBytes($"{Settings.SheetId}/exec");
        if (string.IsNullOrEmpty(Settings.SheetId) || !CryptographicOperations.FixedTimeEquals(asked, served))
            return Reply.Failure("not found", 404);

        var form = call.Form();
        string order = Limits.Name(form.GetValueOrDefault("order")), sheetId = Limits.Id(form.GetValueOrDefault("sheetId"));
        // Listing the names concerns the whole book, so this order needs no sheet name.
        string sheetName = order == "getSheetNames" ? "" : Limits.Id(form.GetValueOrDefault("sheetName"));
        string value = CarryOut(order, sheetId, sheetName, form);
        // The value is a string even for a grid, so a client has to parse the reply and then the
        // JSON inside it.
        return Reply.Json(new { sheetId, sheetName, order, result = "success", msg = "", value });
    }

    private string CarryOut(string order, string book, string name, Dictionary<string, string> form)
    {
        // 0 means that the sheet does not exist.
        long sheet = Data.Number("SELECT id FROM sheets WHERE book = $1 AND name = $2", book, name);
        // The order of the arms matters. The creating and deleting orders must come before the arm
        // that refuses a missing sheet, because they accept one. The second
        // "createSheetIfNotExist" and "createSheet" are only reached when the sheet exists.
        return order switch
        {
            "getSheetNames" => Json.Write(Data.Rows("SELECT name FROM sheets WHERE book = $1 ORDER BY id", row => row.GetString(0), book)),
            "hasSheet" => sheet != 0 ? "true" : "false",
            "createSheet" or "createSheetIfNotExist" when sheet == 0 => Create(book, name),
            "createSheetIfNotExist" => "",
            "createSheet" => throw new Refusal("sheet exists", 409),
            "deleteSheetIfExist" => Delete(sheet),
            _ when sheet == 0 => throw new Refusal("no such sheet", 404),
            "getLastRow" => Written(Used(sheet).Height),
            "getDataRange" => Json.Write(Get(Used(sheet))),
            "getRange" => Json.Write(Get(At(Number(form, "width"), Number(form, "height")))),
            "getRow" => Json.Write(Get(At(Number(form, "width"), 1))[0]),
            "getCol" => Json.Write(Get(At(1, Number(form, "height"))).Select(row => row[0])),
            "getValue" => Get(At(1, 1))[0][0],
            "setRange" => Set(At(1, 1), Read<string?[]?[]>(Value())),
            "setRow" => Set(At(1, 1), [Read<string?[]>(Value())]),
            "setCol" => Set(At(1, 1), [.. Read<string?[]>(Value()).Select(cell => new[] { cell })]),
            "setValue" => Set(At(1, 1), [[Value()]]),
            "setColor" => Paint(At(Number(form, "width"), Number(form, "height")), Limits.Name(Value())),
            _ => throw Refusal.Malformed(),
        };

        // The position is read here, and not before the switch, because orders such as "hasSheet"
        // come without one.
        Area At(int width, int height) => new(sheet, Number(form, "row"), Number(form, "col"), width, height);
        string Value() => form.GetValueOrDefault("value") ?? throw Refusal.Malformed();
    }

    private string Create(string book, string name)
    {
        Data.Run("INSERT INTO sheets (book, name) VALUES ($1, $2)", book, name);
        // The count includes the new sheet, so the 10,000th is accepted and the next one refused.
        // It covers the sheets of all books.
        return Data.Number("SELECT count(*) FROM sheets") <= MostSheets ? "" : throw Refusal.TooLarge();
    }

    private string Delete(long sheet)
    {
        // No foreign key removes the cells. If they stayed, they would count in CheckRoom, and
        // SQLite could give the freed id to a new sheet, which would then show them.
        Data.Run("DELETE FROM sheet_cells WHERE sheet = $1", sheet);
        Data.Run("DELETE FROM sheets WHERE id = $1", sheet);
        return "";
    }

    /// <summary>Returns the area from the first cell to the last row and column that contain a text.</summary>
    private Area Used(long sheet) => new(sheet, 1, 1,
        (int)Data.Number("SELECT max(x) FROM sheet_cells WHERE sheet = $1 AND text != ''", sheet),
        (int)Data.Number("SELECT max(y) FROM sheet_cells WHERE sheet = $1 AND text != ''", sheet));

    private string[][] Get(Area area)
    {
        // Multiply as long: a width and height of 1,000,000 each would overflow an int.
        if ((long)area.Width * area.Height > MostCells)
            throw Refusal.TooLarge();

        // Cells without a row in the table read as "". Each grid row needs its own array, or a
        // text would appear in all of them.
        string[][] grid = [.. Enumerable.Range(0, area.Height).Select(_ => Enumerable.Repeat("", area.Width).ToArray())];
        const string Within = "SELECT y, x, text FROM sheet_cells WHERE sheet = $1 AND y >= $2 AND y < $3 AND x >= $4 AND x < $5";
        // The ends are exclusive. For row 5 and column 2, a cell at y 6 and x 4 lands in
        // grid[1][2].
        var cells = Data.Rows(Within, row => (row.GetInt32(0), row.GetInt32(1), row.GetString(2)),
            area.Sheet, area.Row, area.Row + area.Height, area.Col, area.Col + area.Width);
        foreach (var (y, x, text) in cells)
            grid[y - area.Row][x - area.Col] = text;

        return grid;
    }

    /// <summary>
    /// The rows decide how much is written, not the size of the area, and they may differ in
    /// length. A null row is refused, but a null cell becomes "". The conflict clause changes only
    /// the text, so a cell keeps its color.
    /// </summary>
    private string Set(Area from, string?[]?[] rows)
    {
        const string Write = "INSERT INTO sheet_cells (sheet, y, x, text) VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET text = $4";
        foreach (var (y, row) in rows.Index())
        {
            foreach (var (x, text) in (row ?? throw Refusal.Malformed()).Index())
                Data.Run(Write, from.Sheet, from.Row + y, from.Col + x, text?.Length > LongestCell ? throw Refusal.TooLarge() : text ?? "");
        }

        return CheckRoom();
    }

    private string Paint(Area area, string color)
    {
        if ((long)area.Width * area.Height > MostCells)
            throw Refusal.TooLarge();

        const string Write = "INSERT INTO sheet_cells (sheet, y, x, color) VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET color = $4";
        // Walks the area row by row. With width 3, i = 4 is the second row and second column. The
        // product fits an int because of the check above.
        for (int i = 0; i < area.Width * area.Height; i++)
            Data.Run(Write, area.Sheet, area.Row + i / area.Width, area.Col + i % area.Width, color);

        return CheckRoom();
    }

    /// <summary>
    /// Cells that were emptied or only painted count too, though Used skips them. Overwriting adds
    /// no row, so it still works when the tables are full. The empty text is the callers' result.
    /// </summary>
    private string CheckRoom() => Data.Number("SELECT count(*) FROM sheet_cells") <= MostCells ? "" : throw Refusal.TooLarge();

    /// <summary>Prints the sheets with this name, of all spreadsheets.</summary>
    private IEnumerable<string> Print(IReadOnlyList<string> words)
    {
        // Several books can have a sheet with this name, so their rows are printed one sheet after
        // the other, the oldest first.
        var sheets = Data.Rows("SELECT id FROM sheets WHERE name = $1 ORDER BY id", row => row.GetInt64(0), words[0]);
        if (sheets.Count > 0)
            return sheets.SelectMany(sheet => Get(Used(sheet))).Select(row => string.Join(" | ", row));

        var names = Data.Rows("SELECT DISTINCT name FROM sheets ORDER BY id DESC LIMIT 10", row => row.GetString(0));
        throw new OperatorError($"there is no sheet '{words[0]}'{(names.Count > 0 ? $"; the newest are {Json.Write(names)}" : "")}");
    }
}
