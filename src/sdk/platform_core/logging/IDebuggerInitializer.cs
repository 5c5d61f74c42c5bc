namespace Q7RPlatform.Diagnostics;

/// <summary>Decides, line by line and on any thread, whether the log may leave the console.</summary>
public interface IDebuggerInitializer
{
    bool IsDebuggerBlocked();
}
