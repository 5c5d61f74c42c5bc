namespace Lexiglade.Puzzle;

/// <summary>A generated board, whose answers are whole riddles, and the category of each.</summary>
public sealed record WeekendLevel(Data.Level level, int[] category);
