namespace Lexiglade.Accounts;

/// <summary>How the offer of the server's gifts ended.</summary>
public enum DefaultReceiveItemsResult { Success, Empty, LoadItemFail, ReceiveItemFail, UserCancelled, PlatformInitFail }
