namespace Lexiglade.Analytics;

/// <summary>For senders to throw when they cannot work; the hub never does.</summary>
public sealed class InvalidAnalyticsSenderException(string? message = null, Exception? inner = null) : Exception(message, inner);
