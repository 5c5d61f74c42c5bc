namespace Lexiglade.Content;

/// <summary>Turns one kind of content into resources, independently of all other kinds.</summary>
/// <param name="Inputs">
/// Every file and folder that the result depends on, the step's own code included, from the repository's root. The step is skipped while
/// none of them changes.
/// </param>
public sealed record Step(string Name, IReadOnlyList<string> Inputs, Action<StepWork> Make);
