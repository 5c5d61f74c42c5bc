namespace Lexiglade.Server;

/// <summary>Why a command of the operator was not carried out.</summary>
public sealed class OperatorError(string why) : Exception(why);
