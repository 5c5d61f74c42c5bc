using System.Runtime;

namespace Lexiglade.Engine;

/// <summary>The runtime notes what code a start needs, and in the next one makes it ready on another core.</summary>
/// <remarks>
/// Damaged notes can crash it, and would do so at every start. So they lie aside while it goes by them, and only a run that ends well
/// puts them back.
/// </remarks>
internal sealed class StartNotes(string folder)
{
    private const string FileName = "start.profile";

    private readonly string path = Path.Combine(folder, FileName), aside = Path.Combine(folder, FileName + ".used");
    private bool isAside;

    public void Use()
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(FileName);
        isAside = TryMove(path, aside);
    }

    /// <summary>For the end of the run. The runtime mostly writes new ones, then or earlier.</summary>
    public void Keep()
    {
        if (isAside && !File.Exists(path))
            TryMove(aside, path);
    }

    private static bool TryMove(string from, string to)
    {
        try
        {
            if (!File.Exists(from))
                return false;

            File.Move(from, to, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The notes of the last start cannot be moved: {error.Message}");
            return false;
        }
    }
}
