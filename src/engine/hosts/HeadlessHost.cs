namespace Lexiglade.Engine;

/// <summary>Runs a program without a display, frame by frame, for tests and scripts. The calling code then belongs to the run.</summary>
/// <param name="dataFolder">If null, the host makes a folder, and deletes it when it is disposed.</param>
public sealed partial class HeadlessHost(App? app = null, string? dataFolder = null) : IDisposable
{
    public const double FrameSeconds = 1 / 60.0;

    private readonly List<LogLine> lines = [];
    private Circle circle = new();
    private Run? run;

    /// <summary>The hosts that step together.</summary>
    private sealed class Circle
    {
        public readonly List<HeadlessHost> Hosts = [];
        public Action? TimePassed;
    }

    /// <summary>The program that the next run starts.</summary>
    public App App { get; set; } = app ?? new App();

    public string DataFolder { get; } = dataFolder ?? Directory.CreateTempSubdirectory("lexiglade-").FullName;
    public ManualTime Time { get; private init; } = new(new DateTimeOffset(2026, 3, 10, 12, 0, 0, TimeSpan.Zero));
    public ScriptedOutside Outside { get; } = new();
    public Dictionary<string, byte[]?> ResourceOverrides { get; } = [];
    public IAudioOutput? AudioOutput { get; set; }
    public int Seed { get; set; } = 1;

    /// <summary>Called in every new run before its load stages: the place for settings and stored entries.</summary>
    public Action? BeforeStart { get; set; }

    /// <summary>Raised in every new run before anything else, for code that records the run.</summary>
    public event Action? Watching;

    /// <summary>Raised once in every step, even if several hosts step together.</summary>
    public event Action TimePassed
    {
        add => circle.TimePassed += value;
        remove => circle.TimePassed -= value;
    }

    /// <summary>Raised in this host's run before each of its frames.</summary>
    public event Action? BeforeFrame;

    public Run Run => run ?? throw new InvalidOperationException("No run was started.");
    public bool HasStarted => run != null;
    public bool IsRunning => run is { HasEnded: false };

    /// <summary>All lines that were printed since the last call of <see cref="TakeLogLines"/>.</summary>
    public IReadOnlyList<LogLine> LogLines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>Makes a host for another device, with its own store and the same clock. The two then always step together.</summary>
    public HeadlessHost Beside(App other)
    {
        if (circle.Hosts.Count == 0)
            circle.Hosts.Add(this);

        // The seeds lie far apart, because two devices with the same seed would make the same ids.
        var host = new HeadlessHost(other) { Time = Time, circle = circle, Seed = Seed + 100_000 * circle.Hosts.Count };
        circle.Hosts.Add(host);
        return host;
    }

    public HeadlessHost Start()
    {
        run?.Kill();
        (Outside.LaunchLink, Outside.NextLaunchLink) = (Outside.NextLaunchLink, null);
        run = new Run(new RunSetup
        {
            DataFolder = DataFolder,
            Outside = Outside,
            ResourceOverrides = ResourceOverrides,
            AudioOutput = AudioOutput,
            Time = Time,
            Seed = Seed++,
            Console = Print,
        });
        Watching?.Invoke();
        BeforeStart?.Invoke();
        FitWindow();
        run.Start(App);
        return this;
    }

    /// <summary>Closes the program as a player does, and starts it again with the same store.</summary>
    public void Restart()
    {
        Run.Close();
        Start();
    }

    /// <summary>Kills the program, and starts it again with the same store.</summary>
    public void Kill() => Start();

    /// <summary>Runs code that uses the preferences: those of the run, or else the stored ones, without starting the program.</summary>
    public void WithStore(Action use)
    {
        var bare = IsRunning ? null : new Run(new RunSetup { DataFolder = DataFolder, Outside = Outside, Time = Time, Console = Print });
        try
        {
            (bare ?? Run).Enter();
            use();
        }
        finally
        {
            bare?.Close();
        }
    }

    public void Step(int frames = 1, double seconds = FrameSeconds)
    {
        for (int i = 0; i < frames; i++)
        {
            Run.Enter();
            Workers.Finish();
            Time.Advance(seconds);
            circle.TimePassed?.Invoke();
            if (circle.Hosts.Count == 0)
                Frame(seconds);
            else
                FrameOfAll(seconds);
        }
    }

    public void Wait(double seconds) => Step((int)Math.Ceiling(seconds / FrameSeconds - 1e-3));

    /// <summary>Runs frames until the condition holds. Returns false if it still does not hold after this many seconds.</summary>
    public bool Until(Func<bool> condition, double seconds = 10)
    {
        for (double passed = 0; !condition(); passed += FrameSeconds)
        {
            if (passed >= seconds)
                return false;

            Step();
        }

        return true;
    }

    public IReadOnlyList<LogLine> TakeLogLines()
    {
        lock (lines)
        {
            var taken = LogLines;
            lines.Clear();
            return taken;
        }
    }

    public void Dispose()
    {
        if (run is { HasEnded: false })
        {
            run.Enter();
            Workers.Finish();
            run.Kill();
        }

        if (dataFolder == null)
            Directory.Delete(DataFolder, recursive: true);
    }

    private void Frame(double seconds)
    {
        BeforeFrame?.Invoke();
        Run.Frame(seconds);
    }

    private void FrameOfAll(double seconds)
    {
        foreach (var host in circle.Hosts.Where(host => host.IsRunning))
        {
            host.Run.Enter();
            Workers.Finish();
            host.Frame(seconds);
        }

        Run.Enter();
    }

    private void Print(LogLine line)
    {
        lock (lines)
            lines.Add(line);
    }
}
