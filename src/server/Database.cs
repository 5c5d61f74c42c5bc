using System.Data.Common;
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>The server's only SQLite file. Never write values into a statement's text: pass them after it, as $1, $2 and so on.</summary>
public sealed class Database : IDisposable
{
    public const string FileName = "server.db";

    private const int Busy = 5, ReadOnly = 8, InputOutput = 10, Corrupt = 11, Full = 13, NotADatabase = 26;
    private const string LogEnding = "-wal";

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private string? dueBegin;
    private int changesCopied = -1;

    private Database(string source, string tables, IEnumerable<(string Table, string Column)> columns, bool isHome)
    {
        // The time-out is for a command of the operator that is writing at the same time.
        var terms = new SqliteConnectionStringBuilder { DataSource = source, Pooling = false, DefaultTimeout = 5 };
        connection = new SqliteConnection(terms.ConnectionString);
        try
        {
            connection.Open();

            // An operator may have put a backup in the place of a file, but left that file's log. If the two do not fit, closing must not
            // write the log into the backup.
            SetCheckpointOnClose(isHome);
            if (Text("PRAGMA quick_check(1)") is not "ok" and var finding)
                throw new SqliteException(finding, Corrupt);

            SetCheckpointOnClose(true);
            Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA secure_delete = ON");

            // Only missing tables and columns are written, so that a command need not wait for the running server.
            InTransaction(() =>
            {
                Run(tables);
                foreach (var (table, column) in columns)
                    AddIfMissing(table, column);

                return true;
            }, mostlyReads: true);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Changes when another process has written to the file.</summary>
    public long OutsideVersion => Number("PRAGMA data_version");

    /// <summary>Changes with every write, by this process or another.</summary>
    public (long Outside, long Own) Version => (OutsideVersion, Number("SELECT total_changes()"));

    /// <summary>The size of the data in bytes. Free pages are not counted, because they are used again before the file grows.</summary>
    public long Size => Number("""
        SELECT (page_count - freelist_count) * page_size FROM pragma_page_count, pragma_freelist_count, pragma_page_size
        """);

    /// <summary>Runs a statement, and returns the number of changed rows.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>Returns the first value of the first row, or null if there is no row.</summary>
    public string? Text(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteScalar() as string;

    /// <summary>Returns the first value of the first row, or 0 if there is no row.</summary>
    public long Number(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteScalar() as long? ?? 0;

    /// <summary>Whether there is a row.</summary>
    public bool Has(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteScalar() != null;

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var row = Command(sql, values).ExecuteReader();
        List<T> rows = [];
        while (row.Read())
            rows.Add(read(row));

        return rows;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values)
            command.Dispose();

        connection.Dispose();
    }

    /// <summary>Whether the file cannot be written at the moment, such as on a full disk. This is no fault of the code.</summary>
    internal static bool IsDiskTrouble(DbException error) =>
        error is SqliteException { SqliteErrorCode: Busy or ReadOnly or InputOutput or Full };

    internal static bool IsDamage(DbException error) => error is SqliteException { SqliteErrorCode: Corrupt or NotADatabase };

    internal static OperatorError Damaged(string path, string why) => new(
        $"{path} is damaged, and was left as it is. The section \"Backups\" of docs/running-a-server.md says how to restore it. {why}");

    /// <summary>If anything has changed, empties the write-ahead log and copies the file.</summary>
    /// <remarks>The log is emptied because one damaged page of it loses all pages after it.</remarks>
    internal void RenewCopy()
    {
        int changes = SQLitePCL.raw.sqlite3_total_changes(connection.Handle);
        if (changes == changesCopied || connection.DataSource == "")
            return;

        string copy = CopyOf(connection.DataSource), draft = copy + ".new";
        Run("PRAGMA wal_checkpoint(TRUNCATE)");
        try
        {
            DataFolder.Write(draft, "");
            Run("VACUUM INTO $1", draft);
            File.Move(draft, copy, overwrite: true);
            changesCopied = changes;
        }
        finally
        {
            // If the disk is full, the server needs the space.
            File.Delete(draft);
        }
    }

    /// <summary>Opens the database. Inside a game, a damaged file is renamed and replaced by its copy, or else by a new database.</summary>
    /// <param name="tables">Statements that create the tables which are missing.</param>
    /// <param name="columns">Columns to add where they are missing.</param>
    /// <exception cref="OperatorError">The file of a server by itself is damaged. It stays as it is.</exception>
    internal static Database Open(BackendSetup setup, string tables, IReadOnlyList<(string Table, string Column)> columns)
    {
        if (setup.Folder is not { } folder)
            return new Database(":memory:", tables, columns, setup.IsHome);

        DataFolder.Prepare(folder);
        string path = Path.Combine(folder, FileName);
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
            Begin(setup, path, draft => new Database(draft, tables, columns, setup.IsHome));

        try
        {
            return new Database(path, tables, columns, setup.IsHome);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            if (!setup.IsHome)
                throw Damaged(path, error.Message);

            setup.Warn($"The server's file was damaged, and is put aside as {PutAside(path)}: {error.Message}");
            return Open(setup, tables, columns);
        }
    }

    /// <summary>Runs code in a transaction, which begins with the first statement. Most checks of held requests have none.</summary>
    /// <param name="mostlyReads">Whether to lock the file only for the first write. That write fails if another process wrote
    /// meanwhile.</param>
    internal T InTransaction<T>(Func<T> work, bool mostlyReads = false)
    {
        dueBegin = mostlyReads ? "BEGIN" : "BEGIN IMMEDIATE";
        try
        {
            var result = work();
            if (dueBegin == null)
                Run("COMMIT");

            dueBegin = null;
            return result;
        }
        catch
        {
            dueBegin = null;

            // If the disk is full, SQLite has undone the transaction already.
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
                Run("ROLLBACK");

            throw;
        }
    }

    /// <summary>Replaces a missing file by its copy, or else by a new one. Only a game's server may do so where data have been.</summary>
    private static void Begin(BackendSetup setup, string path, Func<string, Database> create)
    {
        string source = CopyOf(path);
        bool hasCopy = File.Exists(source);
        if (!setup.IsHome && (hasCopy || File.Exists(path) || File.Exists(path + LogEnding)))
            throw Damaged(path, "It is empty or missing, but this folder had data.");

        if (!hasCopy)
        {
            // The new file gets its name only when it has its tables. Otherwise a first start that is killed could leave an empty file, and
            // the next start would take that for lost data.
            source = path + ".new";

            // SQLite gives its other files the permissions of this one.
            DataFolder.Write(source, "");
            create(source).Dispose();
        }

        File.Delete(path);
        PutAside(path);
        File.Move(source, path);
        if (hasCopy)
            setup.Warn("The server's file was missing or damaged. Its last copy has taken its place.");
    }

    private void AddIfMissing(string table, string column)
    {
        if (!Has("SELECT 1 FROM pragma_table_info($1) WHERE name = $2", table, column.Split(' ')[0]))
            Run($"ALTER TABLE {table} ADD COLUMN {column}");
    }

    private static string CopyOf(string path) => path + ".copy";

    private static string PutAside(string path)
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{path}.damaged-{n}")
            .First(name => !File.Exists(name) && !File.Exists(name + LogEnding));
        foreach (string ending in new[] { "", LogEnding, "-shm" }.Where(ending => File.Exists(path + ending)))
            File.Move(path + ending, aside + ending);

        return aside;
    }

    private void SetCheckpointOnClose(bool value)
    {
        const int NoCheckpointOnClose = 1006;
        SQLitePCL.raw.sqlite3_db_config(connection.Handle, NoCheckpointOnClose, value ? 0 : 1, out _);
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        if (dueBegin is { } begin)
        {
            dueBegin = null;
            Run(begin);
        }

        if (!prepared.TryGetValue(sql, out var command))
            prepared[sql] = command = new SqliteCommand(sql, connection) { CommandTimeout = connection.DefaultTimeout };

        command.Parameters.Clear();
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue(string.Create(CultureInfo.InvariantCulture, $"${i + 1}"), values[i] ?? DBNull.Value);

        return command;
    }
}
