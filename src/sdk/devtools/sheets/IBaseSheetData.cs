namespace Lexiglade.Devtools;

/// <summary>The result of one play, as a row of a sheet.</summary>
public interface IBaseSheetData
{
    int LevelIndex { get; }
    string? EndResult { get; }
    int InitialMoveCount { get; }
    int UsedMoveCount { get; }

    /// <summary>The cells, from left to right.</summary>
    string[] GetValue();
}
