namespace Lexiglade.Store;

/// <summary>The names of the wallet's items in the store, in saves and on the server.</summary>
public static class ItemId
{
    public const string Coin = "coin", Wand = "magic", Magnifier = "board", Bulb = "answer";
}
