namespace Lexiglade.Puzzle;

/// <summary>What the puzzle screen is doing. The state also decides which input the screen accepts.</summary>
public enum GAME_STATE
{
    NONE = -1,
    LOADING,
    PLAY,
    TUTORIAL_PLAY,
    TUTORIAL_BUTTON,
    TUTORIAL_WAIT,
    WAIT,
    POPUP,
    CLEAR,
    GAMEOVER,
    RESULT,
    WEEKEND_WAIT,
    WEEKEND_TIME_OVER,
    EXIT,
}
