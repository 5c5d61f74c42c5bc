using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>Writes the results of a tester's own plays into a sheet, one row for each.</summary>
public sealed class PlayRecordManager : Singleton<PlayRecordManager>
{
    private IPlayRecordHandler? playRecordHandler;
    private SolverResultLogger? solverResultLogger;
    private int recordRow;

    public bool IsActive { get; private set; }
    public IBaseSheetData? SheetHeader { get; set; }

    public void SetPlayRecordHandler(IPlayRecordHandler? handler) => playRecordHandler = handler;

    public void StartRecord(string sheetName)
    {
        (IsActive, recordRow) = (true, SolverResultLogger.FirstRow);
        CreateLogger(sheetName, SheetHeader).Forget();
    }

    /// <summary>Stops the recording. Rows that are being sent still arrive.</summary>
    public void StopRecord() => (solverResultLogger, IsActive) = (null, false);

    /// <summary>Sends a result. Takes its row number at once, so that another result right after it gets the next row.</summary>
    public Task SendLog(IBaseSheetData result) =>
        IsActive && solverResultLogger is { } logger ? logger.SetRow(recordRow++, 1, result) : Task.CompletedTask;

    public Task CreateLogger(string sheetName, IBaseSheetData? header)
    {
        solverResultLogger = playRecordHandler is { } handler ? new SolverResultLogger(handler.GetGoogleSheetId()) : null;
        return solverResultLogger?.Create(sheetName, header) ?? Task.CompletedTask;
    }
}
