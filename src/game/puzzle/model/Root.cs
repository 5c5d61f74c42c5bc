namespace Data;

/// <summary>Everything there is to play: the tree of packs and levels that ships with the game.</summary>
/// <remarks>The content tool compiles this folder too, so nothing in it may know the engine.</remarks>
public sealed class Root
{
    public GameData gameData = new();

    /// <summary>The chapters, in play order.</summary>
    public Pack[] packs = [];

    /// <summary>A pack for each month, a level for each day.</summary>
    public Pack[] daily = [];

    /// <summary>A pack for each type of seasonal event.</summary>
    public Pack[] events = [];
}
