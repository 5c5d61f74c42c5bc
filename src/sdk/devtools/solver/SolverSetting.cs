namespace Lexiglade.Devtools;

/// <summary>What one run of the solver is to do.</summary>
/// <param name="sheetName">With a blank one no sheet is written.</param>
/// <param name="levels">Numbers and ranges, like "3,5-7,9-".</param>
/// <param name="playCount">Plays of each level.</param>
public sealed record SolverSetting(
    string sheetName, string levels, bool randomMode = false, int randomModeCount = 0, bool advanceAfterWinning = false,
    int playCount = 1, float allowedMoveMultiplier = SolverSetting.DefaultMoveMultiplier)
{
    public const float DefaultMoveMultiplier = 3;
}
