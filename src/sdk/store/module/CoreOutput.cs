namespace Lexiglade.Store;

/// <summary>How a call to the store has ended.</summary>
public record CoreOutput(bool ok, Reason reason);
