/*
 * Guards store requests with ordered checks that throw at the first condition that does not hold.
 * The methods for starting, buying and restoring each test the network first, then the state kept
 * by IAPHelper, and end in Demand. The message of its exception is the bare name of a Reason,
 * which IapUtils.Str2Reason can read back.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The checks before a request to the store. A failed one throws, with the name of a <see cref="Reason"/> as message.</summary>
public static class IapValidator
{
    private static readonly ArgumentCheck Check = new(nameof(IapValidator));

    public static bool IsInitialized() => IAPHelper.InitState == InitStateType.Initialized;

    public static bool IsStoreTypeWhichCanRestore() =>
        ApplicationUtil.IsGoogleStore || ApplicationUtil.IsAppleStore || ApplicationUtil.IsWindowsStore;

    public static bool IsValidProductId(string productId)
    {
        Check.NotEmpty(productId);
        return !string.IsNullOrEmpty(productId) && TillMasterInstance.Instance?.GetShopItemByProductID(productId) != null;
    }

    public static bool IsValidShopItemId(string id)
    {
        Check.NotEmpty(id);
        return !string.IsNullOrEmpty(id) && TillMasterInstance.Instance?.GetShopItemByID(id) != null;
    }

    public static void ValidateInternetReachability() => Demand(Run.Outside.IsReachable, Reason.NetworkNotReachable);

    public static void ValidateInitialization()
    {
        ValidateInternetReachability();
        // A running start needs its own check, because the state is then not Initialized and the
        // next check would let a second start through.
        Demand(IAPHelper.InitState != InitStateType.Initializing, Reason.AlreadyOnProcess);
        Demand(!IsInitialized(), Reason.AlreadyInitialized);
    }

    public static void ValidatePurchase(string productId, IReadOnlyList<StoreProduct> products)
    {
        ValidateInternetReachability();
        Demand(IsInitialized(), Reason.Uninitialized);
        Demand(!IAPHelper.IsPurchasing, Reason.AlreadyOnProcess);
        Demand(IsValidProductId(productId), Reason.InvalidProductId);

        // The product check above has just found this item, so neither the instance nor the result
        // is null here. The list is searched by the shop item's own id, not by the product id that
        // the caller passed.
        string id = TillMasterInstance.Instance!.GetShopItemByProductID(productId)!.id;
        Demand(IsValidShopItemId(id), Reason.InvalidId);
        Demand(products.Any(product => product.Id == id), Reason.NullProduct);
    }

    public static void ValidateRestore()
    {
        ValidateInternetReachability();
        Demand(IsInitialized(), Reason.Uninitialized);
        Demand(IsStoreTypeWhichCanRestore(), Reason.UnsupportedStoreType);
    }

    private static void Demand(bool holds, Reason otherwise)
    {
        if (!holds)
            throw new InvalidOperationException(otherwise.ToString());
    }
}
