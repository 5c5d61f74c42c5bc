using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

/// <summary>A run with the game's content and nothing else: no screen, no first-run set-up.</summary>
internal sealed class BareGame : App
{
    public static Game Start(string? at = null, Action? before = null) => Game.Start(at, before, new BareGame());

    public override void BeforeSceneLoad() => Root.SetPostfix("MASTER");
}
