namespace Lexiglade.Device;

/// <summary>A purchase that the store delivers to the game.</summary>
/// <param name="IsRestored">True for a purchase that was confirmed earlier, and is delivered again because of a restore.</param>
public sealed record StoreDelivery(StoreProduct Product, string Transaction, string Receipt, bool IsRestored);

/// <summary>Receives the store's events. A reason is the name of an error, such as "UserCancelled".</summary>
public interface IStoreListener
{
    /// <param name="products">The products that were passed to the store, with the store's own prices.</param>
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(string reason, string message);

    /// <summary>Called with a purchase, and again at every start until <see cref="PracticeStore.Confirm"/> was called for it.</summary>
    void ProcessPurchase(StoreDelivery delivery);

    void OnPurchaseFailed(StoreProduct product, string reason);

    /// <summary>Called when the payment is not complete yet. The purchase fails for now, but may still be delivered later.</summary>
    void OnDeferred(StoreProduct product);
}
