namespace Lexiglade.Play;

/// <summary>Why a command failed, in words for whoever wrote the script.</summary>
public sealed class ScriptError(string why, Exception? cause = null) : Exception(why, cause);
