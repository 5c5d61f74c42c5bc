namespace Lexiglade.Engine;

/// <summary>What the mouse cursor promises about the thing under it.</summary>
public enum CursorShape { Arrow, Hand, Text }
