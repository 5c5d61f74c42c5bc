using System.Collections.Concurrent;

namespace Lexiglade.Content;

/// <summary>Reads and writes files for a running step, and reports its mistakes. Any thread may use it.</summary>
public sealed class StepWork(string root, string output, TextWriter messages)
{
    private readonly ConcurrentBag<string> written = [];

    public bool Failed { get; private set; }

    public IEnumerable<string> Written => written.Order(StringComparer.Ordinal);

    /// <summary>The full path of a file or folder that is given from the repository's root.</summary>
    public string PathOf(string path) => Path.GetFullPath(path, root);

    /// <summary>The full paths of the files in and below a folder, in name order. Empty if there is no such folder.</summary>
    public string[] Files(string folder, string pattern = "*") => Directory.Exists(PathOf(folder))
        ? [.. Directory.GetFiles(PathOf(folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
        : [];

    /// <summary>Makes one resource, such as <c>Art/coin.skp</c>.</summary>
    public void Write(string resource, ReadOnlySpan<byte> bytes)
    {
        written.Add(resource.Replace('\\', '/'));
        var path = Path.Combine(output, resource);

        // An unchanged file keeps its time stamp, so the build does not copy it again.
        if (File.Exists(path) && bytes.SequenceEqual(File.ReadAllBytes(path)))
            return;

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>Fails the build. The step may go on, to show all mistakes at once.</summary>
    public void Error(string file, int line, string reason)
    {
        Failed = true;
        Report("error", file, line, reason);
    }

    /// <summary>Reports a mistake with which the game still works.</summary>
    public void Warning(string file, int line, string reason) => Report("warning", file, line, reason);

    // MSBuild and editors recognise this format, and link to the place.
    private void Report(string kind, string file, int line, string reason) =>
        messages.WriteLine($"{PathOf(file)}({Math.Max(1, line)}): {kind}: {reason.ReplaceLineEndings(" ")}");
}
