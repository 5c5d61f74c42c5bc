namespace Data;

/// <summary>The node that carries the player's progress through the game as a whole.</summary>
public sealed partial class GameData
{
    public string key = "";
}
