using System.Globalization;

namespace Lexiglade.Device;

/// <summary>Stands in for the crash reporter. Writes a report to a file on this computer. Thread-safe.</summary>
public static class CrashReporter
{
    public const string Service = "crash";

    private const string LogLines = "crash log";
    private const int ReportsPerRun = 5, ReportsKept = 20;

    private sealed class State : IDisposable
    {
        public readonly Lock Gate = new();
        public readonly OrderedDictionary<string, string> Keys = [];

        /// <summary>The last errors that the console printed, for their stacks. The logger passes on only the texts.</summary>
        public readonly Queue<LogLine> Printed = [];

        public UnhandledExceptionEventHandler? Unhandled, OfProcess;
        public Exception? LastReported;
        public int Reports;

        public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OfProcess;
    }

    /// <summary>Raised when an exception is about to end the process, on the thread that failed.</summary>
    public static event UnhandledExceptionEventHandler Unhandled { add => Own.Unhandled += value; remove => Own.Unhandled -= value; }

    private static State Own => Run.State<State>();

    /// <summary>Starts to listen. Call this before the logger starts, so that the stack of an error is known in time.</summary>
    public static void Install()
    {
        var flow = ExecutionContext.Capture()!;
        Log.Hook += Remember;
        AppDomain.CurrentDomain.UnhandledException += Own.OfProcess =
            (sender, arguments) => ExecutionContext.Run(flow, _ => OnUnhandled(sender, arguments), null);
    }

    public static void SetUserId(string id) => SetCustomKey("user", id);

    public static void SetCustomKey(string key, string value)
    {
        Calls.Note(Service, $"key {key}={value}");
        lock (Own.Gate)
            Own.Keys[key] = value;
    }

    public static void LogLine(string text)
    {
        Calls.Note(Service, $"log {text}");
        Calls.Note(LogLines, text);
    }

    public static void LogNonFatal(Exception error) => Report("non-fatal", error);

    /// <summary>Passes an exception to the listeners, and reports it as fatal if none of them has reported it.</summary>
    public static void OnUnhandled(object sender, UnhandledExceptionEventArgs arguments)
    {
        Own.Unhandled?.Invoke(sender, arguments);
        if (arguments.ExceptionObject is Exception error && error != Own.LastReported)
            Report("fatal", error);
    }

    private static void Remember(LogLine line)
    {
        if (line.Error == null)
            return;

        var own = Own;
        lock (own.Gate)
        {
            own.Printed.Enqueue(line);
            if (own.Printed.Count > ReportsPerRun)
                own.Printed.Dequeue();
        }
    }

    private static void Report(string kind, Exception error)
    {
        Calls.Note(Service, $"{kind} {error.Message}");
        var own = Own;
        try
        {
            lock (own.Gate)
            {
                own.LastReported = error;
                if (own.Reports == ReportsPerRun)
                    return;

                var cause = own.Printed.LastOrDefault(line => line.Text == error.Message)?.Error ?? error;
                var keys = own.Keys.Select(pair => $"{pair.Key}: {pair.Value}");
                Write(++own.Reports, [$"{kind}: {cause}", "", .. keys, "", "The last lines of the log:", .. Calls.Of(LogLines)]);
            }
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The crash report cannot be saved: {trouble.Message}");
        }
    }

    private static void Write(int number, string[] lines)
    {
        string folder = Directory.CreateDirectory(HelpDesk.Folder).FullName;
        string name = string.Create(CultureInfo.InvariantCulture, $"crash-{Run.Clock.UtcNow:yyyy-MM-dd-HHmmss-fff}-{number}.txt");
        File.WriteAllText(Path.Combine(folder, name), string.Join('\n', lines));

        // Keep the new report, even if the clock was set back and its name is not the latest.
        var earlier = Directory.GetFiles(folder, "crash-*.txt").Where(file => Path.GetFileName(file) != name);
        foreach (string file in earlier.Order(StringComparer.Ordinal).SkipLast(ReportsKept - 1))
            File.Delete(file);
    }
}
