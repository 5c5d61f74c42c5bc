namespace Lexiglade.Analytics;

/// <summary>A sender can throw this if it cannot work. The analytics hub never throws it.</summary>
public sealed class InvalidAnalyticsSenderException(string? message = null, Exception? inner = null) : Exception(message, inner);
