namespace Lexiglade.Server;

/// <summary>An item that the operator gives to a player. The game's own catalogue lists the items.</summary>
/// <param name="Type">"shop" for a product, which is a bundle of items, or else "inventory".</param>
internal sealed record GiftItem(string Type, string Id, int Count)
{
    private const string Catalogue = "TillMasterScriptable.json", Shop = "shop", Inventory = "inventory", ShopPrefix = Shop + ":";

    /// <summary>The game accepts no gift with more products.</summary>
    private const int MostProducts = 1000;

    /// <summary>Items that bring the player nothing. The game has no button for "shuffle", and "starter" only ends an offer.</summary>
    private static readonly string[] UselessItems = ["shuffle", "starter"];

    private sealed record Entry(string id, string name);
    private sealed record Lists(Entry[] inventoryItems, Entry[] shopItems);

    /// <summary>Reads an item as the operator writes it: the id of an item, or "shop:" and the id of a product.</summary>
    public static GiftItem Read(string word, string count)
    {
        using var reader = new StreamReader(typeof(GiftItem).Assembly.GetManifestResourceStream(Catalogue)!);
        var lists = Json.Read<Lists>(reader.ReadToEnd())!;
        var items = lists.inventoryItems.Where(item => !UselessItems.Contains(item.id));
        if (items.Any(item => item.id == word))
            return new GiftItem(Inventory, word, OperatorCommand.Number(count, 1));

        var products = lists.shopItems.Select(product => ShopPrefix + product.id);
        if (products.Contains(word))
            return new GiftItem(Shop, word[ShopPrefix.Length..], OperatorCommand.Number(count, 1, MostProducts));

        throw new OperatorError($"""
            there is no item '{word}'. The items are:
            {string.Join(", ", items.Select(item => $"{item.id} ({item.name.Replace("{0}", "COUNT", StringComparison.Ordinal)})"))}
            {string.Join(", ", products)}
            """);
    }
}
