using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Captures the newest lines of the logger and of the console, from any thread, if the player's log may be sent.</summary>
public sealed class LogWriter : LogWriterBase
{
    private const int MostEntries = 100_000;

    /// <summary>Log nothing while this is locked, because the line would be added here again.</summary>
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

    /// <summary>Returns and removes all entries, the newest first.</summary>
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

    // Only errors have a stack, because finding one takes long.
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
