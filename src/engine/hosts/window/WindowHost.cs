using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Runs a program in a window of the desktop, on the calling thread, until the player closes it.</summary>
public sealed partial class WindowHost
{
    private const int IconPixels = 128;

    private readonly WindowOptions options;
    private readonly Run run;
    private readonly Sleeper sleeper;
    private readonly SecondStart secondStart;
    private readonly Renderer renderer = new();
    private readonly FramePace pace = new(TimeProvider.System);
    private Window window;
    private bool drawEverything;

    private WindowHost(WindowOptions options, Run run, Window window, Sleeper sleeper)
    {
        (this.options, this.run, this.window, this.sleeper) = (options, run, window, sleeper);
        secondStart = new SecondStart(options.DataFolder, sleeper.Wake);
    }

    private sealed record Started(Run Run, Task<Picture?>[] Drawings);

    private double SecondsToFrame => run.IsHurried ? 0 : pace.Left(run.IdleFor);
    private StageFit Fit => new(window.Screen.Width, window.Screen.Height);

    /// <summary>Plays until the window is closed, and returns the exit code of the process.</summary>
    public static int Play(App app, WindowOptions options)
    {
        NativeHeap.Share();
        using var sleeper = new Sleeper();
        Task<Started?>? starting = null;
        try
        {
            Video.RequireDisplay();
            FirstPictures.WarmUp();

            // The window system takes as long to start as the subsystems do, and only the window system needs this thread.
            starting = Task.Factory.StartNew(() => StartSubsystems(app, options, sleeper), TaskCreationOptions.LongRunning);
            Video.Open(options.Title);
            var place = WindowPlace.Choose(WindowPlace.Read(options.DataFolder), Video.Displays);
            var window = Window.Open(options.Title, place, options.Graphics);
            if (starting.Result is not { } started)
                return LeaveToFirst(options);

            sleeper.ListenToSignals();
            new WindowHost(options, started.Run, window, sleeper).PlayToEnd(app, started.Drawings);
            return 0;
        }
        catch (WindowException trouble)
        {
            starting?.Result?.Run.Close();
            Console.Error.WriteLine($"{options.Title} cannot be played: {trouble.Message}.");
            return 1;
        }
    }

    /// <summary>Ends a second start with the same store, and brings the window of the first one forward.</summary>
    private static int LeaveToFirst(WindowOptions options)
    {
        if (!SecondStart.BringFirstForward(options.DataFolder))
            Video.Alert(options.Title, $"{options.Title} is open already.");

        return 0;
    }

    /// <summary>Returns null if another game uses the store.</summary>
    private static Started? StartSubsystems(App app, WindowOptions options, Sleeper sleeper)
    {
        if (BeginRun(options, sleeper) is not { } run)
            return null;

        var drawings = FirstPictures.Begin(app);
        run.StartSubsystems(app);
        return new Started(run, drawings);
    }

    private static Run? BeginRun(WindowOptions options, Sleeper sleeper)
    {
        var setup = new RunSetup
        {
            DataFolder = options.DataFolder,
            Outside = new DesktopOutside(options.Title, options.Server) { Arguments = options.Arguments, LaunchLink = options.LaunchLink },
            AudioOutput = new SdlAudioOutput(),
            Wake = sleeper.Wake,
            OwnsProcess = true,
            Console = line =>
            {
                if (options.IsVerbose || line.IsNotice || line.Kind != LogKind.Plain)
                    Log.PrintToTerminal(line);
            },
        };
        try
        {
            return new Run(setup);
        }
        catch (StoreInUseException)
        {
            return null;
        }
    }

    private void PlayToEnd(App app, Task<Picture?>[] drawings)
    {
        run.Enter();
        ((DesktopOutside)Run.Outside).ShowOnWindow = ShowOnWindow;
        if (Run.Outside.WindowSize is var (width, height))
            window.Resize(width, height);

        window.Screen.Fit();
        Fit.Apply();
        var picture = app.FirstPicture is { } look ? SceneObject.Build(nameof(app.FirstPicture), parent: null, look) : null;
        if (picture == null)
            run.StartScene(app);

        FirstPictures.HandOver(drawings);
        pace.TakeTime();
        Frame();
        Present();

        // All of this waits until now because it would delay the first picture.
        var notes = new StartNotes(options.DataFolder);
        notes.Use();
        run.WarmedUp = Workers.Run(() => Log.Guard(app.WarmUp));
        Workers.Run(secondStart.Listen).Forget();
        options.Server?.Open?.Invoke();
        if (picture != null)
        {
            run.PrepareScene(app, betweenStages: Frame);
            picture.Destroy();
            run.OpenScene(app);
        }

        while (!run.HasEnded)
            Step();

        secondStart.Dispose();
        notes.Keep();
        if (run.Setup.Outside.WindowSize == null)
            window.Place.Write(options.DataFolder);

        window.Leave();
    }

    /// <summary>Shows the window. There is a picture for it already, so it never flashes black.</summary>
    private void Present()
    {
        if (run.HasEnded)
            return;

        window.SetTitle(options.Title);
        window.Show();
        drawEverything = true;
        if (window.Screen is not SurfaceScreen painted || !painted.TryShowAgain())
            Draw();

        Log.Notice(window.Screen is GlScreen ? "The window is open, drawn through OpenGL." : "The window is open, drawn on the CPU.");
        MatchDisplay();
        SetIcon().Forget();
    }

    private void Step()
    {
        sleeper.Sleep(run.IsPaused ? Appointment.KeepAll() : SecondsToFrame);

        // The time of the sleep passes in a frame of its own, before the event that ended the sleep. Otherwise a movement that the event
        // starts would begin with a jump.
        if (pace.HasSlept && !run.IsPaused && HasEvents)
        {
            Advance(pace.TakeTime());
            pace.Stir();
        }

        PumpEvents();
        if (sleeper.TakeWake())
            pace.Stir();

        if (secondStart.TakeCall())
            ComeForward();

        if (run is { HasEnded: false, IsPaused: false } && SecondsToFrame <= 0)
            Frame();
    }

    private void Frame()
    {
        Advance(pace.BeginFrame());
        if (run.HasEnded)
            return;

        pace.EndFrame(Draw());
        window.SetCursor(Input.Cursor);
        window.SetTextArea(Input.TextArea is { } area ? ToWindow(area) : null);
    }

    private void Advance(double seconds)
    {
        Run.Clock.SkippedFrames = pace.SkippedFrames;
        run.Frame(seconds);
    }

    private bool Draw()
    {
        try
        {
            bool drew = renderer.Draw(window.Screen, drawEverything);
            drawEverything = false;
            return drew;
        }
        catch (WindowException trouble) when (window.Screen is GlScreen)
        {
            Log.Warning($"Drawing on the CPU from now on: {trouble.Message}");
            ReopenOnCpu();
            return true;
        }
    }

    // A window that was made for OpenGL may not work with another kind of surface.
    private void ReopenOnCpu()
    {
        window.Dispose();
        DropWindowEvents();
        window = Window.Open(options.Title, window.Place, GraphicsPath.Cpu);
        Present();
    }

    /// <summary>
    /// Sets the frame rate. With a graphics card, the display shows each picture equally often: at its 144 pictures a second, 72 frames
    /// look smoother than 60.
    /// </summary>
    private void MatchDisplay()
    {
        float rate = window.Screen is GlScreen ? window.RefreshRate : 60;
        pace.FrameSeconds = Math.Max(1, Math.Floor((rate + 1) / 60)) / rate;
    }

    /// <summary>Shows a text as the window's title and flashes the window, until it has the focus again.</summary>
    private void ShowOnWindow(string text)
    {
        window.SetTitle(text);
        window.Flash();
    }

    private void ComeForward()
    {
        window.BringForward();
        if (window.HasFocus)
            secondStart.Answer();
    }

    private void GoToBackground(bool gone)
    {
        if (run.IsPaused && !gone)
            pace.TakeTime();

        run.Pause(gone);
    }

    private async Task SetIcon()
    {
        if (options.Icon is not { } name)
            return;

        using var icon = await Workers.Run(() => DrawIcon(name));
        if (icon != null)
            window.SetIcon(icon);
    }

    private static SKBitmap? DrawIcon(string name)
    {
        if (Sprites.Find(name) is not { } art)
            return null;

        var icon = new SKBitmap(IconPixels, IconPixels, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(icon);
        canvas.Clear();
        art.Draw(canvas, SKRect.Create(IconPixels, IconPixels));
        return icon;
    }

    private Vector2 ToScreen(float x, float y) => Fit.ToScreen(new Vector2(x, y) * window.Density);

    private Rect ToWindow(Rect area) =>
        new(Fit.ToPixel(new Vector2(area.Left, area.Top)) / window.Density, area.Size * Fit.PixelsPerUnit / window.Density);
}
