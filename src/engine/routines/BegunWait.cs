namespace Lexiglade.Engine;

/// <summary>A wait that has begun, with the frame in which it began and the time at which it ends.</summary>
internal readonly struct BegunWait(Wait wait, Clock clock)
{
    private readonly int frame = clock.Frame;
    private readonly double due = Read(wait.Kind, clock) + wait.Length;

    public bool IsOver(Clock now, bool endOfFrame) => wait.Kind switch
    {
        WaitKind.EndOfFrame => endOfFrame,
        _ when endOfFrame => false,
        WaitKind.Task => false,
        WaitKind.Until => ((Func<bool>)wait.Subject!)(),
        _ => now.Frame > frame && Read(wait.Kind, now) >= due - Clock.Tolerance,
    };

    /// <summary>Real seconds until the wait is over. Infinite if no clock decides that.</summary>
    public double Left(Clock now) => wait.Kind switch
    {
        WaitKind.Until or WaitKind.Task => double.PositiveInfinity,
        WaitKind.Seconds => now.Scale > 0 ? (due - now.Time) / now.Scale : double.PositiveInfinity,
        _ => due - Read(wait.Kind, now),
    };

    private static double Read(WaitKind kind, Clock clock) => kind switch
    {
        WaitKind.Seconds => clock.Time,
        WaitKind.UnscaledSeconds => clock.UnscaledTime,
        WaitKind.RealSeconds => clock.RealTime,
        _ => 0,
    };
}
