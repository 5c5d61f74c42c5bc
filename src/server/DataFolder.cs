namespace Lexiglade.Server;

/// <summary>The folder with the server's data. Only the server's own user can read and write its files.</summary>
public static class DataFolder
{
    private const UnixFileMode Private = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Creates the folder if it is missing. An existing folder keeps its permissions.</summary>
    internal static void Prepare(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
            return;
        }

        Directory.CreateDirectory(folder, Private | UnixFileMode.UserExecute);

        // Earlier versions created files that other users could read.
        string[] others = [SettingsFile.FileName, Backend.BellFile];
        foreach (string file in others.Select(name => Path.Combine(folder, name)).Concat(Directory.GetFiles(folder, $"{Database.FileName}*")))
            Close(file);
    }

    /// <summary>Notifies a game whose own server uses this folder that another process has changed the database.</summary>
    public static void Ring(string folder)
    {
        try
        {
            Write(Path.Combine(folder, Backend.BellFile), "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // If the root user has run a command before, the file belongs to them. This command has still succeeded.
        }
    }

    /// <summary>Creates or overwrites one of the server's files.</summary>
    internal static void Write(string file, string text)
    {
        using var writer = new StreamWriter(file, Options(FileMode.Create, FileShare.Read));
        writer.Write(text);
    }

    /// <summary>Prevents other servers from using the folder, until the result is disposed or the process ends.</summary>
    /// <exception cref="OperatorError">Another server is using the folder.</exception>
    public static IDisposable Lock(string folder)
    {
        Prepare(folder);
        try
        {
            return new FileStream(Path.Combine(folder, "server.lock"), Options(FileMode.OpenOrCreate, FileShare.None));
        }
        catch (IOException error) when (IsLocked(error))
        {
            throw new OperatorError($"Another server is running with the data in {folder}.");
        }
    }

    // EWOULDBLOCK on Linux and macOS, and ERROR_SHARING_VIOLATION on Windows.
    private static bool IsLocked(IOException error) => (error.HResult & 0xFFFF) is 11 or 35 or 32;

    private static void Close(string file)
    {
        try
        {
            if (File.Exists(file) && !OperatingSystem.IsWindows())
                File.SetUnixFileMode(file, Private);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some disks, such as USB sticks, have no permissions.
        }
    }

    private static FileStreamOptions Options(FileMode mode, FileShare share)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = share };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = Private;

        return options;
    }
}
