namespace Lexiglade.Devtools;

/// <summary>The tabs for a game that sets no initializer: cheats, solver and recorder.</summary>
public sealed class DefaultCheatPadInitializer : ICheatPadInitializer
{
    public IReadOnlyList<ICheatPadViewCreator> CheatPadViewCreators =>
        [new CheatViewCreator(), new SolverViewCreator(), new PlayRecordViewCreator()];

    public Vector2 ReferenceScale => new(720, 720);
}
