namespace Lexiglade.Play;

/// <summary>Remembers what the disk has of a device's preferences, and can take everything else away.</summary>
/// <remarks>
/// The store's file only changes when its log is emptied, and is flushed then. So a power cut takes only the end of the log, after the last
/// flush. What the device stands in for, such as the shop, is not on this disk.
/// </remarks>
internal sealed class PowerCut
{
    /// <summary>The bytes at the start of SQLite's log that differ each time when the log begins anew.</summary>
    private const int HeaderLength = 32;

    private readonly HeadlessHost host;
    private byte[] flushedLog = [];

    public PowerCut(HeadlessHost host)
    {
        this.host = host;
        host.Outside.Mode<DiskMode>().Flushing = log => flushedLog = Read(log);
    }

    private string StoreFile => Path.Combine(host.DataFolder, "preferences.db");
    private string LogFile => $"{StoreFile}-wal";

    /// <summary>Ends the run, and leaves the files as a power cut does.</summary>
    public void Strike()
    {
        host.Run.Enter();
        Workers.Finish();
        byte[] file = Read(StoreFile), log = Read(LogFile);
        host.Run.Kill();
        File.WriteAllBytes(StoreFile, file);

        // The log may have begun anew since the last flush. It then has another header, and may still end with parts of the old log.
        bool isSameLog = flushedLog.Length >= HeaderLength && log.AsSpan().StartsWith(flushedLog.AsSpan(..HeaderLength));
        File.WriteAllBytes(LogFile, isSameLog ? flushedLog : []);
    }

    private static byte[] Read(string path)
    {
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
