namespace Lexiglade.Store;

/// <summary>A product's price as a report wants it: without a currency sign.</summary>
public static class ServerPriceGetter
{
    /// <summary>The first one that it has made of a product is kept, for a time when the store tells none.</summary>
    public static string? GetPrice(ShopItem? item)
    {
        if (item == null)
            return null;

        string key = $"{item.id}_price", shown = item.GetPriceString();
        if (shown == item.price)
            return Preferences.Get(key, $"USD {item.price}");

        string plain = IAPHelper.WithoutSigns(shown);
        if (!Preferences.Has(key))
            Preferences.Set(key, plain);

        return plain;
    }
}
