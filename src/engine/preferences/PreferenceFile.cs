using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Lexiglade.Engine;

/// <summary>The SQLite file behind the preferences. Whatever is wrong with it, the game goes on from memory.</summary>
/// <remarks>
/// A write goes to the write-ahead log without waiting for the disk: the system has it, so it survives a kill,
/// and a power cut costs the last writes but never the file. Against other damage it keeps a copy, and checksums.
/// A damaged page of the log makes all later pages useless, so the log is emptied whenever the copy is renewed.
/// </remarks>
internal sealed class PreferenceFile : IDisposable
{
    public const string FileName = "preferences.db";

    private const int Whole = 0, Real = 1, Text = 2;

    /// <summary>An entry's checksum stands in the column of its kind, above so many bits. Entries of older files have none.</summary>
    private const int KindBits = 2;

    private const string LogEnding = "-wal";

    private readonly string path;
    private Task copying = Task.CompletedTask;
    private Database? connection;
    private sqlite3_stmt? put, delete;
    private string? troubleOfOpening;
    private volatile bool isCopyBehind, isCopyFailing;

    /// <summary>Opens the file, or begins one, and reads all that it holds into <paramref name="entries"/>.</summary>
    public PreferenceFile(string folder, StoreClaim claim, Dictionary<string, object> entries)
    {
        path = Path.Combine(folder, FileName);
        try
        {
            if (claim.Trouble != null)
                throw claim.Trouble;

            OpenOrReplace(entries);
            isCopyBehind = entries.Count > 0 || File.Exists(CopyPath);
            RenewCopy();
        }
        catch (Exception error) when (IsFileTrouble(error))
        {
            Condition = StoreCondition.ReadOnly;
            troubleOfOpening = $"The preferences in {path} cannot be written, so nothing is saved: {error.Message}";
            Disconnect();
            _ = TryReadElsewhere(entries) || TryRead(CopyPath, entries);
        }
    }

    public bool IsWritable => connection != null;
    public StoreCondition Condition { get; private set; }

    private string CopyPath => path + ".copy";

    /// <summary>Answers it once.</summary>
    public string? TakeTroubleOfOpening() => troubleOfOpening == null ? null : Interlocked.Exchange(ref troubleOfOpening, null);

    /// <summary>Writes all changes or none.</summary>
    /// <param name="waitsForLock">Whether the call may wait a while for a file that is locked.</param>
    /// <param name="trouble">Why nothing was written.</param>
    public bool TryWrite(Dictionary<string, object?> changes, bool waitsForLock, out string? trouble)
    {
        trouble = null;
        if (connection == null)
            return true;

        try
        {
            connection.WaitForLock(waitsForLock);
            connection.Execute("BEGIN IMMEDIATE");
            foreach (var (key, value) in changes)
                Write(key, value);

            connection.Execute("COMMIT");
            isCopyBehind = true;
            return true;
        }
        catch (SqliteException error)
        {
            connection.RollBack();
            trouble = $"The preferences cannot be written to {path}; trying again later: {error.Message}";
            return false;
        }
    }

    /// <summary>If something was written since the last copy, begins to empty the log and to make a new copy.</summary>
    public void RenewCopy()
    {
        if (isCopyBehind && copying.IsCompleted)
            (isCopyBehind, copying) = (false, Workers.Run(MakeCopy));
    }

    /// <summary>Waits for the worker. A write can fail while the worker empties the log.</summary>
    public void FinishCopy() => copying.Wait();

    public void Dispose() => Disconnect();

    private static bool IsFileTrouble(Exception error) =>
        error is SqliteException or IOException or UnauthorizedAccessException or InvalidDataException;

    private static bool IsDamage(Exception error) =>
        error is InvalidDataException or SqliteException
        {
            SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR or raw.SQLITE_TOOBIG or raw.SQLITE_NOMEM,
        };

    private static bool TryRead(string file, Dictionary<string, object> entries)
    {
        try
        {
            using var database = new Database(file, readOnly: true);
            Read(database, entries);
            return true;
        }
        catch (Exception error) when (IsFileTrouble(error))
        {
            entries.Clear();
            return false;
        }
    }

    /// <param name="entries">Without them the file is only checked. That leaves no garbage, which could hold up a frame.</param>
    private static void Read(Database database, Dictionary<string, object>? entries)
    {
        // Much damage raises no error: it only makes entries vanish.
        using (var check = database.Prepare("PRAGMA integrity_check(1)"))
        {
            if (database.Step(check) && TextOf(check, 0) is not "ok" and var finding)
                throw new InvalidDataException(finding);
        }

        entries?.Clear();
        bool isSound = true;
        using var row = database.Prepare("SELECT key, kind, value FROM entries WHERE key NOTNULL AND kind NOTNULL AND value NOTNULL");
        while (database.Step(row))
        {
            long stored = raw.sqlite3_column_int64(row, 1);
            int kind = (int)(stored & ((1 << KindBits) - 1)), bits = kind is Whole or Real ? raw.sqlite3_column_int(row, 2) : 0;
            var text = kind is Whole or Real ? default : raw.sqlite3_column_blob(row, 2);
            if (stored is not (Whole or Real or Text) && stored != CheckedKind(raw.sqlite3_column_blob(row, 0), kind, bits, text))
                isSound = false;
            else if (entries != null)
                entries[TextOf(row, 0)] = kind switch { Whole => bits, Real => BitConverter.Int32BitsToSingle(bits), _ => TextOf(row, 2) };
        }

        // Only now, so that the caller has the other entries.
        if (!isSound)
            throw new InvalidDataException("an entry does not match its checksum");

        // By its length, since a text may hold a zero.
        static string TextOf(sqlite3_stmt row, int column) => Encoding.UTF8.GetString(raw.sqlite3_column_blob(row, column));
    }

    /// <summary>SQLite does not notice a changed letter, and one in the wallet's key or text would cost all coins.</summary>
    private static long CheckedKind(ReadOnlySpan<byte> key, int kind, int bits, ReadOnlySpan<byte> text)
    {
        uint sum = SumOf(uint.MaxValue, key);
        sum = kind is Whole or Real ? BitOperations.Crc32C(sum, (uint)bits) : SumOf(sum, text);
        return (long)BitOperations.Crc32C(sum, (byte)kind) << KindBits | (uint)kind;

        static uint SumOf(uint sum, ReadOnlySpan<byte> text)
        {
            foreach (byte each in text)
                sum = BitOperations.Crc32C(sum, each);

            return sum;
        }
    }

    /// <summary>A real number is kept as its bits: SQLite has no NaN.</summary>
    private static int BitsOf(object number) => number is float real ? BitConverter.SingleToInt32Bits(real) : (int)number;

    private void OpenOrReplace(Dictionary<string, object> entries)
    {
        try
        {
            // SQLite would begin a fresh file, and delete the log.
            if (!File.Exists(path) && (File.Exists(CopyPath) || File.Exists(path + LogEnding)))
                throw new InvalidDataException("the file is missing");

            Open(entries);
        }
        catch (Exception error) when (IsDamage(error))
        {
            Disconnect();
            string aside = PutAside();
            var rest = entries.ToDictionary(entry => entry.Key, object? (entry) => entry.Value);
            Condition = TryRead(CopyPath, entries) ? StoreCondition.Restored : StoreCondition.Lost;
            if (Condition == StoreCondition.Restored)
                File.Copy(CopyPath, path, overwrite: true);
            else
                Array.ForEach([CopyPath, path], File.Delete);

            string next = Condition == StoreCondition.Restored ? "their last copy takes their place" : "a fresh file begins";
            troubleOfOpening = $"The preferences were damaged, and what is left of them lies in {aside}; {next}: {error.Message}";
            Open(entries);

            // Without a copy, what could still be read is better than nothing.
            if (Condition == StoreCondition.Lost && TryWrite(rest, waitsForLock: true, out _))
                Read(connection!, entries);
        }
    }

    private void Open(Dictionary<string, object> entries)
    {
        RequireWritable();
        Connect();

        // Where there is a copy there was a table: a file without one has been cut off.
        if (!File.Exists(CopyPath))
        {
            connection.Execute(
                "CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, kind INTEGER NOT NULL, value NOT NULL) WITHOUT ROWID");
        }

        Read(connection, entries);
        put = connection.Prepare("INSERT OR REPLACE INTO entries VALUES (?, ?, ?)");
        delete = connection.Prepare("DELETE FROM entries WHERE key = ?");
    }

    [MemberNotNull(nameof(connection))]
    private void Connect()
    {
        const string Settings = "PRAGMA synchronous = NORMAL; PRAGMA journal_mode = WAL";
        connection = new Database(path, readOnly: false);
        try
        {
            // Left alone, SQLite would now and then empty the log in the middle of a save, and wait for the disk.
            connection.Execute($"{Settings}; PRAGMA wal_autocheckpoint = 0");
        }
        catch (SqliteException error) when (error.SqliteErrorCode is raw.SQLITE_FULL or raw.SQLITE_IOERR)
        {
            // A full disk has no room for the index of the log. SQLite keeps it in memory for the only user of a file. No worker can
            // empty the log then, so SQLite does it.
            connection.Dispose();
            connection = new Database(path, readOnly: false);
            connection.Execute($"PRAGMA locking_mode = EXCLUSIVE; {Settings}");
        }
    }

    // SQLite opens a protected file for reading without a word, and so it does one whose header names an unknown way of writing.
    private void RequireWritable()
    {
        const int WriteVersionAt = 18, NewestWriteVersion = 2;
        if (!File.Exists(path))
            return;

        using var file = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite) { Position = WriteVersionAt };
        if (file.ReadByte() > NewestWriteVersion)
            throw new InvalidDataException("its header is unknown");
    }

    // Even a reader makes files beside the one that it reads, which a protected folder does not allow.
    private bool TryReadElsewhere(Dictionary<string, object> entries)
    {
        try
        {
            string folder = Directory.CreateTempSubdirectory("lexiglade-").FullName, file = Path.Combine(folder, FileName);
            try
            {
                File.WriteAllBytes(file, File.ReadAllBytes(path));
                if (File.Exists(path + LogEnding))
                    File.WriteAllBytes(file + LogEnding, File.ReadAllBytes(path + LogEnding));

                return TryRead(file, entries);
            }
            finally
            {
                Directory.Delete(folder, recursive: true);
            }
        }
        catch (Exception error) when (IsFileTrouble(error))
        {
            return false;
        }
    }

    private void MakeCopy()
    {
        string draft = CopyPath + ".new";
        try
        {
            try
            {
                MakeCopy(draft);
                isCopyFailing = false;
            }
            finally
            {
                // On a full disk the saves need the room.
                File.Delete(draft);
            }
        }
        catch (Exception error) when (IsFileTrouble(error))
        {
            isCopyBehind = true;
            if (!isCopyFailing)
                Log.Warning($"No copy of the preferences could be made; trying again later: {error.Message}");

            isCopyFailing = true;
        }
    }

    /// <summary>On a worker, and over a connection of its own: no save waits for it.</summary>
    private void MakeCopy(string draft)
    {
        File.Delete(draft);
        using (var source = new Database(path, readOnly: false))
        {
            // The first does the work beside all saves. Only the second locks them out, for as long as it takes to cut the log off.
            source.Execute("PRAGMA wal_checkpoint(PASSIVE); PRAGMA wal_checkpoint(TRUNCATE)");
            using var copy = source.Prepare("VACUUM INTO ?");
            raw.sqlite3_bind_text(copy, 1, draft);
            source.Step(copy);
        }

        // Damage that has come since the opening must not replace a good copy.
        using (var made = new Database(draft, readOnly: true))
            Read(made, entries: null);

        File.Move(draft, CopyPath, overwrite: true);
    }

    private void Write(string key, object? value)
    {
        var statement = value == null ? delete! : put!;
        raw.sqlite3_bind_text(statement, 1, key);
        if (value != null)
        {
            // Of the bytes as they are stored: half of a surrogate pair does not come back as it was.
            string? text = value as string;
            int kind = text != null ? Text : value is float ? Real : Whole, bits = text != null ? 0 : BitsOf(value);
            long checkedKind = CheckedKind(Encoding.UTF8.GetBytes(key), kind, bits, Encoding.UTF8.GetBytes(text ?? ""));
            raw.sqlite3_bind_int64(statement, 2, checkedKind);
            if (text != null)
                raw.sqlite3_bind_text(statement, 3, text);
            else
                raw.sqlite3_bind_int(statement, 3, bits);
        }

        connection!.Step(statement);
    }

    /// <summary>The file itself stays until it is written over. So a start after a kill in between still finds its entries.</summary>
    private string PutAside()
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{path}.damaged-{n}").First(IsFree);
        if (File.Exists(path))
            File.Copy(path, aside);

        foreach (string ending in (string[])[LogEnding, "-shm"])
        {
            if (File.Exists(path + ending))
                File.Move(path + ending, aside + ending, overwrite: true);
        }

        return aside;

        static bool IsFree(string name) => !File.Exists(name) && !File.Exists(name + LogEnding);
    }

    private void Disconnect()
    {
        put?.Dispose();
        delete?.Dispose();
        connection?.Dispose();
        (put, delete, connection) = (null, null, null);
    }
}
