using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Lexiglade.Engine;

/// <summary>The SQLite file with the preferences. If something is wrong with it, the game goes on with the values in memory.</summary>
/// <remarks>
/// A write goes to the write-ahead log, and does not wait for the disk. The system has it then, so it survives when the game is killed.
/// After a power cut the last writes are lost, but never the file. Against other damage, there are a copy and checksums. A damaged page of
/// the log makes all later pages useless, so the log is emptied whenever the copy is renewed.
/// </remarks>
internal sealed class PreferenceFile : IDisposable
{
    public const string FileName = "preferences.db";

    private const int Whole = 0, Real = 1, Text = 2;

    /// <summary>The lowest bits of the column <c>kind</c>. The other bits are the entry's checksum, which older files lack.</summary>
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

    /// <summary>Returns what went wrong while the file was opened, if anything. Further calls return null.</summary>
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

    /// <summary>Makes the disk keep all writes so far, also after a power cut. Returns false if that fails. Runs on a worker.</summary>
    /// <remarks>
    /// Flushes only the log, because SQLite flushes the file whenever it empties the log. Do not open the file itself here: on Linux and
    /// macOS, closing it would release SQLite's locks.
    /// </remarks>
    public bool TryFlush()
    {
        string log = path + LogEnding;
        try
        {
            Run.Outside.Mode<DiskMode>().Flushing?.Invoke(log);
            using var handle = File.OpenHandle(log, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(handle);
            return true;
        }
        catch (Exception error) when (IsFileTrouble(error))
        {
            Log.Warning($"The preferences cannot be flushed to the disk; trying again later: {error.Message}");
            return false;
        }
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

    /// <param name="entries">If null, the file is only checked. That leaves no garbage, whose collection could hold up a frame.</param>
    private static void Read(Database database, Dictionary<string, object>? entries)
    {
        // Much damage causes no error, and only makes entries disappear.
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

        // Throw only after all entries were read, so that the caller still gets the sound ones.
        if (!isSound)
            throw new InvalidDataException("an entry does not match its checksum");

        // Uses the length, because a text may contain a zero.
        static string TextOf(sqlite3_stmt row, int column) => Encoding.UTF8.GetString(raw.sqlite3_column_blob(row, column));
    }

    /// <summary>Returns the kind with a checksum. SQLite notices no changed letter, and one in the wallet could cost all coins.</summary>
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

    /// <summary>Returns the bits of a number. A real number is stored as its bits, because SQLite has no NaN.</summary>
    private static int BitsOf(object number) => number is float real ? BitConverter.SingleToInt32Bits(real) : (int)number;

    private void OpenOrReplace(Dictionary<string, object> entries)
    {
        try
        {
            // Otherwise SQLite would begin a new file, and delete the log.
            if (!File.Exists(path) && (File.Exists(CopyPath) || File.Exists(path + LogEnding)))
                throw new InvalidDataException("the file is missing");

            Open(entries);
        }
        catch (Exception error) when (IsDamage(error))
        {
            Disconnect();

            // A copy that cannot be read at the moment would count as missing, and would be deleted.
            if (File.Exists(CopyPath))
                HeldFiles.OpenRead(CopyPath).Dispose();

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

            // Without a copy, keep the entries that could still be read.
            if (Condition == StoreCondition.Lost && TryWrite(rest, waitsForLock: true, out _))
                Read(connection!, entries);
        }
    }

    private void Open(Dictionary<string, object> entries)
    {
        RequireWritable();
        Connect();

        // If there is a copy, the file had a table. A file without one was cut off, and must fail below.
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
            // Otherwise SQLite would sometimes empty the log in the middle of a save, and wait for the disk.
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

    // Throws if the file cannot be written. SQLite would silently open it for reading, also if its header has an unknown version.
    private void RequireWritable()
    {
        const int WriteVersionAt = 18, NewestWriteVersion = 2;
        if (!File.Exists(path))
            return;

        using var file = Run.State<HeldFiles>().Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);
        file.Position = WriteVersionAt;
        if (file.ReadByte() > NewestWriteVersion)
            throw new InvalidDataException("its header is unknown");
    }

    // Reads a copy in another folder. SQLite makes files beside the one that it reads, which a protected folder does not allow.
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
                // On a full disk, the saves need this room.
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

    /// <summary>Runs on a worker with its own connection, so that no save waits for it.</summary>
    private void MakeCopy(string draft)
    {
        File.Delete(draft);
        using (var source = new Database(path, readOnly: false))
        {
            // The first statement empties the log while saves go on. Only the second one blocks them, while it cuts off the log.
            source.Execute("PRAGMA wal_checkpoint(PASSIVE); PRAGMA wal_checkpoint(TRUNCATE)");
            using var copy = source.Prepare("VACUUM INTO ?");
            raw.sqlite3_bind_text(copy, 1, draft);
            source.Step(copy);
        }

        // A file that was damaged since it was opened must not replace a good copy.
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
            // The checksum is that of the stored bytes. They can differ from the text, if it has half of a surrogate pair.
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

    /// <summary>
    /// Copies the damaged file and moves its log, and returns their new name. The file itself stays until it is overwritten. So if the game
    /// is killed in between, the next start still finds its entries.
    /// </summary>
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
