namespace Lexiglade.Store;

/// <summary>How a purchase has ended.</summary>
public sealed record PurchaseOutput(bool ok, Reason reason, string transactionId = "", string? detailReason = null)
    : CoreOutput(ok, reason);
