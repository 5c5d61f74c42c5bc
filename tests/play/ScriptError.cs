namespace Lexiglade.Play;

/// <summary>Tells the author of a script why a command failed.</summary>
public sealed class ScriptError(string why, Exception? cause = null) : Exception(why, cause);
