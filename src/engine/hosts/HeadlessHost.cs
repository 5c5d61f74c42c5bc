namespace Lexiglade.Engine;

/// <summary>Runs a program without a display, frame by frame, for tests and scripts. Its run becomes that of the calling flow.</summary>
/// <param name="dataFolder">Without one it makes a folder of its own, and deletes it when disposed.</param>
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

    /// <summary>Raised in every new run before all else: the place to plug in what records it.</summary>
    public event Action? Watching;

    /// <summary>Raised once in every step, whichever of the hosts beside each other takes it.</summary>
    public event Action TimePassed
    {
        add => circle.TimePassed += value;
        remove => circle.TimePassed -= value;
    }

    /// <summary>Raised in this host's run ahead of each of its frames.</summary>
    public event Action? BeforeFrame;

    public Run Run => run ?? throw new InvalidOperationException("No run was started.");
    public bool HasStarted => run != null;
    public bool IsRunning => run is { HasEnded: false };

    /// <summary>All lines that were printed since they were last taken.</summary>
    public IReadOnlyList<LogLine> LogLines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>One more device, with a store of its own and this one's time. A step of either is a step of both.</summary>
    public HeadlessHost Beside(App other)
    {
        if (circle.Hosts.Count == 0)
            circle.Hosts.Add(this);

        // Seeds far apart, or two devices would draw the same ids.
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

    /// <summary>Ends the run as a player would, and begins the next over the same store.</summary>
    public void Restart()
    {
        Run.Close();
        Start();
    }

    /// <summary>Ends the run with no farewell at all, and begins the next over the same store.</summary>
    public void Kill() => Start();

    /// <summary>Reaches the preferences: those of the run, or else the stored ones, without starting the program.</summary>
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

    /// <summary>Steps until the condition holds; false when it still does not after so many seconds.</summary>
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
