namespace Lexiglade.Store;

/// <summary>How the start of the purchase service has ended.</summary>
public sealed record InitializationOutput(bool ok, Reason reason, string detailReason = "") : CoreOutput(ok, reason);
