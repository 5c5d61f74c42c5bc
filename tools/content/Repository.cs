namespace Lexiglade.Content;

/// <summary>The folder of the repository in which this tool was built, wherever it is called from.</summary>
public static class Repository
{
    public static string Root => RootAbove(new DirectoryInfo(AppContext.BaseDirectory));

    private static string RootAbove(DirectoryInfo? folder)
    {
        if (folder is null)
            throw new DirectoryNotFoundException("The content tool runs only inside the game's repository.");

        return File.Exists(Path.Combine(folder.FullName, "Lexiglade.slnx")) ? folder.FullName : RootAbove(folder.Parent);
    }
}
