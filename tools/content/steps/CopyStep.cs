namespace Lexiglade.Content;

/// <summary>Passes on the files that the game reads just as they were written, such as its configuration.</summary>
public static class CopyStep
{
    private const string Folder = "content/resources";

    public static Step Step => new("copy", [Folder, "tools/content/steps/CopyStep.cs"], Make);

    private static void Make(StepWork work)
    {
        foreach (var file in work.Files(Folder))
            work.Write(Path.GetRelativePath(work.PathOf(Folder), file), File.ReadAllBytes(file));
    }
}
