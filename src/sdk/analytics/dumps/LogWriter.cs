using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Captures the newest lines of the logger and of the console, from any thread, for a player whose log may be sent.</summary>
public sealed class LogWriter : LogWriterBase
{
    private const int MostEntries = 100_000;

    /// <summary>Nothing may log while it is locked: the line would come back here.</summary>
    private readonly Queue<string> logStack = [];

    public LogWriter() => SetChild(this);

    public override bool IsValid => Profile.IsLogRemote;

    public override void StartToWrite()
    {
        StopWriting();
        Debugger.OnSendAllowedLog += DumpDebuggerLog;
        Log.Hook += DumpEngineLog;
    }

    public override void StopWriting()
    {
        Debugger.OnSendAllowedLog -= DumpDebuggerLog;
        Log.Hook -= DumpEngineLog;
    }

    public override string[] GetTargetLogData() => ReadToArrayAndFlush();

    /// <summary>The newest comes first.</summary>
    public string[] ReadToArrayAndFlush()
    {
        lock (logStack)
        {
            string[] entries = [.. logStack.Reverse()];
            logStack.Clear();
            return entries;
        }
    }

    private void DumpDebuggerLog(LogLevel level, string text) => Keep($"{level} | {text}");

    // Finding a stack takes long, so only errors have one.
    private void DumpEngineLog(LogLine line) => Keep(line.Kind switch
    {
        LogKind.Plain => $"Log | {line.Text}\n",
        LogKind.Warning => $"Warning | {line.Text}\n",
        _ => $"{line.Kind} | {line.Text}\n{line.Stack}",
    });

    private void Keep(string entry)
    {
        lock (logStack)
        {
            if (logStack.Count == MostEntries)
                logStack.Dequeue();

            logStack.Enqueue(entry);
        }
    }
}
