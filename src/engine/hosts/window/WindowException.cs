namespace Lexiglade.Engine;

/// <summary>The window system cannot give what was asked of it; the message says what and why.</summary>
internal sealed class WindowException(string message) : Exception(message);
