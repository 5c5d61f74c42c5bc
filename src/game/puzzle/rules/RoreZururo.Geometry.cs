namespace Lexiglade.Puzzle;

// Where cells lie on the board, and which way a swipe runs.
public partial class RoreZururo
{
    private const float CellsAtFullScale = 3;
    private const float DegreesPerRadian = 57.29578f;
    private const float SectorDegrees = 45;

    /// <summary>Scales the cells so that a board of any size is equally wide.</summary>
    public static void SetLetterBlockScale(int size) => letterBlockScale = size == 0 ? 1 : CellsAtFullScale / size;

    public static Vector3 GetBlockSize() => letterBlockSize * letterBlockScale;

    /// <summary>The centre of a cell, measured from the centre of the lower left one.</summary>
    public static Vector3 GetIndexToBoardPos(Point index) => GetBlockSize() * new Vector3(index.X, index.Y, 0);

    /// <summary>The cell under a position, on a board shown at the given rate. It may lie outside the board.</summary>
    public static Point GetBoardIndex(Vector3 pos, float rate)
    {
        var cell = GetBlockSize() * rate;
        return new Point((int)MathF.Ceiling((pos.X - cell.X / 2) / cell.X), (int)MathF.Ceiling((pos.Y - cell.Y / 2) / cell.Y));
    }

    /// <summary>The nearest of the eight directions; east for two equal points.</summary>
    public static SWIPE_DIRECTION GetSwipeDirection(Vector3 start, Vector3 end) =>
        (SWIPE_DIRECTION)((int)((GetAngle(start, end) + SectorDegrees / 2) / SectorDegrees) % 8);

    /// <summary>In degrees, counter-clockwise from the right: above 0, up to 360.</summary>
    public static float GetAngle(Vector3 start, Vector3 end)
    {
        float angle = MathF.Atan2(end.Y - start.Y, end.X - start.X) * DegreesPerRadian;
        return angle <= 0 ? angle + 360 : angle;
    }

    public static float GetDistance(Point start, Point end) => start.DistanceTo(end);
}
