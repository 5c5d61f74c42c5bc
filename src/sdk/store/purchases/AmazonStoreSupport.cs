using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>In the Amazon store, a subscription is only a heading. Its child product has the price and is the one to buy.</summary>
internal static class AmazonStoreSupport
{
    private static TillMasterInstance Catalogue => TillMasterInstance.Instance!;

    public static bool SellsThroughChild(ShopItem item) =>
        ApplicationUtil.IsRuntimeAmazonStore && item is { productType: ProductType.Subscription, parentId: "" };

    /// <summary>Returns the child with the price. If there is not exactly one, logs a warning and returns null.</summary>
    public static StoreProduct? PricedChild(ShopItem parent, IEnumerable<StoreProduct> products)
    {
        var children = Catalogue.GetChildProductIDs(parent.productId);
        if (children is [var only])
            return products.FirstOrDefault(product => product.StoreId == only);

        Debugger.LogWarning($"The price of {parent.productId} needs exactly one child. childProductIDs: {string.Join(',', children)}");
        return null;
    }

    public static ShopItem SoldChild(ShopItem parent)
    {
        var children = Catalogue.GetChildProductIDs(parent.productId);
        return children is [var only]
            ? Catalogue.GetShopItemByProductID(only)!
            : throw new InvalidOperationException(
                $"There is not one child id corresponding to the parent id({parent.productId}), so it is not possible to specify "
                + $"which child product to pay for.\nchildProductIDs: {string.Join(',', children)}");
    }
}
