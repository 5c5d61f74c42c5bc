using System.Runtime;

namespace Lexiglade.Engine;

/// <summary>Lets the .NET runtime record which code a start needs, and prepare that code on another core at the next start.</summary>
/// <remarks>
/// A damaged record can crash the runtime, and would do so at every start. So the file has another name while the runtime uses it, and only
/// a run that ends well renames it back.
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

    /// <summary>Renames the file back, unless the runtime has written a new one. Call this at the end of the run.</summary>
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
