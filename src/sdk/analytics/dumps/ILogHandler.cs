namespace Lexiglade.Analytics;

/// <summary>A class that works on the folder of the log dumps.</summary>
public interface ILogHandler
{
    const string LOG_DIR = "LogDumps";

    /// <summary>Keep this ending, although a dump is a gzip file.</summary>
    const string Ending = ".zip";

    /// <summary>Returns the folder, and creates it if it is missing.</summary>
    static string Folder() => Directory.CreateDirectory(Path.Combine(Run.DataFolder, LOG_DIR)).FullName;
}
