namespace Lexiglade.Engine;

/// <summary>The shapes of the mouse cursor: for nothing special, for something to click, and for text to write.</summary>
public enum CursorShape { Arrow, Hand, Text }
