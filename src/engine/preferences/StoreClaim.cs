namespace Lexiglade.Engine;

/// <summary>Lets only one run use a preference store. The system releases the lock when the process ends, even after a crash.</summary>
internal sealed class StoreClaim : IDisposable
{
    private readonly FileStream? file;

    /// <param name="files">Waits for a game that is just closing.</param>
    /// <exception cref="StoreInUseException">Another run uses the store.</exception>
    public StoreClaim(string folder, HeldFiles files)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string name = Path.Combine(folder, PreferenceFile.FileName + ".lock");
            file = files.Open(name, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (HeldFiles.IsHeld(error))
        {
            throw new StoreInUseException(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Trouble = error;
        }
    }

    /// <summary>Why there is no lock, as on a disk that is read-only. The store must not be written then.</summary>
    public Exception? Trouble { get; }

    public void Dispose() => file?.Dispose();
}
