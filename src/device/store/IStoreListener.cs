namespace Lexiglade.Device;

/// <summary>A purchase, as the store hands it over.</summary>
/// <param name="IsRestored">It was confirmed long ago, and comes again because a restore has asked for it.</param>
public sealed record StoreDelivery(StoreProduct Product, string Transaction, string Receipt, bool IsRestored);

/// <summary>Hears what the store has to tell. A reason is the name of a failure, such as "UserCancelled".</summary>
public interface IStoreListener
{
    /// <param name="products">Those that it was given, at its own prices.</param>
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(string reason, string message);

    /// <summary>It comes again at every start, until <see cref="PracticeStore.Confirm"/> has named it.</summary>
    void ProcessPurchase(StoreDelivery delivery);

    void OnPurchaseFailed(StoreProduct product, string reason);

    /// <summary>The payment is not through yet. The purchase fails for now, and may be delivered at any later time.</summary>
    void OnDeferred(StoreProduct product);
}
