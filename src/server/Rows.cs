using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>Reads values that SQLite has no type for.</summary>
public static class Rows
{
    /// <summary>Reads a time in UTC, which is stored as Unix milliseconds.</summary>
    public static DateTime GetTime(this SqliteDataReader row, int column) =>
        DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(column)).UtcDateTime;
}
