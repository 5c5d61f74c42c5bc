namespace Lexiglade.Devtools;

/// <summary>A game's own automatic player, for the <see cref="SolverManager"/>. This game has none.</summary>
public interface ISolverHandler
{
    int GetLastLevelIndex();
    void StartLevel(int level);

    /// <summary>Plays the level that is open, and then calls <see cref="SolverManager.OnLevelFinished"/>.</summary>
    void StartSolver();

    void StopSolver();
    string GetGoogleSheetId();
}
