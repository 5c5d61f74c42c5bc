using System.Runtime.CompilerServices;
using Q7RPlatform.Core;
using EngineLog = Lexiglade.Engine.Log;

namespace Q7RPlatform.Diagnostics;

/// <summary>The logger of the game and its SDK. Any thread may use it.</summary>
/// <remarks>
/// A line at or above <see cref="CurrentLogLevel"/> is printed. <see cref="OnSendAllowedLog"/> gets it from the engine's log, like
/// everything else that is printed. A line below that level goes only to <see cref="OnSendAllowedLog"/>.
/// </remarks>
public static class Debugger
{
    public const string AssertPrefix = "[ASSERT]_";
    public const string debuggerAllowedCategories = "DEBUGGER_ALLOWED_CATEGORIES";

    /// <summary>In characters. The rest of a longer line is left out, such as the end of a long reply.</summary>
    public const int LongestLine = 1000;

    private sealed class State
    {
        public readonly IDebuggerWriter Writer = new EngineDebuggerWriter();
        public readonly HashSet<string> AllowedCategories = [];
        public readonly ThreadLocal<bool> InSink = new();
        public readonly Multicast<Action<LogLevel, string>> Sink = new(), PrintedSink = new();
        public IDebuggerInitializer? Policy;
        public LogLevel Level;
        public bool LocalLog = Profile.IsVerboseRun;
        public bool KnowsMainThread;
    }

    /// <summary>
    /// Raised for every line of every level, on the thread that wrote it, while <see cref="DebuggerInitializer"/> allows it.
    /// </summary>
    public static event Action<LogLevel, string> OnSendAllowedLog
    {
        add => Own.Sink.Add(value);
        remove => Own.Sink.Remove(value);
    }

    /// <summary>
    /// Like <see cref="OnSendAllowedLog"/>, but only for printed lines. If nobody uses the other event, no other lines are built.
    /// </summary>
    public static event Action<LogLevel, string> OnSendAllowedPrintedLog
    {
        add => Own.PrintedSink.Add(value);
        remove => Own.PrintedSink.Remove(value);
    }

    /// <summary>Decides whether log lines may leave the console. Until this is set, they may not.</summary>
    [ReceiveInterface(ReceiveInterfaceAssignType.MustExist, ReceiveInterfaceLoadType.Earliest)]
    public static IDebuggerInitializer DebuggerInitializer
    {
        set
        {
            Own.Policy = value;
            Initialize();
        }
    }

    /// <summary>Prints verbose lines too. Setting it overrides a level that was set by hand.</summary>
    public static bool EnableLocalLog
    {
        get => Own.LocalLog;
        set
        {
            Own.LocalLog = value;
            InitializeLogLevel();
        }
    }

    public static LogLevel CurrentLogLevel { get => Own.Level; set => Own.Level = value; }
    public static int mainThreadId => Own.KnowsMainThread ? Run.MainThreadId : 0;
    public static bool IsMainThread => Environment.CurrentManagedThreadId == mainThreadId;

    private static State Own => Run.State<State>();

    public static void Initialize()
    {
        InitializeLogLevel();
        EngineLog.Hook -= OnLogCallbackHandler;
        EngineLog.Hook += OnLogCallbackHandler;
    }

    public static void OnRuntimeMethodLoad() => Own.KnowsMainThread = true;
    public static void SetCurrentLogLevel(LogLevel level) => CurrentLogLevel = level;
    public static void SetStackTraceLogType(LogLevel level, StackTraceKind stack) => Own.Writer.SetStackTraceLogType(level, stack);

    public static void Log(object? message) => Log(LogLevel.Verbose, message);
    public static void Verbose(object? message) => Log(LogLevel.Verbose, message);
    public static void Debug(object? message) => Log(LogLevel.Debug, message);
    public static void Info(object? message) => Log(LogLevel.Info, message);
    public static void Warning(object? message) => Log(LogLevel.Warning, message);
    public static void LogWarning(object? message) => Warning(message);
    public static void Error(object? message) => Log(LogLevel.Error, message);
    public static void LogError(object? message) => Error(message);

    // Without the priority, a constant interpolated text would fit both overloads equally well.
    [OverloadResolutionPriority(1)]
    public static void Log(ref LogText message) => Log(LogLevel.Verbose, ref message);

    [OverloadResolutionPriority(1)]
    public static void Verbose(ref LogText message) => Log(LogLevel.Verbose, ref message);

    [OverloadResolutionPriority(1)]
    public static void Debug(ref LogText message) => Log(LogLevel.Debug, ref message);

    public static void Log(LogLevel level, object? message)
    {
        if (!IsWanted(level))
            return;

        string line = Cut(IsMainThread ? $"M|{Run.Clock.Frame}|{message}" : $"T{Environment.CurrentManagedThreadId}|{message}");
        if (level < CurrentLogLevel)
            InvokeSendAllowedLog(level, line, isPrinted: false);
        else
            Own.Writer.Log(level, line);
    }

    public static bool IsAllowedCategory(string category) => Own.AllowedCategories.Contains(category);

    public static void LogWithCategory(string category, LogLevel level, object? message)
    {
        if (level >= CurrentLogLevel && IsAllowedCategory(category))
            Log(level, message);
    }

    /// <summary>Reports a condition that does not hold, with the caller's stack. It never throws: the caller goes on.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Assert(bool condition, string? message = "")
    {
        if (condition)
            return;

        string line = $"{Cut($"{AssertPrefix}{message?.Replace(' ', '_')}")}\n{new System.Diagnostics.StackTrace(skipFrames: 1)}";
        if (CurrentLogLevel <= LogLevel.Assert)
            Own.Writer.Log(LogLevel.Assert, line);

        InvokeSendAllowedLog(LogLevel.Assert, line);
    }

    /// <summary>Does nothing. An editor would report the empty fields of a component here.</summary>
    public static void AssertInspector(Component component) { }

    /// <summary>False if a line of this level would be neither printed nor passed to a subscriber.</summary>
    internal static bool IsWanted(LogLevel level) => Own is var own && (level >= own.Level || own.Sink.Handlers != null);

    private static string Cut(string line) => line.Length > LongestLine ? line[..LongestLine] : line;

    private static void Log(LogLevel level, ref LogText message)
    {
        if (message.IsWanted)
            Log(level, message.Finish());
    }

    private static void InitializeLogLevel() => CurrentLogLevel = EnableLocalLog ? LogLevel.Verbose : LogLevel.Info;

    private static void OnLogCallbackHandler(LogLine line) => InvokeSendAllowedLog(LogLevelMethods.FromLogType(line.Kind), line.Text);

    private static void InvokeSendAllowedLog(LogLevel level, string text, bool isPrinted = true)
    {
        var own = Own;
        var sink = isPrinted ? own.Sink.Handlers + own.PrintedSink.Handlers : own.Sink.Handlers;
        if (sink == null || own.Policy is not { } policy || own.InSink.Value)
            return;

        // The policy and the subscribers may write log lines too. Passing those on to them again would never end.
        own.InSink.Value = true;
        try
        {
            if (!policy.IsDebuggerBlocked())
                sink(level, text);
        }
        finally
        {
            own.InSink.Value = false;
        }
    }
}
