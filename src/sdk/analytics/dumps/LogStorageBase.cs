namespace Lexiglade.Analytics;

/// <summary>The dumps on this device. A subclass chooses the ones to upload.</summary>
public abstract class LogStorageBase : ILogHandler
{
    private int maxFileCount = 30;

    public static string[] FindLogFiles()
    {
        string[] found = [];
        Try(() => found = [.. Directory.GetFiles(ILogHandler.Folder()).Where(IsDump)]);
        return found;
    }

    public static IEnumerable<FileInfo> GetLogFileInfos() => FindLogFiles().Select(path => new FileInfo(path));
    public static void ClearAllLogFiles() => Delete(FindLogFiles());

    public abstract string[] SelectLogFiles(IEnumerable<string> logFiles);

    public string[] GetLogPaths() => SelectLogFiles(FindLogFiles());
    public void SetMaxFileCount(int maxCount) => maxFileCount = maxCount;

    /// <summary>Deletes the oldest dumps if there are too many.</summary>
    public void ControlQuantity() => Delete(NewestFirst(FindLogFiles()).Skip(maxFileCount));

    /// <summary>Sorts by the time at the end of the name, because the name begins with the account.</summary>
    protected static string[] NewestFirst(IEnumerable<string> paths) =>
        [.. paths.OrderByDescending(path => path.Split('_')[^1], StringComparer.Ordinal)];

    /// <summary>Catches the exceptions of a folder that cannot be used, because only the dumps need it.</summary>
    internal static void Try(Action use)
    {
        try
        {
            use();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The log dumps cannot be reached: {error.Message}");
        }
    }

    private static bool IsDump(string path) => path.EndsWith(ILogHandler.Ending, StringComparison.Ordinal);

    private static void Delete(IEnumerable<string> paths)
    {
        foreach (string path in paths)
            Try(() => File.Delete(path));
    }
}
