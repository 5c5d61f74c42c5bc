namespace Lexiglade.Analytics;

/// <summary>Whoever works on the folder of the log dumps.</summary>
public interface ILogHandler
{
    const string LOG_DIR = "LogDumps";

    /// <summary>A dump is gzip, whatever its name says.</summary>
    const string Ending = ".zip";

    /// <summary>Makes it when it is missing.</summary>
    static string Folder() => Directory.CreateDirectory(Path.Combine(Run.DataFolder, LOG_DIR)).FullName;
}
