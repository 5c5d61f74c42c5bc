namespace Lexiglade.Devtools;

/// <summary>One tab of the pad: its title, and the pooled item that is its view.</summary>
public interface ICheatPadViewCreator
{
    string GetTabTitle();
    string GetPrefabName();
}

public sealed class CheatViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Cheat";
    public string GetPrefabName() => nameof(CheatView);
}

public sealed class SolverViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Solver";
    public string GetPrefabName() => nameof(SolverView);
}

public sealed class PlayRecordViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "PlayRecord";
    public string GetPrefabName() => nameof(PlayRecordView);
}
