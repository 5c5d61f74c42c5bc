namespace Lexiglade.Engine;

/// <summary>Writes the log of a run, from any thread.</summary>
public static class Log
{
    private sealed class State
    {
        public readonly ThreadLocal<bool> InHook = new();
        public readonly StackTraceKind[] Stacks = new StackTraceKind[Enum.GetValues<LogKind>().Length];
        public Action<LogLine>? Hooks;
    }

    /// <summary>Called for each line, on the thread that writes it. Lines that a hook itself writes are only printed.</summary>
    public static event Action<LogLine> Hook
    {
        add => Change(hooks => hooks + value);
        remove => Change(hooks => hooks - value);
    }

    public static void Info(string text) => Write(new LogLine(LogKind.Plain, text));
    public static void Notice(string text) => Write(new LogLine(LogKind.Plain, text) { IsNotice = true });
    public static void Warning(string text) => Write(new LogLine(LogKind.Warning, text));
    public static void Error(string text) => Write(new LogLine(LogKind.Error, text));
    public static void Exception(Exception error) =>
        Write(new LogLine(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error));

    /// <summary>Sets whether lines of a kind are printed with a stack trace. Hooks always get the text without it.</summary>
    public static void SetStackTrace(LogKind kind, StackTraceKind stack) => Run.State<State>().Stacks[(int)kind] = stack;

    /// <summary>Prints a line. Does nothing if the terminal was closed, or if the output goes to a file on a full disk.</summary>
    public static void PrintToTerminal(LogLine line)
    {
        try
        {
            (line.Kind == LogKind.Plain ? Console.Out : Console.Error).WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
        }
    }

    /// <summary>Runs code that may fail. An error is logged, and the caller goes on.</summary>
    public static void Guard(Action? code) => Guard(static action => action?.Invoke(), code);

    /// <inheritdoc cref="Guard(Action)"/>
    public static void Guard<T>(Action<T>? code, T argument)
    {
        try
        {
            code?.Invoke(argument);
        }
        catch (Exception error)
        {
            Exception(error);
        }
    }

    private static void Write(LogLine line)
    {
        if (Run.CurrentOrNone is not { } run)
        {
            PrintToTerminal(line);
            return;
        }

        var state = run.Get<State>();
        run.Setup.Console(state.Stacks[(int)line.Kind] == StackTraceKind.Full ? line with { Text = $"{line.Text}\n{line.Stack}" } : line);
        if (state.Hooks is not { } hooks || state.InHook.Value)
            return;

        state.InHook.Value = true;
        foreach (var hook in Delegate.EnumerateInvocationList(hooks))
            Guard(hook, line);

        state.InHook.Value = false;
    }

    private static void Change(Func<Action<LogLine>?, Action<LogLine>?> change)
    {
        var state = Run.State<State>();
        lock (state)
            state.Hooks = change(state.Hooks);
    }
}
