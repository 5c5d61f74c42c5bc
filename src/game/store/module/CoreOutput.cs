namespace Lexiglade.Store;

/// <summary>How a call to the store has ended.</summary>
public record CoreOutput(bool ok, Reason reason);

/// <summary>How the start of the purchase service has ended.</summary>
public sealed record InitializationOutput(bool ok, Reason reason, string detailReason = "") : CoreOutput(ok, reason);

/// <summary>How a purchase has ended.</summary>
public sealed record PurchaseOutput(bool ok, Reason reason, string transactionId = "", string? detailReason = null) : CoreOutput(ok, reason);

/// <summary>How the restoring of earlier purchases has ended.</summary>
public sealed record RestoreOutput(bool ok, Reason reason) : CoreOutput(ok, reason);
