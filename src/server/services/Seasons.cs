using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>One season of the rush. The first one has the number 1.</summary>
public sealed record Season(int Number, DateTime Start, DateTime End);

/// <summary>The calendar of the rush. There is no timer: a new season begins when a request needs the current one.</summary>
public sealed class Seasons(Backend backend) : Service(backend)
{
    private const string Select = "SELECT number, start, end FROM seasons";

    private static readonly TimeSpan DayBegins = TimeSpan.FromHours(8);

    public override string Tables =>
        "CREATE TABLE IF NOT EXISTS seasons (number INTEGER PRIMARY KEY, start INTEGER NOT NULL, end INTEGER NOT NULL);";

    public override IEnumerable<Route> Routes => [];

    public override IEnumerable<OperatorCommand> Commands => [new("season", _ => EndNow())];

    /// <summary>Returns the current season. Each begins where the last one ended. A season without any request gets no number.</summary>
    public Season Running()
    {
        var (last, now) = (Data.Rows($"{Select} ORDER BY number DESC LIMIT 1", ToSeason).FirstOrDefault(), Now.UtcDateTime);
        if (last != null && now < last.End && now > last.Start.AddDays(-1))
            return last;

        // If the clock was once far ahead, do not wait until that date.
        var (from, length) = (last?.End <= now ? last.End : LastMonday(now), TimeSpan.FromDays(Settings.SeasonDays));
        var start = from.AddTicks((now - from).Ticks / length.Ticks * length.Ticks);
        var next = new Season((last?.Number ?? 0) + 1, start, start + length);
        Data.Run("INSERT INTO seasons VALUES ($1, $2, $3)", next.Number, Stored(next.Start), Stored(next.End));
        return next;
    }

    public Season Find(int number) => Data.Rows($"{Select} WHERE number = $1", ToSeason, number)[0];

    private static Season ToSeason(SqliteDataReader row) => new(row.GetInt32(0), row.GetTime(1), row.GetTime(2));

    private static long Stored(DateTime time) => new DateTimeOffset(time, TimeSpan.Zero).ToUnixTimeMilliseconds();

    private static DateTime LastMonday(DateTime now)
    {
        var day = (now - DayBegins).Date;
        return day.AddDays(-((int)day.DayOfWeek + 6) % 7) + DayBegins;
    }

    private string[] EndNow()
    {
        int ended = Running().Number;
        Data.Run("UPDATE seasons SET end = $2 WHERE number = $1", ended, Now.ToUnixTimeMilliseconds());
        return [string.Create(CultureInfo.InvariantCulture, $"Season {ended} has ended. The next runs until {Running().End:u}.")];
    }
}
