using System.Collections.Concurrent;

namespace Lexiglade.Engine;

/// <summary>The program from one start to its end. All state belongs to a run, and ends with it.</summary>
/// <remarks>
/// The static members use the run that the calling code belongs to. Tasks and threads inherit it from the code that starts them. So tasks
/// that an ended run left behind cannot reach the next one, and two runs can exist side by side. The instance members are for hosts.
/// </remarks>
public sealed partial class Run
{
    private static readonly AsyncLocal<Run?> Flow = new();

    private readonly ConcurrentDictionary<Type, object> states = new();
    private readonly ConcurrentDictionary<Type, Lock> making = new();
    private readonly Clock clock;
    private readonly Chance chance;
    private readonly MainThread mainThread;
    private readonly CancellationTokenSource ending = new();
    private readonly StoreClaim claim;

    /// <summary>Begins to open the preference store on a worker; nothing else happens before <see cref="Start"/>.</summary>
    /// <exception cref="StoreInUseException">Another run keeps the store, and did not end within two seconds.</exception>
    public Run(RunSetup setup)
    {
        Setup = setup;
        claim = new StoreClaim(setup.DataFolder, Get<HeldFiles>());
        clock = new Clock(setup.Time);
        chance = new Chance(setup.Seed);
        mainThread = new MainThread(setup.Wake);
        Enter();
        Store = new PreferenceStore(setup.DataFolder, claim);
    }

    public static Run Current => Flow.Value ?? throw new InvalidOperationException("This code does not belong to a run.");
    public static Run? CurrentOrNone => Flow.Value;

    public static Clock Clock => Current.clock;
    public static Chance Random => Current.chance;
    public static Outside Outside => Current.Setup.Outside;

    /// <summary>Where the run keeps its files: the preference store lies here too.</summary>
    public static string DataFolder => Current.Setup.DataFolder;

    /// <summary>Cancelled when the run ends, for work on other threads.</summary>
    public static CancellationToken Ending => Current.ending.Token;

    public static bool OnMainThread => Current.mainThread.IsCallingThread;

    /// <summary>Do not store this. In a window, another thread becomes the main thread after the first load stage.</summary>
    public static int MainThreadId => Current.mainThread.ThreadId;

    public RunSetup Setup { get; }

    internal PreferenceStore Store { get; }
    internal SceneTree Tree { get; } = new();
    internal Scheduler Scheduler { get; } = new();

    /// <summary>
    /// Returns the run's only instance of T, which is made at the first use, on any thread. If T is disposable, it is disposed when the run
    /// ends.
    /// </summary>
    public static T State<T>() where T : class, new() => Current.Get<T>();

    /// <summary>
    /// Hands work to the main thread, from any thread. It never runs inside this call, and not at all once the run has ended.
    /// </summary>
    public static void Post(Action work) => Current.mainThread.Post(work);

    public T Get<T>() where T : class, new()
    {
        if (states.TryGetValue(typeof(T), out object? known))
            return (T)known;

        // Each type has its own lock. So a frame can make one state while a worker takes long to make another.
        lock (making.GetOrAdd(typeof(T), static _ => new Lock()))
            return (T)states.GetOrAdd(typeof(T), static _ => new T());
    }

    /// <summary>Makes this the run of the calling flow, and the calling thread its main thread.</summary>
    public void Enter()
    {
        Flow.Value = this;
        mainThread.Enter();
    }
}
