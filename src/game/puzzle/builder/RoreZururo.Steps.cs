namespace Lexiglade.Puzzle;

// The steps from cell to cell stand here, apart from the other rules, since the content tool compiles this folder too.
public static partial class RoreZururo
{
    public static Point GetSwipeDirectionValue(SWIPE_DIRECTION direction) => direction switch
    {
        SWIPE_DIRECTION.E => new Point(1, 0),
        SWIPE_DIRECTION.NE => new Point(1, 1),
        SWIPE_DIRECTION.N => new Point(0, 1),
        SWIPE_DIRECTION.NW => new Point(-1, 1),
        SWIPE_DIRECTION.W => new Point(-1, 0),
        SWIPE_DIRECTION.SW => new Point(-1, -1),
        SWIPE_DIRECTION.S => new Point(0, -1),
        SWIPE_DIRECTION.SE => new Point(1, -1),
        _ => Point.Empty,
    };

    /// <summary>The direction that runs along an axis.</summary>
    public static SWIPE_DIRECTION GetSwipeDirection(ANSWER_AXIS axis) => axis switch
    {
        ANSWER_AXIS.HORIZONTAL => SWIPE_DIRECTION.S,
        ANSWER_AXIS.DIAGONAL_DOWN => SWIPE_DIRECTION.SE,
        ANSWER_AXIS.VERTICAL => SWIPE_DIRECTION.E,
        ANSWER_AXIS.DIAGONAL_UP => SWIPE_DIRECTION.NE,
        _ => SWIPE_DIRECTION.NONE,
    };

    public static Point GetAnswerAxisValue(ANSWER_AXIS axis) => GetSwipeDirectionValue(GetSwipeDirection(axis));

    public static string Reverse(string origin) => string.Concat(origin.Reverse());
}
