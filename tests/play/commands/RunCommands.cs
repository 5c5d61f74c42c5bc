using Lexiglade.Gallery;

namespace Lexiglade.Play;

/// <summary>Commands that begin and end runs, and let time pass.</summary>
internal static class RunCommands
{
    /// <summary>Starts a new run, and runs its first frame. A player can see and touch nothing before that.</summary>
    public static void Begin(Script script)
    {
        if (script.Host.HasStarted)
            script.EarlierSounds.AddRange(Audio.TakePlayed());

        script.Host.Start().Step();
    }

    public static GalleryApp GalleryOn(string? page) =>
        GalleryPages.Complaint(page) is { } complaint ? throw new ScriptError(complaint) : new GalleryApp(page);

    public static void Start(Script script, Words words)
    {
        if (!script.Host.IsRunning)
            Begin(script);
        else if (words.Take("again"))
            StartAgain(script);
    }

    public static void Restart(Script script, Words words)
    {
        if (!script.Host.Run.Close())
            throw new ScriptError("the game refused to close");

        Begin(script);
    }

    public static void Kill(Script script, Words words) => Begin(script);

    /// <summary>Also ends a <see cref="FullDisk"/>, which has the files open.</summary>
    public static void Blackout(Script script, Words words)
    {
        script.Player.FullDisk?.Dispose();
        script.Player.FullDisk = null;
        script.Player.PowerCut.Strike();
        Begin(script);
    }

    public static void Gallery(Script script, Words words)
    {
        script.Host.App = GalleryOn(words.Any ? words.Word() : null);
        if (script.Host.IsRunning)
            script.Host.Run.Close();

        Begin(script);
    }

    public static void Disk(Script script, Words words)
    {
        bool isFull = words.Take("full");
        if (!isFull && !words.Take("ok"))
            throw words.Misuse();

        script.Player.FullDisk?.Dispose();
        script.Player.FullDisk = isFull ? new FullDisk(script.Host) : null;
    }

    /// <summary>The player opens the game a second time over the store of the open one.</summary>
    private static void StartAgain(Script script)
    {
        using var second = new HeadlessHost(script.Host.App, script.Host.DataFolder);
        try
        {
            second.Start();
        }
        catch (StoreInUseException refusal)
        {
            script.Host.Run.Enter();
            script.Print(refusal.Message);
            return;
        }

        throw new InvalidOperationException("Two games run over one store.");
    }

    public static void Wait(Script script, Words words) => script.Host.Wait(words.Seconds());
}
