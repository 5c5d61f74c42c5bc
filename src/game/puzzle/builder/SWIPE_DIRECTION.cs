namespace Lexiglade.Puzzle;

/// <summary>The eight ways across the board, counter-clockwise from the right; north is up.</summary>
public enum SWIPE_DIRECTION { NONE = -1, E, NE, N, NW, W, SW, S, SE }
