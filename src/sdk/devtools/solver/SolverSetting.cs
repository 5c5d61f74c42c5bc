namespace Lexiglade.Devtools;

/// <summary>The settings of one run of the solver.</summary>
/// <param name="sheetName">If blank, no sheet is written.</param>
/// <param name="levels">Numbers and ranges, like "3,5-7,9-".</param>
/// <param name="playCount">Plays of each level.</param>
public sealed record SolverSetting(
    string sheetName, string levels, bool randomMode = false, int randomModeCount = 0, bool advanceAfterWinning = false,
    int playCount = 1, float allowedMoveMultiplier = SolverSetting.DefaultMoveMultiplier)
{
    public const float DefaultMoveMultiplier = 3;
}
