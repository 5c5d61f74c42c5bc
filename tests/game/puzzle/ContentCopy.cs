extern alias Tool;

using Lexiglade.Puzzle;
using Tool::Lexiglade.Content;
using Tool::Lexiglade.Content.Levels;

namespace Lexiglade.Tests.Puzzle;

/// <summary>A copy of the authored texts that a test may edit, and build with the level tool.</summary>
internal sealed class ContentCopy : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("lexiglade-content-").FullName;

    public ContentCopy()
    {
        foreach (string folder in (string[])["levels", "events", "daily", "definitions", "words"])
        {
            Directory.CreateDirectory(PathOf(folder));
            foreach (string file in Directory.GetFiles(Original(folder)))
                File.Copy(file, Path.Combine(PathOf(folder), Path.GetFileName(file)));
        }
    }

    private string Output => Path.Combine(root, "resources");

    public static string Original(string path) => Path.Combine(Repository.Root, "content", path);

    /// <summary>Replaces the only line with this beginning, and returns its number.</summary>
    public int Replace(string file, string beginning, string text)
    {
        string[] lines = File.ReadAllLines(PathOf(file));
        var (index, _) = lines.Index().Single(line => line.Item.StartsWith(beginning));
        lines[index] = text;
        File.WriteAllLines(PathOf(file), lines);
        return index + 1;
    }

    public void Move(string from, string to) => File.Move(PathOf(from), PathOf(to));

    /// <summary>Runs the level tool, and returns its error messages.</summary>
    public string Build()
    {
        var messages = new StringWriter();
        LevelStep.Step.Make(new StepWork(root, Output, TextWriter.Synchronized(messages)));
        return messages.ToString();
    }

    /// <summary>Returns the built content, or null if the tool refused it.</summary>
    public Data.Root? Built() => Directory.Exists(Output)
        ? new DataBuilder().FromBytes<Data.Root>(File.ReadAllBytes(Path.Combine(Output, LevelStep.ContentFile)))
        : null;

    public void Dispose() => Directory.Delete(root, recursive: true);

    private string PathOf(string path) => Path.Combine(root, "content", path);
}
