namespace Lexiglade.Devtools;

/// <summary>Thrown if the editor cannot do what the tester asked for. An alert shows the message.</summary>
public sealed class EditorRefusal(string message) : Exception(message);
