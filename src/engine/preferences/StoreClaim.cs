using System.Diagnostics;

namespace Lexiglade.Engine;

/// <summary>Lets only one run use a preference store. The system releases the lock when the process ends, even after a crash.</summary>
internal sealed class StoreClaim : IDisposable
{
    /// <summary>The system's error code for a file that is in use: on Windows, Linux and macOS.</summary>
    private const int SharingViolation = unchecked((int)0x80070020), LinuxWouldBlock = 11, MacWouldBlock = 35;

    private const int MillisecondsBetweenTries = 50;

    /// <summary>A game that is just closing releases the store within this time.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    private readonly FileStream? file;

    /// <exception cref="StoreInUseException">Another run uses the store.</exception>
    public StoreClaim(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string name = Path.Combine(folder, PreferenceFile.FileName + ".lock");
            for (long begun = Stopwatch.GetTimestamp(); !TryLock(name, out file); Thread.Sleep(MillisecondsBetweenTries))
            {
                if (Stopwatch.GetElapsedTime(begun) > Patience)
                    throw new StoreInUseException(folder);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Trouble = error;
        }
    }

    /// <summary>Why there is no lock, as on a disk that is read-only. The store must not be written then.</summary>
    public Exception? Trouble { get; }

    public void Dispose() => file?.Dispose();

    private static bool TryLock(string name, out FileStream? file)
    {
        try
        {
            file = new FileStream(name, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException error) when (error.HResult is SharingViolation or LinuxWouldBlock or MacWouldBlock)
        {
            file = null;
            return false;
        }
    }
}
