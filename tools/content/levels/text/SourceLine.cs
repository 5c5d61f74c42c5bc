namespace Lexiglade.Content.Levels;

/// <summary>A line of an authored file. Mistakes in it are reported with its place.</summary>
internal sealed record SourceLine(StepWork Work, string File, int Number, string Text)
{
    public string Place => $"{Path.GetFileName(File)}:{Number}";

    /// <summary>Returns the lines of a file that are neither empty nor a comment.</summary>
    public static IEnumerable<SourceLine> Read(StepWork work, string file) => System.IO.File.ReadLines(work.PathOf(file))
        .Select((text, i) => new SourceLine(work, file, i + 1, text.Trim()))
        .Where(line => line.Text is not ("" or ['#', ..]));

    /// <summary>Stands for a whole file or folder.</summary>
    public static SourceLine TopOf(StepWork work, string file) => new(work, file, 1, "");

    public void Refuse(string reason) => Work.Error(File, Number, reason);

    public void Require(bool holds, string reason)
    {
        if (!holds)
            Refuse(reason);
    }
}
