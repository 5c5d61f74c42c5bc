using Lexiglade.Net;

namespace Lexiglade.Puzzle;

/// <summary>The game's reference clock, by which weeks and days change at the same moment for all players.</summary>
public static class ServerTimeRef
{
    private const int HoursBehindServer = 8;

    public static DateTime GetServerTime() => ServerTime.Instance.GetServerTime().AddHours(-HoursBehindServer);
}
