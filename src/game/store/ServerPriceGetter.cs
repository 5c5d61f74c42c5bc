namespace Lexiglade.Store;

/// <summary>Returns prices for reports, without a currency sign.</summary>
public static class ServerPriceGetter
{
    /// <summary>Returns a product's price, and stores the first one. Returns that if the store's text equals the catalogue's.</summary>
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
