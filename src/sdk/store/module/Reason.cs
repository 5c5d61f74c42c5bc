namespace Lexiglade.Store;

/// <summary>Why a call to the store has failed. Keep the names, which are reported. Those from 11 to 20 are the store's own.</summary>
public enum Reason
{
    None = 0,
    NetworkNotReachable = 2,
    AlreadyOnProcess = 3,
    InvalidProductId = 4,
    InvalidId = 5,
    NullProduct = 6,
    FailRestoreTransactions = 7,
    Unknown = 8,
    Uninitialized = 9,
    AlreadyInitialized = 10,
    PurchasingUnavailable = 11,
    NoProductsAvailable = 12,
    AppNotKnown = 13,
    ExistingPurchasePending = 15,
    ProductUnavailable = 16,
    SignatureInvalid = 17,
    UserCancelled = 18,
    PaymentDeclined = 19,
    DuplicateTransaction = 20,
    UnsupportedStoreType = 21,
}
