namespace Lexiglade.Puzzle;

/// <summary>The states of the puzzle screen. The state decides which input the screen accepts.</summary>
/// <remarks><see cref="PlayPage"/> sets a value, unless its comment names another class. The buttons of a popup work in any state.</remarks>
public enum GAME_STATE
{
    /// <summary>No level has been opened yet. Nobody sets this value. Ends when the first level opens.</summary>
    NONE = -1,

    /// <summary>
    /// A level is built and comes into view. Set when the page opens, and when the player goes on after a result. Ends with
    /// <see cref="PLAY"/>. No input counts.
    /// </summary>
    LOADING,

    /// <summary>
    /// The player looks for words. Set when the level has come into view, and when a lesson, a popup or the payout of the star is over.
    /// <see cref="WeekendGame"/> sets this value when its clock starts, and before each further riddle. Ends with the last word, a lesson,
    /// a popup or the end of the time. All input counts.
    /// </summary>
    PLAY,

    /// <summary>
    /// A lesson asks for a certain word. Ends when the player swipes this word (<see cref="TUTORIAL_WAIT"/>) or presses Escape
    /// (<see cref="PLAY"/>). Only swipes and Escape count.
    /// </summary>
    TUTORIAL_PLAY,

    /// <summary>
    /// A lesson explains a booster, the star or the word of coins. Ends when the player presses the explained button, OK or Escape. A
    /// booster's lesson also ends with a click anywhere else. Only these buttons and Escape count.
    /// </summary>
    TUTORIAL_BUTTON,

    /// <summary>
    /// The word that a lesson asked for flies to its place. Ends with the lesson's next word (<see cref="TUTORIAL_PLAY"/>), with
    /// <see cref="PLAY"/>, or with <see cref="CLEAR"/> if it was the last word of the level. No input counts.
    /// </summary>
    TUTORIAL_WAIT,

    /// <summary>
    /// A popup has interrupted the game, or the star receives its first bonus word or pays out. Ends when the popup closes or the star is
    /// done, mostly with <see cref="PLAY"/>. No input counts.
    /// </summary>
    WAIT,

    /// <summary>
    /// A popup interrupts the game. <see cref="Rewards.ClearPopup"/> also sets this value, for an offer. Ends in the page's next frame,
    /// which breaks off a swipe and sets <see cref="WAIT"/>. No input counts.
    /// </summary>
    POPUP,

    /// <summary>
    /// The last word was found. <see cref="WeekendGame"/> sets this value when the practice game is won. Ends with <see cref="RESULT"/>, or
    /// when another page opens. No input counts.
    /// </summary>
    CLEAR,

    /// <summary>
    /// The weekend game's time is up (set by <see cref="WeekendGame"/>), or a tester has left a level of the editor. Ends when the player
    /// gets more time (<see cref="PLAY"/>), or when the next level opens. No input counts.
    /// </summary>
    GAMEOVER,

    /// <summary>
    /// The result is shown. Set by <see cref="Rewards.ClearPopup"/> together with its button for the next level, which ends it
    /// (<see cref="LOADING"/>). On the page, only the dictionary's button and clicks on found answers count.
    /// </summary>
    RESULT,

    /// <summary>
    /// A riddle of the weekend game is solved, and the next one comes. Set by <see cref="WeekendGame"/>. Ends with <see cref="PLAY"/>, or
    /// with <see cref="WEEKEND_TIME_OVER"/> because the clock runs on. No input counts.
    /// </summary>
    WEEKEND_WAIT,

    /// <summary>
    /// The weekend game's clock has reached zero. Set by <see cref="WeekendGame"/>, which sets <see cref="GAMEOVER"/> in the next frame. No
    /// input counts.
    /// </summary>
    WEEKEND_TIME_OVER,

    /// <summary>
    /// The player has left the level by its menu. In a weekend game, <see cref="WeekendGame"/> sets this value. Ends when the next level
    /// opens. No input counts.
    /// </summary>
    EXIT,
}
