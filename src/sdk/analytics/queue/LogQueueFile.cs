/*
 * Keeps a queue's records in one SQLite table. Write only enqueues a change and wakes a worker,
 * whose Flush applies everything waiting in one transaction. Open and Flush may come in either
 * order: the first of them connects and reads the earlier records, which wait in a field until
 * Open takes them. A damaged file is renamed and a new one begun; if that fails too, the
 * connection stays null and changes are dropped. The gate guards the connection, and Dispose
 * flushes a last time before closing.
 */
using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Lexiglade.Analytics;

/// <summary>The SQLite file behind a <see cref="LogQueue"/>. If it cannot be used, the events last only for the run.</summary>
internal sealed class LogQueueFile(string path) : IDisposable
{
    private const string DbCollectionName = AnalyticsJavelinSender.DatabaseCollectionName;
    /// <summary>
    /// SQLite result codes. Code 1 is its general error, raised for instance when an index names a
    /// column that an existing table lacks, so a file with another layout also counts as damaged.
    /// </summary>
    private const int Corrupt = 11, NotADatabase = 26, Mismatch = 1;

    // A kill loses nothing that was written. A power cut can damage the file, but flushing the disk for each event would cost more than
    // events are worth.
    private const string Layout = $"""
        PRAGMA synchronous = OFF;
        PRAGMA journal_mode = WAL;
        BEGIN;
        CREATE TABLE IF NOT EXISTS {DbCollectionName} (
            LogSchemaId TEXT PRIMARY KEY, TimeStamp INTEGER NOT NULL, EventName TEXT NOT NULL, Log TEXT NOT NULL,
            State INTEGER NOT NULL, TryCount INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS ByTimeStamp ON {DbCollectionName} (TimeStamp);
        CREATE INDEX IF NOT EXISTS ByState ON {DbCollectionName} (State);
        CREATE INDEX IF NOT EXISTS ByTryCount ON {DbCollectionName} (TryCount);
        COMMIT;
        """;

    private readonly ConcurrentQueue<Change> changes = new();

    /// <summary>Locked while the connection is in use. The main thread locks it only when the run ends.</summary>
    private readonly Lock gate = new();

    private SqliteConnection? connection;
    private List<LogSchema> earlier = [];
    /// <summary>
    /// Set before the first attempt, so a failed opening is not repeated, and a Flush after Dispose
    /// does not open the file again.
    /// </summary>
    private bool wasOpened, hasComplained;
    /// <summary>
    /// 1 from the Write that calls a worker until that worker begins to empty the queue. Writes in
    /// between join its batch.
    /// </summary>
    private int isWorkerCalled;

    public enum Step { Insert, Update, Delete }

    /// <summary>Holds copies of state and count, because the record may change before the worker writes them.</summary>
    private readonly record struct Change(Step Step, LogSchema Record, LogState State, int TryCount);

    /// <summary>Returns the records of earlier runs, oldest first. Called on a worker.</summary>
    public List<LogSchema> Open()
    {
        lock (gate)
        {
            OpenOnce();
            (var left, earlier) = (earlier, []);
            return left;
        }
    }

    /// <summary>Queues a change for the worker, and returns at once.</summary>
    public void Write(Step step, LogSchema record)
    {
        changes.Enqueue(new Change(step, record, record.State, record.TryCount));
        if (Interlocked.Exchange(ref isWorkerCalled, 1) == 0)
            Workers.Run(Flush).Forget();
    }

    public void Dispose()
    {
        lock (gate)
        {
            // Flush locks the gate again, which the thread that already holds it may do.
            Flush();
            Close();
        }
    }

    /// <summary>
    /// Reads by position, so the order must match the columns in Layout.
    /// </summary>
    private static LogSchema Read(SqliteDataReader row) =>
        new(Guid.Parse(row.GetString(0)), new DateTime(row.GetInt64(1), DateTimeKind.Utc), row.GetString(2))
        {
            StoredLog = row.GetString(3),
            State = (LogState)row.GetInt32(4),
            TryCount = row.GetInt32(5),
        };

    /// <summary>
    /// Includes what Read throws for bad content, such as an id that is no Guid, ticks out of range
    /// or a number too large for an int.
    /// </summary>
    private static bool IsDamage(Exception error) => error is FormatException or ArgumentException or OverflowException
        or InvalidOperationException or SqliteException { SqliteErrorCode: Corrupt or NotADatabase or Mismatch };

    private void OpenOnce()
    {
        if (wasOpened)
            return;

        wasOpened = true;
        try
        {
            ConnectOrBeginAnew(path);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Close();
            Complain(error);
        }
    }

    private void ConnectOrBeginAnew(string file)
    {
        try
        {
            Connect(file);
        }
        catch (Exception error) when (IsDamage(error))
        {
            // The file must be closed before it is moved. Its -wal and -shm companions move along,
            // so that the new database does not meet the old one's log.
            Close();
            foreach (string ending in new[] { "", "-wal", "-shm" }.Where(ending => File.Exists(file + ending)))
                File.Move(file + ending, $"{file}.damaged{ending}", overwrite: true);

            Log.Warning($"{file} was damaged and is put aside: {error.Message}");
            Connect(file);
        }
    }

    private void Connect(string file)
    {
        // Without pooling, disposing the connection really closes the file, which the move after
        // damage relies on.
        var terms = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = 1 };
        (connection = new SqliteConnection(terms.ConnectionString)).Open();
        using (var check = new SqliteCommand("PRAGMA integrity_check(1)", connection))
        {
            // The check returns "ok" or the first problem found. Throwing that as Corrupt leads to
            // the same path as damage that SQLite reports itself.
            if (check.ExecuteScalar() is not "ok" and var finding)
                throw new SqliteException($"{finding}", Corrupt);
        }

        Execute(Layout);
        // New rows get the highest rowid, so this order is the order of insertion.
        using var all = new SqliteCommand($"SELECT * FROM {DbCollectionName} ORDER BY rowid", connection);
        using var row = all.ExecuteReader();
        List<LogSchema> left = [];
        while (row.Read())
            left.Add(Read(row));

        // Assigned only after the last row was read, so a bad row halfway leaves no partial list
        // behind.
        earlier = left;
    }

    private void Flush()
    {
        lock (gate)
        {
            OpenOnce();
            // Must come before the queue is emptied. If it came after, a change added in between
            // would find the flag still at 1, call no worker, and wait for a later Write or
            // Dispose.
            Interlocked.Exchange(ref isWorkerCalled, 0);
            List<Change> due = [];
            while (changes.TryDequeue(out var change))
                due.Add(change);

            if (connection == null || due.Count == 0)
                return;

            try
            {
                // One transaction for the batch is quicker than one for each change. An error
                // rolls back all of it.
                using var together = connection.BeginTransaction();
                due.ForEach(change => Apply(change, together));
                together.Commit();
            }
            catch (SqliteException error)
            {
                Complain(error);
            }
        }
    }

    private void Apply(Change change, SqliteTransaction together)
    {
        var (step, record, state, tryCount) = change;
        string id = record.LogSchemaId.ToString();
        if (step == Step.Insert)
        {
            // REPLACE lets a record whose id is already stored overwrite the old row instead of
            // failing the whole batch.
            Execute($"INSERT OR REPLACE INTO {DbCollectionName} VALUES ($1, $2, $3, $4, $5, $6)", together,
                id, record.TimeStamp.Ticks, record.EventName, record.LogAsJson(), (int)state, tryCount);
        }
        else if (step == Step.Update)
        {
            Execute($"UPDATE {DbCollectionName} SET State = $2, TryCount = $3 WHERE LogSchemaId = $1", together, id, (int)state, tryCount);
        }
        else
        {
            Execute($"DELETE FROM {DbCollectionName} WHERE LogSchemaId = $1", together, id);
        }
    }

    private void Execute(string sql, SqliteTransaction? together = null, params ReadOnlySpan<object> values)
    {
        using var command = new SqliteCommand(sql, connection, together);
        // Parameters count from 1, so values[0] fills $1.
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);

        command.ExecuteNonQuery();
    }

    private void Close()
    {
        connection?.Dispose();
        // Null tells Flush that there is no file to write to.
        connection = null;
    }

    private void Complain(Exception error)
    {
        // Only the first problem is logged, since a lasting one would come back with each batch.
        if (!hasComplained)
            Log.Warning($"Events cannot be kept in {path}: {error.Message}");

        hasComplained = true;
    }
}
