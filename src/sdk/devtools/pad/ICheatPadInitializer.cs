namespace Lexiglade.Devtools;

/// <summary>Tells the pad, as it first opens, which tabs it has.</summary>
public interface ICheatPadInitializer
{
    IReadOnlyList<ICheatPadViewCreator> CheatPadViewCreators { get; }

    /// <summary>The room that its views are laid out for.</summary>
    Vector2 ReferenceScale { get; }
}
