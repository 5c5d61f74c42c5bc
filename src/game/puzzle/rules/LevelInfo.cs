namespace Lexiglade.Puzzle;

/// <summary>A level's place within its mode; for a daily puzzle, month and day. Both count from 0.</summary>
public readonly record struct LevelInfo(int packIndex, int levelIndex);
