/*
 * Turns calls on a spreadsheet into form posts to a web app and converts the replies. The public
 * methods pick an order name and its arguments, Order adds the sheet's id and name, and Post sends
 * the form and parses the reply into a GoogleData. Methods that return arrays then parse the
 * reply's value a second time, since it is JSON inside JSON. The write methods return the reply as
 * it came, so a caller that cares about its result must look into it.
 */
using System.Globalization;
using System.Net;
using Lexiglade.Net;
using Newtonsoft.Json;
using Form = (string Name, object Value)[];
using JsonReader = Lexiglade.Puzzle.JsonReader;

namespace Lexiglade.Devtools;

/// <summary>Reads and writes one spreadsheet, with one request for each call and no second try. Rows and columns count from 1.</summary>
/// <remarks>A request that fails throws an <see cref="IOException"/>.</remarks>
public sealed class GoogleSheetManager(string sheetId)
{
    /// <summary>
    /// Holds the logging switch in Run's state instead of a static field, so the static property
    /// below reads and writes the value of the current Run.
    /// </summary>
    private sealed class State
    {
        public bool LogResponse;
    }

    public static string? webappURL => ServiceAddresses.Sheets;
    public static bool logResponse { get => Run.State<State>().LogResponse; set => Run.State<State>().LogResponse = value; }

    public async Task<string[,]?> GetRange(string sheetName, int row, int col, int width, int height) =>
        Grid(await Order("getRange", sheetName, row, col, [("width", width), ("height", height)]));

    public async Task<string[]?> GetRow(string sheetName, int row, int col, int width) =>
        Payload<string[]>(await Order("getRow", sheetName, row, col, [("width", width)]));

    public async Task<string[]?> GetColumn(string sheetName, int row, int col, int height) =>
        Payload<string[]>(await Order("getCol", sheetName, row, col, [("height", height)]));

    /// <summary>
    /// The cells travel as one JSON text in the value field, in the same form that GetRange reads
    /// back.
    /// </summary>
    public Task<GoogleData?> SetRange(string sheetName, int row, int col, string[,] values) =>
        Order("setRange", sheetName, row, col, [("value", JsonConvert.SerializeObject(values))]);

    public Task<GoogleData?> SetRow(string sheetName, int row, int col, string[] values) =>
        Order("setRow", sheetName, row, col, [("value", JsonConvert.SerializeObject(values))]);

    public Task<GoogleData?> SetColumn(string sheetName, int row, int col, string[] values) =>
        Order("setCol", sheetName, row, col, [("value", JsonConvert.SerializeObject(values))]);

    public Task<GoogleData?> SetColor(string sheetName, int row, int col, int width, int height, string color) =>
        Order("setColor", sheetName, row, col, [("width", width), ("height", height), ("value", color)]);

    public Task<GoogleData?> SetValue(string sheetName, int row, int col, string value) =>
        Order("setValue", sheetName, row, col, [("value", value)]);

    /// <summary>
    /// Returns the whole reply, so the cell's text is in its value and may be null.
    /// </summary>
    public Task<GoogleData?> GetValue(string sheetName, int row, int col) => Order("getValue", sheetName, row, col, []);
    public Task<GoogleData?> CreateSheet(string sheetName) => Order("createSheet", sheetName);
    public Task<GoogleData?> CreateSheetIfNotExist(string sheetName) => Order("createSheetIfNotExist", sheetName);
    public Task<GoogleData?> DeleteSheetIfExist(string sheetName) => Order("deleteSheetIfExist", sheetName);
    /// <summary>
    /// An unreadable reply or a missing value becomes an empty text, which bool.Parse rejects with
    /// a FormatException. The failure therefore cannot pass for "no such sheet", and
    /// SolverResultLogger.Create relies on such a throw to give up its sheet.
    /// </summary>
    public async Task<bool> HasSheet(string sheetName) => bool.Parse((await Order("hasSheet", sheetName))?.value ?? "");

    /// <summary>
    /// Throws a FormatException on a missing value rather than returning 0, which a caller would
    /// take for an empty sheet and might then write over filled rows.
    /// </summary>
    public async Task<int> GetLastRow(string sheetName) =>
        int.Parse((await Order("getLastRow", sheetName))?.value ?? "", CultureInfo.InvariantCulture);

    /// <summary>
    /// If the last row is 7, the result is 8.
    /// </summary>
    public async Task<int> GetFirstEmptyRow(string sheetName) => await GetLastRow(sheetName) + 1;
    public async Task<string[,]?> GetDataRange(string sheetName) => NoteIfNone(Grid(await Order("getDataRange", sheetName)));

    /// <summary>
    /// Calls Post directly because this order concerns the whole spreadsheet and has no sheet name
    /// to send.
    /// </summary>
    public async Task<string[]?> GetSheetNames() =>
        NoteIfNone(Payload<string[]>(await Post([("order", "getSheetNames"), ("sheetId", sheetId)])));

    /// <summary>Returns null if the reply cannot be read.</summary>
    public static async Task<GoogleData?> Post(Form form)
    {
        Log.Info("sending request...");
        // Encoding keeps a cell's own & or = from splitting the form: "a&b" is sent as "a%26b".
        // The invariant culture keeps numbers the same on every device.
        var fields = form.Select(field =>
            $"{field.Name}={WebUtility.UrlEncode(Convert.ToString(field.Value, CultureInfo.InvariantCulture))}");
        var headers = new Dictionary<string, string> { [WebRequestHelper.CONTENT_TYPE] = "application/x-www-form-urlencoded" };
        var (error, text) = await WebRequestHelper.Post(webappURL, string.Join('&', fields), float.PositiveInfinity, headers);
        // A failed request throws, while a reply that arrives but cannot be parsed gives null
        // below. Callers have to handle both.
        if (error.text != null)
            throw new IOException($"The spreadsheet does not answer: {error.text}");

        Log.Info("done: True");
        if (logResponse)
            Log.Info("respond: " + text);

        try
        {
            return JsonReader.Deserialize<GoogleData>(text ?? "");
        }
        catch (Puzzle.JsonDeserializationException failure)
        {
            Log.Error($"json deserialize error: {failure.Message}, respond text={text}");
            return null;
        }
    }

    /// <summary>
    /// Gives null for an unreadable reply and for an empty value alike. A value that is present but
    /// is not the expected JSON throws here, outside the catch in Post.
    /// </summary>
    private static T? Payload<T>(GoogleData? reply) where T : class =>
        string.IsNullOrEmpty(reply?.value) ? null : JsonReader.Deserialize<T>(reply.value);

    private static string[,]? Grid(GoogleData? reply) => Payload<string[,]>(reply);

    /// <summary>
    /// Only logs the missing result and passes the value through unchanged, so the caller still
    /// receives the null.
    /// </summary>
    private static T? NoteIfNone<T>(T? value) where T : class
    {
        if (value == null)
            Log.Info("result.value == null");

        return value;
    }

    private Task<GoogleData?> Order(string order, string sheetName) =>
        Post([("order", order), ("sheetId", sheetId), ("sheetName", sheetName)]);

    /// <summary>
    /// Appends the order's own fields after the five shared ones. GetRow, for example, adds just
    /// the width.
    /// </summary>
    private Task<GoogleData?> Order(string order, string sheetName, int row, int col, Form more) =>
        Post([("order", order), ("sheetId", sheetId), ("sheetName", sheetName), ("row", row), ("col", col), .. more]);
}
