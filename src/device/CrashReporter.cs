using System.Globalization;

namespace Lexiglade.Device;

/// <summary>Stands in for the crash reporter: a report is a file on this computer. Any thread may call.</summary>
public static class CrashReporter
{
    public const string Service = "crash";

    private const string LogLines = "crash log";
    private const int ReportsPerRun = 5, ReportsKept = 20;

    private sealed class State : IDisposable
    {
        public readonly Lock Gate = new();
        public readonly OrderedDictionary<string, string> Keys = [];

        /// <summary>The last errors that the console printed. The logger hands on only their texts, and a report wants the stack.</summary>
        public readonly Queue<LogLine> Printed = [];

        public UnhandledExceptionEventHandler? Unhandled, OfProcess;
        public Exception? LastReported;
        public int Reports;

        public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OfProcess;
    }

    /// <summary>An exception is about to end the process. Raised in this run, on the thread that failed.</summary>
    public static event UnhandledExceptionEventHandler Unhandled { add => Own.Unhandled += value; remove => Own.Unhandled -= value; }

    private static State Own => Run.State<State>();

    /// <summary>Ahead of the logger, so that an error's stack is known by the time it is reported.</summary>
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

    /// <summary>What no subscriber reports is reported as fatal.</summary>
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

        // This one stays even if the clock was set back.
        var earlier = Directory.GetFiles(folder, "crash-*.txt").Where(file => Path.GetFileName(file) != name);
        foreach (string file in earlier.Order(StringComparer.Ordinal).SkipLast(ReportsKept - 1))
            File.Delete(file);
    }
}
