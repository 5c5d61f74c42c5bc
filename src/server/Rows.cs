using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>Values of a row that SQLite has no type for.</summary>
public static class Rows
{
    /// <summary>A time that was stored as Unix milliseconds, in UTC.</summary>
    public static DateTime GetTime(this SqliteDataReader row, int column) =>
        DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(column)).UtcDateTime;
}
