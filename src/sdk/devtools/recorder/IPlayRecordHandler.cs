namespace Lexiglade.Devtools;

/// <summary>Gives the id of the spreadsheet for a game's recorded plays. This game has none.</summary>
public interface IPlayRecordHandler
{
    string GetGoogleSheetId();
}
