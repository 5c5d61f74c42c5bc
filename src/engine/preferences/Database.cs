using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Lexiglade.Engine;

/// <summary>An open SQLite file. Every failure is a <see cref="SqliteException"/>.</summary>
/// <remarks>
/// Does not use the library's connections and commands. Their first use would delay the first picture, and if another program has locked
/// the file, they block a frame for a second.
/// </remarks>
internal sealed class Database : IDisposable
{
    private const int MillisecondsToWait = 1000;

    private readonly sqlite3 handle;

    /// <summary>Opens a file, and waits a while if it is locked. <see cref="WaitForLock"/> can turn that off for later calls.</summary>
    public Database(string path, bool readOnly)
    {
        Batteries_V2.Init();
        int mode = readOnly ? raw.SQLITE_OPEN_READONLY : raw.SQLITE_OPEN_READWRITE | raw.SQLITE_OPEN_CREATE;
        int result = raw.sqlite3_open_v2(path, out handle, mode, null);
        if (result != raw.SQLITE_OK)
        {
            using (handle)
                Check(result);
        }

        WaitForLock(true);
    }

    public void WaitForLock(bool waits) => raw.sqlite3_busy_timeout(handle, waits ? MillisecondsToWait : 0);

    public void Execute(string sql) => Check(raw.sqlite3_exec(handle, sql));

    /// <summary>Does nothing when no transaction is open.</summary>
    public void RollBack() => raw.sqlite3_exec(handle, "ROLLBACK");

    public sqlite3_stmt Prepare(string sql)
    {
        Check(raw.sqlite3_prepare_v2(handle, sql, out var statement));
        return statement;
    }

    /// <summary>Moves the statement to its next row. Returns false after the last one, and the statement can then run again.</summary>
    public bool Step(sqlite3_stmt statement)
    {
        if (raw.sqlite3_step(statement) == raw.SQLITE_ROW)
            return true;

        // Resetting returns the error of the step.
        Check(raw.sqlite3_reset(statement));
        return false;
    }

    public void Dispose() => handle.Dispose();

    private void Check(int result) => SqliteException.ThrowExceptionForRC(result, handle);
}
