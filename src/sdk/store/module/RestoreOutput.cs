namespace Lexiglade.Store;

/// <summary>How the restoring of earlier purchases has ended.</summary>
public sealed record RestoreOutput(bool ok, Reason reason) : CoreOutput(ok, reason);
