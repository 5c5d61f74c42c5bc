using System.Text;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Lexiglade.Engine;

/// <summary>The SQLite file behind the preferences. Whatever is wrong with it, the game goes on from memory.</summary>
/// <remarks>
/// A write goes to the write-ahead log without waiting for the disk: the system has it, so it survives a kill,
/// and a power cut costs the last writes but never the file.
/// </remarks>
internal sealed class PreferenceFile : IDisposable
{
    public const string FileName = "preferences.db";

    private const int Whole = 0, Real = 1, Text = 2;

    private readonly string path;
    private readonly FileStream? claim;
    private Database? connection;
    private sqlite3_stmt? put, delete;
    private string? troubleOfOpening;
    private bool failing;

    /// <summary>Opens the file, or begins one, and reads all that it holds into <paramref name="entries"/>.</summary>
    public PreferenceFile(string folder, Dictionary<string, object> entries)
    {
        path = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            claim = TryClaim();
            HeldByAnotherCopy = claim == null;
            if (HeldByAnotherCopy)
                troubleOfOpening = $"Another copy of the game is running over {path}: this one saves nothing.";

            OpenOrReplace(entries);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            troubleOfOpening ??= $"The preferences in {path} cannot be opened, so nothing is saved: {error.Message}";
            Disconnect();
        }
    }

    public bool HeldByAnotherCopy { get; }

    /// <summary>Answers it once.</summary>
    public string? TakeTroubleOfOpening() => troubleOfOpening == null ? null : Interlocked.Exchange(ref troubleOfOpening, null);

    /// <summary>Writes all changes or none. Of a run of failures only the first has a <paramref name="trouble"/> to tell.</summary>
    public bool TryWrite(Dictionary<string, object?> changes, out string? trouble)
    {
        trouble = null;
        if (connection == null)
            return true;

        try
        {
            connection.Execute("BEGIN IMMEDIATE");
            foreach (var (key, value) in changes)
                Write(key, value);

            connection.Execute("COMMIT");
            failing = false;
            return true;
        }
        catch (SqliteException error)
        {
            connection.RollBack();
            trouble = failing ? null : $"The preferences cannot be written to {path}; trying again later: {error.Message}";
            failing = true;
            return false;
        }
    }

    public void Dispose()
    {
        Disconnect();
        claim?.Dispose();
    }

    /// <summary>The system lets go of this lock when the process ends, however it ends.</summary>
    private FileStream? TryClaim()
    {
        string name = path + ".lock";
        try
        {
            return new FileStream(name, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(name))
        {
            return null;
        }
    }

    private void OpenOrReplace(Dictionary<string, object> entries)
    {
        try
        {
            Open(entries);
        }
        catch (SqliteException error)
            when (claim != null && error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR)
        {
            Disconnect();
            entries.Clear();
            troubleOfOpening = $"The preferences were damaged and now lie in {MoveAside()}; a fresh file begins: {error.Message}";
            Open(entries);
        }
    }

    private void Open(Dictionary<string, object> entries)
    {
        connection = new Database(path, readOnly: HeldByAnotherCopy);
        if (HeldByAnotherCopy)
        {
            Read(entries);
            Disconnect();
            return;
        }

        connection.Execute("PRAGMA synchronous = NORMAL; PRAGMA journal_mode = WAL");
        connection.Execute(
            "CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, kind INTEGER NOT NULL, value NOT NULL) WITHOUT ROWID");
        Read(entries);
        put = connection.Prepare("INSERT OR REPLACE INTO entries VALUES (?, ?, ?)");
        delete = connection.Prepare("DELETE FROM entries WHERE key = ?");
        connection.StopWaiting();
    }

    private void Read(Dictionary<string, object> entries)
    {
        using var row = connection!.Prepare("SELECT key, kind, value FROM entries WHERE key NOTNULL AND kind NOTNULL AND value NOTNULL");
        while (connection.Step(row))
        {
            entries[TextOf(0)] = raw.sqlite3_column_int64(row, 1) switch
            {
                Whole => (object)raw.sqlite3_column_int(row, 2),
                Real => BitConverter.Int32BitsToSingle(raw.sqlite3_column_int(row, 2)),
                _ => TextOf(2),
            };
        }

        // By its length, since a text may hold a zero.
        string TextOf(int column) => Encoding.UTF8.GetString(raw.sqlite3_column_blob(row, column));
    }

    private void Write(string key, object? value)
    {
        var statement = value == null ? delete! : put!;
        raw.sqlite3_bind_text(statement, 1, key);
        if (value is string text)
        {
            raw.sqlite3_bind_int(statement, 2, Text);
            raw.sqlite3_bind_text(statement, 3, text);
        }
        else if (value != null)
        {
            // A real number is kept as its bits: SQLite has no NaN.
            raw.sqlite3_bind_int(statement, 2, value is float ? Real : Whole);
            raw.sqlite3_bind_int(statement, 3, value is float real ? BitConverter.SingleToInt32Bits(real) : (int)value);
        }

        connection!.Step(statement);
    }

    private string MoveAside()
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{path}.damaged-{n}").First(name => !File.Exists(name));
        foreach (string ending in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(path + ending))
                File.Move(path + ending, aside + ending, overwrite: true);
        }

        return aside;
    }

    private void Disconnect()
    {
        put?.Dispose();
        delete?.Dispose();
        connection?.Dispose();
        (put, delete, connection) = (null, null, null);
    }
}
