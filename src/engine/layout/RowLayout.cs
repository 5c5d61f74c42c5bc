namespace Lexiglade.Engine;

/// <summary>Places its children side by side, from left to right.</summary>
public sealed class RowLayout() : LineLayout(along: 0);
