namespace Lexiglade.Devtools;

/// <summary>Lists the pad's tabs. The pad reads the list when it first opens.</summary>
public interface ICheatPadInitializer
{
    IReadOnlyList<ICheatPadViewCreator> CheatPadViewCreators { get; }

    /// <summary>The size of the stage that the views are laid out for.</summary>
    Vector2 ReferenceScale { get; }
}
