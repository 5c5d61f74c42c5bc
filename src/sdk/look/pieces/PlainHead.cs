namespace Lexiglade.Look;

/// <summary>The head of a plain sheet.</summary>
/// <param name="ContentTop">Where on the stage the room below it begins.</param>
public sealed record PlainHead(Text Title, Text Line, Button? Close, float ContentTop);
