namespace Lexiglade.Shell;

/// <summary>The way that a finger went from press to release.</summary>
public enum Swipe { None, Up, Down, Left, Right }
