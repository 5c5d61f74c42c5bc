/*
 * Describes what SolverWebRequest.SendLog turns into query fields, for a single play or a whole
 * run; a null EndResult is sent as empty text, and null Values add no fields.
 */
namespace Lexiglade.Devtools;

/// <summary>One line of the solver's log on the server.</summary>
public interface ISolverWebRequestParameter
{
    string RunGroup { get; }
    int LevelIndex { get; }
    TimeSpan ExecutionTime { get; }
    string? EndResult { get; }
    int InitialMoveCount { get; }
    int UsedMoveCount { get; }
    string[]? Values { get; }
}

/// <inheritdoc cref="ISolverWebRequestParameter"/>
public sealed record DefaultSolverWebRequestParameter(
    string RunGroup, int LevelIndex, TimeSpan ExecutionTime, string? EndResult, int InitialMoveCount, int UsedMoveCount, string[]? Values)
    : ISolverWebRequestParameter;
