using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>Lets the main thread sleep until the window system, another thread or a signal has something for it.</summary>
internal sealed unsafe class Sleeper : IDisposable
{
    private const int Awake = 0, Asleep = 1, Woken = 2;

    private readonly List<PosixSignalRegistration> signals = [];
    private int state;
    private volatile bool askedToEnd;

    /// <summary>Turns signals that ask the process to end into the same event as a click on the window's cross.</summary>
    public void ListenToSignals()
    {
        foreach (var signal in (ReadOnlySpan<PosixSignal>)[PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP])
            signals.Add(PosixSignalRegistration.Create(signal, OnSignal));
    }

    /// <summary>Wakes the main thread, from any thread. If it is awake, its next sleep ends at once.</summary>
    public void Wake()
    {
        if (Interlocked.Exchange(ref state, Woken) == Asleep)
            Push(SDL_EventType.SDL_EVENT_USER);
    }

    /// <summary>Returns whether <see cref="Wake"/> was called since the last time.</summary>
    public bool TakeWake() => Interlocked.Exchange(ref state, Awake) == Woken;

    /// <summary>Sleeps for this many seconds. An event ends the sleep early, and stays in the queue.</summary>
    public void Sleep(double seconds)
    {
        if (seconds <= 0 || Interlocked.CompareExchange(ref state, Asleep, Awake) == Woken)
            return;

        // Time-outs are whole milliseconds: rounded down, the loop would spin through the last one.
        SDL_WaitEventTimeout(null, double.IsFinite(seconds) ? (int)Math.Ceiling(seconds * 1000) : -1);
        Interlocked.CompareExchange(ref state, Awake, Asleep);
    }

    public void Dispose() => signals.ForEach(signal => signal.Dispose());

    private static void Push(SDL_EventType kind)
    {
        var news = new SDL_Event { type = (uint)kind };
        SDL_PushEvent(&news);
    }

    // A second signal is not caught: a game that hangs can still be ended.
    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !askedToEnd;
        askedToEnd = true;
        Push(SDL_EventType.SDL_EVENT_QUIT);
    }
}
