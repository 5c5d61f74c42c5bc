namespace Lexiglade.Puzzle;

// Where the weekend game takes over from the common flow. No page leads there yet, so none has a body.
public partial class PlayPage
{
    /// <summary>Binds the generated board of the current step; the first also sets up clock and score.</summary>
    partial void LoadWeekendBoard();

    /// <summary>The opening is over: the start banner, then the clock.</summary>
    partial void WeekendEnterAction();

    /// <summary>Each frame: the time bar, and the end of the time.</summary>
    partial void UpdateWeekend();

    /// <summary>A found word has landed, and may have completed its group or the board.</summary>
    partial void WeekendWordLanded();

    /// <summary>The menu was closed with one of its ways out.</summary>
    partial void LeaveWeekend(object way);

    partial void CheatWeekend();

    partial void ReportWeekendLeft();

    partial void ReportWeekendQuit();
}
