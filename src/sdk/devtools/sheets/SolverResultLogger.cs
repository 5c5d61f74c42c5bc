namespace Lexiglade.Devtools;

/// <summary>Writes results into one sheet, below the rows that it holds already.</summary>
public sealed class SolverResultLogger(string sheetId)
{
    /// <summary>The row below the header.</summary>
    public const int FirstRow = 2;

    private readonly GoogleSheetManager sheetManager = new(sheetId);

    /// <summary>Despite its name, the number of rows that earlier runs have filled.</summary>
    private int columnOffset;

    private bool busy;

    public string SheetName { get; private set; } = "";
    public bool IsValidSheet => !string.IsNullOrEmpty(SheetName);

    /// <summary>Finds or creates the sheet, and writes its header. Other writes wait until the number of filled rows is known.</summary>
    public async Task Create(string sheetName, IBaseSheetData? header)
    {
        (SheetName, busy, columnOffset) = (sheetName, true, 0);
        try
        {
            if (await sheetManager.HasSheet(sheetName))
                columnOffset = Math.Max(await sheetManager.GetLastRow(sheetName) - 1, 0);
            else
                await sheetManager.CreateSheet(sheetName);
        }
        catch
        {
            // Without the number of filled rows, this run could overwrite the rows of an earlier one.
            SheetName = "";
            throw;
        }
        finally
        {
            busy = false;
        }

        if (header != null)
            await sheetManager.SetRow(sheetName, 1, 1, header.GetValue());
    }

    public async Task SetRow(int row, int col, IBaseSheetData result)
    {
        await Wait.Until(() => !busy);
        if (IsValidSheet)
            await sheetManager.SetRow(SheetName, columnOffset + row, col, result.GetValue());
    }

    /// <summary>Writes a block of rows, as wide as its first row. Throws if another row is shorter.</summary>
    public async Task SetRange(int row, int col, IReadOnlyList<IBaseSheetData> results)
    {
        await Wait.Until(() => !busy);
        if (!IsValidSheet || results.Count == 0)
            return;

        string[][] rows = [.. results.Select(result => result.GetValue())];
        int width = rows[0].Length;
        if (rows.Any(cells => cells.Length < width))
            throw new InvalidDataException($"A row for the sheet {SheetName} has fewer cells than the first of its block.");

        string[,] block = new string[rows.Length, width];
        for (int i = 0; i < block.Length; i++)
            block[i / width, i % width] = rows[i / width][i % width];

        await sheetManager.SetRange(SheetName, columnOffset + row, col, block);
    }
}
