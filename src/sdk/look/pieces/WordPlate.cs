namespace Lexiglade.Look;

/// <summary>One answer of the list: a plate in the chapter's colour, with a tile for each letter.</summary>
public sealed class WordPlate(IReadOnlyList<WordTile> tiles) : Component
{
    public IReadOnlyList<WordTile> Tiles => tiles;

    /// <summary>Shows a word that is not found yet, with this many letters revealed. The other tiles may carry coins.</summary>
    public WordPlate ShowOpen(int revealed = 0, bool coins = false)
    {
        foreach (var (i, tile) in tiles.Index())
            tile.Look = i < revealed ? TileLook.Revealed : coins ? TileLook.Coin : TileLook.Hidden;

        return this;
    }

    public WordPlate ShowFound()
    {
        foreach (var tile in tiles)
            tile.Look = TileLook.Found;

        return this;
    }
}
