namespace Lexiglade.Puzzle;

/// <summary>Which kind of level the puzzle screen plays.</summary>
public enum GAME_MODE { NONE, NORMAL, DAILY, EVENT, WEEKEND }
