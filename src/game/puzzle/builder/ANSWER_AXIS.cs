namespace Lexiglade.Puzzle;

/// <summary>The line along which an answer lies. Beware of the names: HORIZONTAL runs down a column, VERTICAL along a row.</summary>
public enum ANSWER_AXIS { NONE = -1, HORIZONTAL, DIAGONAL_DOWN, VERTICAL, DIAGONAL_UP }
