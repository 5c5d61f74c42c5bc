namespace Lexiglade.Server;

/// <summary>The folder with the server's data. Only the server's own user can read and write its files.</summary>
public static class DataFolder
{
    private const UnixFileMode Private = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Creates the folder and an empty database if they are missing. A folder that is there keeps its rights.</summary>
    internal static void Prepare(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
            return;
        }

        Directory.CreateDirectory(folder, Private | UnixFileMode.UserExecute);

        // Other users could read the files of earlier versions.
        string[] others = [SettingsFile.FileName, Backend.BellFile];
        foreach (string file in others.Select(name => Path.Combine(folder, name)).Concat(Directory.GetFiles(folder, $"{Database.FileName}*")))
            Close(file);

        // SQLite gives the files that it adds the rights of the database.
        string database = Path.Combine(folder, Database.FileName);
        if (!File.Exists(database))
            Write(database, "");
    }

    /// <summary>Tells a window that is open over this folder that another process has written to the database.</summary>
    public static void Ring(string folder)
    {
        try
        {
            Write(Path.Combine(folder, Backend.BellFile), "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // After a command of the root user, the file is that user's. This command is done all the same.
        }
    }

    /// <summary>Creates or overwrites one of the server's files.</summary>
    internal static void Write(string file, string text)
    {
        using var writer = new StreamWriter(file, Options(FileMode.Create, FileShare.Read));
        writer.Write(text);
    }

    /// <summary>Keeps other servers off the folder until the result is disposed or the process ends, however it ends.</summary>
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

    // EWOULDBLOCK of Linux and of macOS, and ERROR_SHARING_VIOLATION of Windows.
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
            // Some disks, such as a USB stick's, know no rights.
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
