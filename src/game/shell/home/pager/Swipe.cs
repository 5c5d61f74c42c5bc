namespace Lexiglade.Shell;

/// <summary>The direction of a swipe, from press to release.</summary>
public enum Swipe { None, Up, Down, Left, Right }
