namespace Lexiglade.Engine;

/// <summary>Opens files, and waits for those that another program holds for a moment, as virus scanners and backups do.</summary>
/// <remarks>A run waits for two seconds in all, however many files are held.</remarks>
public sealed class HeldFiles
{
    /// <summary>The system's error codes for a file that is in use: two on Windows, then those of Linux and macOS.</summary>
    private const int SharingViolation = unchecked((int)0x80070020), LockViolation = unchecked((int)0x80070021),
        LinuxWouldBlock = 11, MacWouldBlock = 35;

    private const int MillisecondsBetweenTries = 50, MostTries = 40;

    private int tries;

    /// <summary>Opens a file of this run for reading.</summary>
    /// <exception cref="IOException">The file is still held, or cannot be read for another reason.</exception>
    public static FileStream OpenRead(string file) => Run.State<HeldFiles>().Open(file, FileMode.Open, FileAccess.Read, FileShare.Read);

    /// <exception cref="IOException">The file is still held, or cannot be opened for another reason.</exception>
    internal FileStream Open(string file, FileMode mode, FileAccess access, FileShare share)
    {
        while (true)
        {
            try
            {
                return new FileStream(file, mode, access, share);
            }
            catch (Exception error) when ((IsHeld(error) || IsDenied(error, file)) && Interlocked.Increment(ref tries) <= MostTries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    internal static bool IsHeld(Exception error) =>
        error is IOException { HResult: SharingViolation or LockViolation or LinuxWouldBlock or MacWouldBlock };

    /// <summary>Windows also denies access to a file that is being scanned, or whose deletion another program holds up.</summary>
    private static bool IsDenied(Exception error, string file) =>
        error is UnauthorizedAccessException && OperatingSystem.IsWindows() && new FileInfo(file) is { Exists: true, IsReadOnly: false };
}
