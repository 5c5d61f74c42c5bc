namespace Lexiglade.Devtools;

/// <summary>A reply of the spreadsheets' web app.</summary>
public sealed class GoogleData
{
    public string? sheetId, sheetName;
    public int col, row, width, height;
    public string? order, result, msg;

    /// <summary>Depends on the order: an array or an array of rows as JSON, a number, a boolean, or a cell's text.</summary>
    public string? value;
}
