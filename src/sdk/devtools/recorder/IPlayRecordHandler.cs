namespace Lexiglade.Devtools;

/// <summary>Names the spreadsheet for a game's recorded plays. This game has none.</summary>
public interface IPlayRecordHandler
{
    string GetGoogleSheetId();
}
