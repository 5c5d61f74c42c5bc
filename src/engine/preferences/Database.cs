using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Lexiglade.Engine;

/// <summary>An open SQLite file. Every failure is a <see cref="SqliteException"/>.</summary>
/// <remarks>
/// It goes past the library's connections and commands: their first use would hold up the first picture,
/// and they wait for a second, in the middle of a frame, while someone else has the file locked.
/// </remarks>
internal sealed class Database : IDisposable
{
    private const int MillisecondsToWait = 1000;

    private readonly sqlite3 handle;

    /// <summary>Until <see cref="WaitForLock"/> says otherwise, it waits a while for a file that is locked.</summary>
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

    /// <summary>True when the statement has come to a row. After the last it is ready to run again.</summary>
    public bool Step(sqlite3_stmt statement)
    {
        if (raw.sqlite3_step(statement) == raw.SQLITE_ROW)
            return true;

        // Resetting answers with the error of the step.
        Check(raw.sqlite3_reset(statement));
        return false;
    }

    public void Dispose() => handle.Dispose();

    private void Check(int result) => SqliteException.ThrowExceptionForRC(result, handle);
}
