using System.Diagnostics;

namespace Lexiglade.Engine;

/// <summary>Lets a second start of the game bring the window of the first one forward.</summary>
/// <remarks>
/// The second start writes an empty file beside the preference store. The first game deletes it as soon as its window has the focus.
/// So only a user who may write to the store can call the window.
/// </remarks>
internal sealed class SecondStart(string folder, Action wake) : IDisposable
{
    private const string FileName = "second-start";
    private const int MillisecondsBetweenLooks = 20;

    /// <summary>A window that has not come forward within this time will not.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    private readonly string path = Path.Combine(folder, FileName);
    private FileSystemWatcher? watcher;
    private volatile bool isCalled;
    private bool isWaiting;

    /// <summary>For the second start: returns whether the window of the first one now has the focus.</summary>
    public static bool BringFirstForward(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            // Only a new file is an event to the first game, and a second start that was killed may have left one.
            File.Delete(path);
            File.WriteAllBytes(path, []);
            for (long begun = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begun) < Patience; Thread.Sleep(MillisecondsBetweenLooks))
            {
                if (!File.Exists(path))
                    return true;
            }

            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The open game cannot be called: {error.Message}");
        }

        return false;
    }

    /// <summary>Begins to watch for a second start. Any thread may call this.</summary>
    public void Listen()
    {
        try
        {
            watcher = new FileSystemWatcher(folder, FileName) { NotifyFilter = NotifyFilters.FileName };
            watcher.Created += (_, _) => Call();
            watcher.EnableRaisingEvents = true;
            if (File.Exists(path))
                Call();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A second start will not bring this window forward: {error.Message}");
        }
    }

    /// <summary>True once for each call.</summary>
    public bool TakeCall()
    {
        if (!isCalled)
            return false;

        isCalled = false;
        return isWaiting = true;
    }

    /// <summary>Tells the second start that the window has the focus.</summary>
    public void Answer()
    {
        if (!isWaiting)
            return;

        isWaiting = false;
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A second start cannot be answered: {error.Message}");
        }
    }

    public void Dispose() => watcher?.Dispose();

    private void Call()
    {
        isCalled = true;
        wake();
    }
}
