/*
 * Checks that a point sees a smaller x to its east and a smaller y to its south, and that
 * coordinates are clamped to a range.
 */
using static Lexiglade.Point.CardinalDirection;

namespace Lexiglade.Tests.UiToolkit;

public class PointTests
{
    /// <summary>
    /// Adjacent means one step along a single axis, so the diagonals and the point itself do not
    /// count.
    /// </summary>
    [Theory]
    [InlineData(5, 9, N, false)]
    [InlineData(5, 4, S, true)]
    [InlineData(4, 5, E, true)]
    [InlineData(6, 5, W, true)]
    [InlineData(4, 4, SE, false)]
    [InlineData(6, 4, SW, false)]
    [InlineData(0, 6, NE, false)]
    [InlineData(6, 6, NW, false)]
    [InlineData(5, 5, None, false)]
    public void A_point_is_seen_from_another_with_rows_counting_down(int x, int y, Point.CardinalDirection direction, bool adjacent)
    {
        Assert.Equal(direction, new Point(5, 5).DirectionTo(new Point(x, y)));
        Assert.Equal(adjacent, new Point(5, 5).Adjacent(new Point(x, y)));
    }

    [Fact]
    public void Clamping_keeps_each_coordinate_in_range()
    {
        var point = new Point(7, -2, 0, 5);
        Assert.Equal("[5,0]", point.ToString());
        // Each axis is the first point minus the second, then clamped: 1 - 4 = -3 becomes -1, and
        // 9 - 9 stays 0.
        point.SetFromOffset(new Point(1, 9), new Point(4, 9), -1, 1);
        Assert.Equal(new Point(-1, 0), point);
    }
}
