namespace Lexiglade.Devtools;

/// <summary>Why the editor does not do what was asked, in the words of its alert.</summary>
public sealed class EditorRefusal(string message) : Exception(message);
