namespace Lexiglade.Look;

/// <summary>The head of a plain sheet.</summary>
/// <param name="ContentTop">The height on the stage, counted from the top, from which on there is room for content.</param>
public sealed record PlainHead(Text Title, Text Line, Button? Close, float ContentTop);
